import { Injectable } from '@angular/core';

/** Buying and selling dollars at a reserved rate. */
@Injectable({ providedIn: 'root' })
export class MoneyExchangeGeneralService {
  /** Accounts and amount that an exchange hands to a transfer between own accounts. */
  dataTransfer?: unknown;

  /** Forgets what the steps share in memory. So far they share nothing. */
  clearVariables(): void {}
}
