import { Injectable, signal } from '@angular/core';

/** Features of the main area that campaigns switch on, until the session ends. */
@Injectable({ providedIn: 'root' })
export class MainGeneralService {
  /** Offers the money exchange at a reserved rate, instead of the exchange between own accounts. */
  activeMoneyExchange = false;
  /** Transfers between own accounts, and their authorization, can exchange currency at a reserved rate. */
  activeTransfersWithCVD = false;
  /** Shows the tab "+Negocio". A campaign says so only once, and the tabs may be built anew later. */
  readonly activeDiscover = signal(false);
  /** Page that opens after the timer screen. */
  timerScreenRedirection?: string;
}
