import { Component } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';

@Component({
  selector: 'qno-footer-section',
  imports: [ButtonComponent, FooterComponent],
  styles: ':host { display: block; margin-inline: -16px; }',
  template: `
    <qno-footer>
      <qno-button label="Confirmar" />
      <qno-button label="Volver" fill="clear" />
    </qno-footer>
  `,
})
export default class FooterSection {}
