import { Injectable } from '@angular/core';

/** Transfers between own accounts at a reserved rate. */
@Injectable({ providedIn: 'root' })
export class TransferGeneralService {
  /**
   * Whether the end of the reserved rate may interrupt the user. Off while a transfer is being saved; the
   * confirmation page turns it on whenever it is shown.
   */
  showAlerts = true;

  /** Forgets what the steps share in memory. So far they share nothing. */
  clearVariables(): void {}
}
