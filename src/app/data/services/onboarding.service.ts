/*
 * Reads and updates the onboarding state and the tutorial flag through four POST requests. No
 * method takes an argument and the body is null, so nothing in the body tells which customer is
 * meant. Nothing is kept here: after an update, a caller that needs the new state has to ask for
 * it again.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_ONBOARDING } from '@data/utils/consts/onboarding.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { OnboardingTray } from '@domain/entities/customer/onboarding-tray';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/** How far a new customer has come, and the tutorial of the home. */
@Injectable({ providedIn: 'root' })
export class OnboardingService {
  private readonly bank = inject(BankHttpService);

  statusCN(): Observable<ApiAnswer<OnboardingTray[]>> {
    return this.bank.post(apiUrl(ENDPOINT_ONBOARDING.statusOnboarding), null);
  }

  updateOnboardingStatus(): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_ONBOARDING.updateOnboardingCN), null);
  }

  tutorialDone(): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_ONBOARDING.tutorialDone), null);
  }

  tutorialRequest(): Observable<ApiAnswer<{ tutorialDone: boolean }>> {
    return this.bank.post(apiUrl(ENDPOINT_ONBOARDING.tutorialRequest), null);
  }
}
