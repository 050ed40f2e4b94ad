import { Injectable } from '@angular/core';

/** Buying and selling dollars at a reserved rate. */
@Injectable({ providedIn: 'root' })
export class MoneyExchangeGeneralService {
  /** Forgets what the steps share in memory. So far they share nothing. */
  clearVariables(): void {}
}
