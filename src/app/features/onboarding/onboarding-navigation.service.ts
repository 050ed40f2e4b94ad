import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import type { OnboardingTray } from '@bank/onboarding/onboarding-tray';
import { onboardingRoutesConst } from '@shared/routes/onboarding-routes.constants';
import { AlertType } from '@shared/texts/alert.types';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { ONBOARDING_CN, POWERS } from './onboarding-cn.constants';
import { ONBOARDING_MESSAGE } from './onboarding-message.constants';

const { onboardingEnabled, onboardingStatus } = onboardingRoutesConst;

/** Opens the page with the progress of a new account. */
@Injectable({ providedIn: 'root' })
export class OnboardingNavigationService {
  private readonly alertService = inject(AlertService);
  private readonly router = inject(Router);

  /** The page shows only one account. Users with several new accounts have to ask an adviser. */
  async open([tray, ...more]: readonly OnboardingTray[]): Promise<void> {
    if (more.length) {
      await this.alertService.dialogShow({
        type: AlertType.process,
        ...ONBOARDING_MESSAGE.moreTwoAccount,
        valueUrlButton: COMPANY_INFO.whatsApp.value,
      });
    } else if (tray?.trayName !== POWERS || tray.trayStatus === ONBOARDING_CN.confor) {
      await this.router.navigateByUrl(onboardingEnabled.fullPath);
    } else if (Object.values<string>(ONBOARDING_CN).includes(tray.trayStatus ?? '')) {
      await this.router.navigateByUrl(onboardingStatus.fullPath);
    }
  }
}
