import { Component, signal } from '@angular/core';
import type { ReceiptStage } from '@operations/receipt/receipt';
import { ReceiptComponent, type ReceiptLooks } from '@operations/receipt/receipt.component';
import { ReceiptFieldComponent } from '@operations/receipt/receipt-field.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';

@Component({
  selector: 'qno-receipt-section',
  imports: [CardMessageComponent, ReceiptComponent, ReceiptFieldComponent],
  template: `
    <qno-receipt
      [receipt]="this"
      [looks]="looks"
      [amounts]="['S/ 1,234,567.50']"
      heading="Detalle de pago"
      next="Nuevo pago"
      (more)="tell('loading')"
      (shared)="tell('tracked', 'Rechazada')"
      (begin)="tell('tracked', 'Procesada')"
    >
      <qno-receipt-field label="Número de solicitud:">0005100012</qno-receipt-field>
      <qno-receipt-field label="Cuenta de cargo:" lines="2">
        Proveedores de materiales del norte<br />200-3001234567
      </qno-receipt-field>
      <qno-card-message>Podrás ver el detalle de tu pago en la sección historial.</qno-card-message>
    </qno-receipt>
  `,
  styles: `
    :host {
      display: flex;
      height: 700px;
    }
  `,
})
export default class ReceiptSection {
  readonly stage = signal<ReceiptStage>('untracked');
  readonly state = signal<string | undefined>(undefined);
  protected readonly looks: ReceiptLooks = {
    Procesada: { icon: 'success', title: 'Solicitud de pago enviada' },
    Rechazada: { icon: 'warning', title: 'Solicitud de pago rechazada' },
    untracked: { icon: 'process', title: 'Solicitud de pago enviada' },
  };

  protected tell(stage: ReceiptStage, state?: string): void {
    this.stage.set(stage);
    this.state.set(state);
  }
}
