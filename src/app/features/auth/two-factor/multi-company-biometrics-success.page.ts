import { Component } from '@angular/core';
import { pageVisit } from '@ui/page/page-visit';
import { SIGN_IN_WAYS } from '../sign-in-ways';
import { ValidIdentityComponent } from './valid-identity.component';

/** Shown after a successful selfie for a chosen company. */
@Component({
  selector: 'qno-multi-company-biometrics-success',
  imports: [ValidIdentityComponent],
  template: '<qno-valid-identity [way]="way" />',
})
export class MultiCompanyBiometricsSuccessPage {
  protected readonly way = SIGN_IN_WAYS.companySelfie;
  protected readonly visit = pageVisit({ back: () => undefined });
}
