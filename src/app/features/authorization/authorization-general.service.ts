import { Injectable } from '@angular/core';

/** Authorizing a currency exchange. The last signer reserves the rate. */
@Injectable({ providedIn: 'root' })
export class AuthorizationGeneralService {
  /** Resets the data that the steps share. There is none yet. */
  clearVariables(): void {}
}
