import { inject, Injectable } from '@angular/core';
import type { OnboardingTray } from '@bank/onboarding/onboarding-tray';
import { ConsultCreditNavigationService } from '@features/credit-payment/consult-credit-navigation.service';
import { LineTurnNavigationService } from '@features/line-turn/line-turn-navigation.service';
import { OnboardingNavigationService } from '@features/onboarding/onboarding-navigation.service';
import { TokenOfferService } from '@features/token/token-offer.service';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';
import { onboardingRoutesConst } from '@shared/routes/onboarding-routes.constants';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { TapVisitService } from '../../tap-visit.service';
import { HomeService } from '../home.service';
import type { HomeNewsBanner } from './news-banners.constants';

/** Opens the area of a banner. The area makes its own checks. */
@Injectable()
export class BannerActionService {
  private readonly home = inject(HomeService);
  private readonly lineTurn = inject(LineTurnNavigationService);
  private readonly tokenOffer = inject(TokenOfferService);
  private readonly onboarding = inject(OnboardingNavigationService);
  private readonly consultCredit = inject(ConsultCreditNavigationService);
  private readonly taps = inject(TapVisitService);
  private readonly loading = inject(LoadingService);

  async goBannerAction(banner: HomeNewsBanner, trays: readonly OnboardingTray[]): Promise<void> {
    // A second tap may come before the loading overlay is shown.
    if (this.loading.isLoading) return;
    const customer = this.home.customer();
    const companyId = this.home.companyId();
    const visit = this.taps.begin();
    switch (banner.buttonDto.path) {
      case lineTurnRoutesConst.lineTurnHome.fullPath:
        return this.lineTurn.open(customer, companyId, visit);
      case tokenRoutesConst.affiliation.fullPath:
        return this.tokenOffer.openFromBanner(customer, visit);
      case onboardingRoutesConst.onboardingStatus.fullPath:
        return this.onboarding.open(trays);
      default:
        return this.consultCredit.open(companyId, visit);
    }
  }
}
