import { Component } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';

@Component({
  selector: 'qno-button-section',
  imports: [ButtonComponent],
  styles: ':host { display: grid; gap: 12px; }',
  template: `
    <qno-button label="Continuar" />
    <qno-button label="Continuar" disabled />
    <qno-button label="Compartir" fill="outline" iconSrc="assets/icon/shape.svg" />
    <qno-button label="Compartir" fill="outline" disabled />
    <qno-button label="Ahora no" fill="clear" />
    <qno-button label="Enviar constancia al correo de la empresa y de sus representantes" fill="clear" bordered />
    <div><qno-button label="Buscar" type="circle" /></div>
  `,
})
export default class ButtonSection {}
