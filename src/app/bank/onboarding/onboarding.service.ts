import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import type { OnboardingTray } from './onboarding-tray';
import { ENDPOINT_ONBOARDING } from './onboarding.endpoints';

/** Progress of a new account, and the home's tutorial. */
@Injectable({ providedIn: 'root' })
export class OnboardingService {
  private readonly bank = inject(BankHttpService);

  statusCN(): Observable<ApiAnswer<OnboardingTray[]>> {
    return this.bank.read(apiUrl(ENDPOINT_ONBOARDING.statusOnboarding), null, [{}]);
  }

  updateOnboardingStatus(): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_ONBOARDING.updateOnboardingCN), null);
  }

  tutorialDone(): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_ONBOARDING.tutorialDone), null);
  }

  /** Without `tutorialDone`, the bank doesn't tell whether the user has seen the tutorial. */
  tutorialRequest(): Observable<ApiAnswer<{ tutorialDone?: boolean }>> {
    return this.bank
      .send<{ tutorialDone?: boolean }>(apiUrl(ENDPOINT_ONBOARDING.tutorialRequest), null)
      .pipe(map((answer) => ({ ...answer, data: answer.data ?? {} })));
  }
}
