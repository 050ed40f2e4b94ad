import { Injectable } from '@angular/core';

/** Switches of the main area. Campaigns turn them on through page events; a sign-out turns the first two off. */
@Injectable({ providedIn: 'root' })
export class MainGeneralService {
  /** Buying and selling dollars at a reserved rate is offered, in place of the exchange between own accounts. */
  activeMoneyExchange = false;
  /** Own-account transfers and authorizations come with currency exchange at a reserved rate. */
  activeTransfersWithCVD = false;
  /** Where the timer screen leads. */
  timerScreenRedirection?: string;
}
