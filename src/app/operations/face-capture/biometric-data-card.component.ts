import { Component, inject } from '@angular/core';
import { PhoneBrowserService } from '@phone/phone-browser.service';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';

/** Tells, before a selfie, that the bank keeps it, and leads to the notice about that. */
@Component({
  selector: 'qno-biometric-data-card',
  imports: [CardMessageComponent],
  template: `
    <qno-card-message>
      Para confirmar tu identidad, necesitamos usar y guardar tus datos biométricos.<br />
      <button type="button" (click)="openBiometricDataPage()">Conoce más.</button>
    </qno-card-message>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      position: relative;
      padding: 0;
      color: var(--qno-green-text);
      font-weight: var(--qno-medium);
    }

    /* A finger needs more than a word. */
    button::before {
      position: absolute;
      inset: -12px;
      content: '';
    }
  `,
})
export class BiometricDataCardComponent {
  private readonly browser = inject(PhoneBrowserService);

  protected openBiometricDataPage(): void {
    this.browser.openOutside(COMPANY_INFO.biometricDataProcessing.url);
  }
}
