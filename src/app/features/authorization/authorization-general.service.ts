import { Injectable } from '@angular/core';

/** Signing an exchange of money, for which the last signer reserves the rate. */
@Injectable({ providedIn: 'root' })
export class AuthorizationGeneralService {
  /** Forgets what the steps share in memory. So far they share nothing. */
  clearVariables(): void {}
}
