import { inject, Injectable } from '@angular/core';
import type { OnboardingTray } from '@bank/onboarding/onboarding-tray';
import { ConsultCreditNavigationService } from '@features/credit-payment/consult-credit-navigation.service';
import { LineTurnNavigationService } from '@features/line-turn/line-turn-navigation.service';
import { OnboardingNavigationService } from '@features/onboarding/onboarding-navigation.service';
import { TokenOfferService } from '@features/token/token-offer.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { HomeService } from '../home.service';
import {
  type HomeNewsBanner,
  LINE_TURN_BANNER,
  ONBOARDING_BANNER,
  TOKEN_AFFILIATION_BANNER,
} from './news-banners.constants';

/** Opens the area of a banner. The area makes its own checks. */
@Injectable()
export class BannerActionService {
  private readonly home = inject(HomeService);
  private readonly lineTurn = inject(LineTurnNavigationService);
  private readonly tokenOffer = inject(TokenOfferService);
  private readonly onboarding = inject(OnboardingNavigationService);
  private readonly consultCredit = inject(ConsultCreditNavigationService);
  private readonly loading = inject(LoadingService);

  async goBannerAction(banner: HomeNewsBanner, trays: readonly OnboardingTray[], visit: Visit): Promise<void> {
    // A second tap may come before the loading overlay is shown.
    if (this.loading.isLoading) return;
    const customer = this.home.customer();
    const companyId = this.home.companyId();
    if (banner === LINE_TURN_BANNER) await this.lineTurn.open(customer, companyId, visit);
    else if (banner === TOKEN_AFFILIATION_BANNER) await this.tokenOffer.openFromBanner(customer, visit);
    else if (banner === ONBOARDING_BANNER) await this.onboarding.open(trays);
    else await this.consultCredit.open(companyId, visit);
  }
}
