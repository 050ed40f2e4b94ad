import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_ONBOARDING } from '@data/utils/consts/onboarding.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { Observable } from 'rxjs';

/** How far a new customer has come, and the tutorial of the home. */
@Injectable({ providedIn: 'root' })
export class OnboardingService {
  private readonly http = inject(HttpClient);

  tutorialRequest(): Observable<ApiAnswer<{ tutorialDone: boolean }>> {
    return this.http.post<ApiAnswer<{ tutorialDone: boolean }>>(apiUrl(ENDPOINT_ONBOARDING.tutorialRequest), null);
  }
}
