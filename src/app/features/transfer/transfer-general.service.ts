import { Injectable } from '@angular/core';

/** Transfers between own accounts at a reserved rate. */
@Injectable({ providedIn: 'root' })
export class TransferGeneralService {
  /** Forgets what the steps share in memory. So far they share nothing. */
  clearVariables(): void {}
}
