import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** Asks the user for a review in the app store. The phone decides whether the question appears. */
@Injectable({ providedIn: 'root' })
export class PhoneReviewService {
  private readonly native = inject(PlatformService).native;

  async request(): Promise<void> {
    if (!this.native) return;
    const { InAppReview } = await import('@capacitor-community/in-app-review');
    await InAppReview.requestReview();
  }
}
