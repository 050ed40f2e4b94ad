import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { needed } from '@bank/outline';
import type { OnboardingTray } from './onboarding-tray';
import { ENDPOINT_ONBOARDING } from './onboarding.endpoints';

/** Progress of a new account, and the home's tutorial. */
@Injectable({ providedIn: 'root' })
export class OnboardingService {
  private readonly bank = inject(BankHttpService);

  statusCN(): Observable<ApiAnswer<OnboardingTray[]>> {
    return this.bank.list(apiUrl(ENDPOINT_ONBOARDING.statusOnboarding), null, { trayName: needed() });
  }

  updateOnboardingStatus(): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_ONBOARDING.updateOnboardingCN), null);
  }

  tutorialDone(): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_ONBOARDING.tutorialDone), null);
  }

  tutorialRequest(): Observable<ApiAnswer<{ tutorialDone: boolean }>> {
    return this.bank.read(apiUrl(ENDPOINT_ONBOARDING.tutorialRequest), null, { tutorialDone: needed() });
  }
}
