import { Component } from '@angular/core';
import { CardMessageComponent } from '@ui/card-message/card-message.component';

@Component({
  selector: 'qno-card-message-section',
  imports: [CardMessageComponent],
  styles: ':host { display: grid; gap: 12px; }',
  template: `
    <qno-card-message>Tu operación se procesará el siguiente día hábil.</qno-card-message>
    <qno-card-message type="success" src="assets/icon/token.svg">
      Tu <b>Token digital</b> confirma esta operación desde este celular.
    </qno-card-message>
    <qno-card-message type="warning" src="assets/icon/caveat.svg">
      El saldo disponible de la cuenta de cargo no alcanza para el monto, la comisión y el impuesto. Elige otra cuenta o
      cambia el monto.
    </qno-card-message>
    <qno-card-message type="error" iconClass="text-extended-watermelon-1 icon-size-18">
      La cuenta de destino está bloqueada.
    </qno-card-message>
  `,
})
export default class CardMessageSection {}
