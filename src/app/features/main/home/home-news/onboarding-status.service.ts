import { inject, Injectable } from '@angular/core';
import { catchError, defer, EMPTY, filter, type Observable, of, switchMap, take } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { OnboardingTray } from '@bank/onboarding/onboarding-tray';
import { OnboardingService } from '@bank/onboarding/onboarding.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { ONBOARDING_STATUS } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SessionStorageService } from '@session/session-storage.service';

/** Users who opened their account with an adviser see its progress in the app. */
const isBeingOpened = (customer?: CustomerProfile | null): boolean =>
  !!customer?.creatorChannel?.includes('assi') && !customer.onboardingCN;

/** Loads the progress of a new account, once in a session. */
@Injectable({ providedIn: 'root' })
export class OnboardingStatusService {
  private readonly onboardingService = inject(OnboardingService);
  private readonly storage = inject(StorageService);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly telemetry = inject(TelemetryProviderUsecase);

  trays(customer: Observable<CustomerProfile | null | undefined>): Observable<readonly OnboardingTray[]> {
    return defer(() => this.storage.get<readonly OnboardingTray[]>(ONBOARDING_STATUS)).pipe(
      switchMap((known) => (known ? of(known) : this.ask(customer))),
    );
  }

  private ask(customer: Observable<CustomerProfile | null | undefined>): Observable<readonly OnboardingTray[]> {
    return customer.pipe(
      filter(isBeingOpened),
      take(1),
      switchMap(() => this.onboardingService.statusCN()),
      switchMap((answer) => this.keep(answer)),
      // The home doesn't need it, and asks again at the next visit.
      catchError(() => EMPTY),
    );
  }

  private async keep({ data, trackingId }: ApiAnswer<OnboardingTray[]>): Promise<readonly OnboardingTray[]> {
    this.telemetry.sendBizEvent('NoTransactionalZOV', {
      eventName: 'ONBOARDING_CN',
      attributes: { name: 'ONBOARDING_CN_STATUS', trackingId, info: JSON.stringify(data) },
    });
    await this.sessionStorage.keep({ [ONBOARDING_STATUS]: data });
    return data;
  }
}
