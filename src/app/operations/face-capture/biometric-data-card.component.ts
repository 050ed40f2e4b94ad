import { Component, inject } from '@angular/core';
import { PhoneBrowserService } from '@phone/phone-browser.service';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';

/** Tells the user that the bank stores the selfie, with a link to the details. */
@Component({
  selector: 'qno-biometric-data-card',
  imports: [CardMessageComponent],
  template: `
    <qno-card-message>
      Para confirmar tu identidad, necesitamos usar y guardar tus datos biométricos.<br />
      <button type="button" class="text-link" (click)="openBiometricDataPage()">Conoce más.</button>
    </qno-card-message>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class BiometricDataCardComponent {
  private readonly browser = inject(PhoneBrowserService);

  protected openBiometricDataPage(): void {
    this.browser.openOutside(COMPANY_INFO.biometricDataProcessing.url);
  }
}
