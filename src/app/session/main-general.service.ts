import { Injectable } from '@angular/core';

/** Features of the main area that campaigns switch on. A sign-out switches the first two off. */
@Injectable({ providedIn: 'root' })
export class MainGeneralService {
  /** Offers the money exchange at a reserved rate, instead of the exchange between own accounts. */
  activeMoneyExchange = false;
  /** Transfers between own accounts, and their authorization, can exchange currency at a reserved rate. */
  activeTransfersWithCVD = false;
  /** Page that opens after the timer screen. */
  timerScreenRedirection?: string;
}
