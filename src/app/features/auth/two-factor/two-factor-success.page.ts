import { Component } from '@angular/core';
import { pageVisit } from '@ui/page/page-visit';
import { SIGN_IN_WAYS } from '../sign-in-ways';
import { ValidIdentityComponent } from './valid-identity.component';

/** Shown after a successful selfie at sign-in. */
@Component({
  selector: 'qno-two-factor-success',
  imports: [ValidIdentityComponent],
  template: '<qno-valid-identity [way]="way" />',
})
export class TwoFactorSuccessPage {
  protected readonly way = SIGN_IN_WAYS.selfie;
  protected readonly visit = pageVisit({ back: () => undefined });
}
