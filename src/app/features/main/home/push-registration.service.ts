import { inject, Injectable } from '@angular/core';
import { catchError, defer, EMPTY, type Observable, switchMap } from 'rxjs';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { type PushAfiliationRequest, PushAfiliationService } from '@bank/customer/push-afiliation.service';
import { DeviceUsecase } from '@phone/device/device.usecase';
import { PhonePushService } from '@phone/phone-push.service';
import { PlatformService } from '@phone/platform.service';

/** Registers this phone for the user's push messages, if another one is registered. */
@Injectable({ providedIn: 'root' })
export class PushRegistrationService {
  private readonly device = inject(DeviceUsecase);
  private readonly push = inject(PhonePushService);
  private readonly platform = inject(PlatformService);
  private readonly pushAfiliationService = inject(PushAfiliationService);

  /** A failure is not shown: the next visit of the home tries again. */
  register(customer: CustomerProfile | null | undefined): Observable<unknown> {
    return defer(() => this.request(customer)).pipe(
      switchMap((request) => (request ? this.pushAfiliationService.pushAfiliation(request) : EMPTY)),
      catchError(() => EMPTY),
    );
  }

  private async request(customer: CustomerProfile | null | undefined): Promise<PushAfiliationRequest | undefined> {
    const acousticDevice = await this.device.getId();
    if (!customer || !acousticDevice || acousticDevice === customer.acousticDevice) return undefined;
    const { userId, channelId } = await this.push.registration();
    if (!userId || !channelId) return undefined;
    return { appType: this.platform.android ? 'ANDROID' : 'IOS', mobileUserId: userId, channelId, acousticDevice };
  }
}
