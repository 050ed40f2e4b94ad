import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** Asks for a review in the phone's app store. The phone decides whether it shows the question. */
@Injectable({ providedIn: 'root' })
export class PhoneReviewService {
  private readonly native = inject(PlatformService).native;

  async request(): Promise<void> {
    if (!this.native) return;
    const { InAppReview } = await import('@capacitor-community/in-app-review');
    await InAppReview.requestReview();
  }
}
