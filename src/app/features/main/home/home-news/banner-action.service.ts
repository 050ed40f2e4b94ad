import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { EmptyError, firstValueFrom, type Observable } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiAnswer } from '@bank/api-answer';
import { ICreditPaymentInquiryRequest } from '@bank/credit/credit-payment-request';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { LineTurnService } from '@bank/credit/line-turn.service';
import { ValidateLineTurnRequest } from '@bank/credit/validate-line-turn-request';
import type { OnboardingTray } from '@bank/onboarding/onboarding-tray';
import { ONBOARDING_CN } from '@features/onboarding/onboarding-cn.constants';
import { ONBOARDING_MESSAGE } from '@features/onboarding/onboarding-message.constants';
import { TokenOfferService } from '@features/token/token-offer.service';
import {
  CANT_PRODUCTSPEN,
  CREDIT_CONSULT_DATA,
  LINE_TURN_DATA,
  PAYMENT_DATA,
  SESSION,
} from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionService } from '@session/session.service';
import { onboardingRoutesConst } from '@shared/routes/onboarding-routes.constants';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import { AlertType, type MessageEntry } from '@shared/texts/alert.types';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { HomeService } from '../home.service';
import {
  CONSULT_CREDITS_BANNER,
  type HomeNewsBanner,
  LINE_TURN_BANNER,
  ONBOARDING_BANNER,
  POWERS,
  TOKEN_AFFILIATION_BANNER,
} from './news-banners.constants';

const LINE_LOCKED = {
  title: 'Lo sentimos, por el momento no puedes realizar tu solicitud',
  message:
    'Superaste el límite de intentos para validar tu identidad. Por tu seguridad, podrás volver a intentar en 24 horas.',
};

/** Makes the checks that the page behind a banner expects, and opens it: unless the home has been left meanwhile. */
@Injectable()
export class BannerActionService {
  private readonly home = inject(HomeService);
  private readonly creditPaymentService = inject(CreditPaymentService);
  private readonly lineTurnService = inject(LineTurnService);
  private readonly tokenOffer = inject(TokenOfferService);
  private readonly storage = inject(StorageService);
  private readonly session = inject(SessionService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly router = inject(Router);

  async goBannerAction(banner: HomeNewsBanner, trays: readonly OnboardingTray[], visit: Visit): Promise<void> {
    // A second tap, before the overlay was there to catch it.
    if (this.loading.isLoading) return;
    try {
      if (banner === LINE_TURN_BANNER) await this.goLineTurn(visit);
      else if (banner === TOKEN_AFFILIATION_BANNER) await this.goTokenAffiliation(visit);
      else if (banner === ONBOARDING_BANNER) await this.goOnboarding(trays);
      else await this.goConsultCredits(visit);
    } catch (failure) {
      if (failure instanceof EmptyError) await this.loading.dismiss();
      else await this.globalHandle.handleError(failure, true);
    }
  }

  private async goLineTurn(visit: Visit): Promise<void> {
    await this.loading.show();
    if ((await this.storage.get<number>(CANT_PRODUCTSPEN)) === 0) {
      return this.warn(MESSAGE_PAYMENT.validateAccountsLineTurn);
    }
    if (!(await this.tokenOffer.mayTry(LINE_LOCKED))) return;
    if (!visit.isShown) return this.loading.dismiss();

    // The page shows the offer that it finds: after a failed check that would be another company's.
    await this.storage.remove(LINE_TURN_DATA.initial);
    const { path } = LINE_TURN_BANNER.buttonDto;
    const customer = this.home.customer();
    try {
      const request = ValidateLineTurnRequest.createObjectDefault(customer, this.home.companyId());
      const offer = await this.ask(this.lineTurnService.getValidate(request), visit);
      if (customer?.userType !== DOCUMENT_TYPE.dni.value) return await this.warn(MESSAGE_PAYMENT.validateDNILineTurn);
      await this.session.keep({ [LINE_TURN_DATA.initial]: offer });
      await this.open(path);
    } catch (failure) {
      if (visit.isShown) await this.open(path);
      throw failure;
    }
  }

  private async goTokenAffiliation(visit: Visit): Promise<void> {
    this.analityc.bannerTokenAffiliate();
    await this.loading.show();
    if (!(await this.tokenOffer.mayTry())) return;
    if (!visit.isShown) return this.loading.dismiss();
    // The page takes this over in place of its own checks.
    const errorTokenType = await firstValueFrom(this.tokenOffer.findObstacle().pipe(visit.whileShown()));
    await this.session.keep({ [SESSION.errorTokenType]: errorTokenType, [SESSION.bannerActive]: true });
    await this.loading.dismiss();
    await this.tokenOffer.openAffiliation(this.home.customer());
  }

  private async goOnboarding(trays: readonly OnboardingTray[]): Promise<void> {
    const { onboardingEnabled, onboardingStatus } = onboardingRoutesConst;
    const [tray, ...more] = trays;
    if (more.length) {
      await this.alertService.dialogShow({
        type: AlertType.process,
        ...ONBOARDING_MESSAGE.moreTwoAccount,
        valueUrlButton: COMPANY_INFO.whatsApp.value,
      });
    } else if (tray?.trayName !== POWERS || tray.trayStatus === ONBOARDING_CN.confor) {
      await this.open(onboardingEnabled.fullPath);
    } else if (Object.values<string>(ONBOARDING_CN).includes(tray.trayStatus)) {
      await this.open(onboardingStatus.fullPath);
    }
  }

  private async goConsultCredits(visit: Visit): Promise<void> {
    await this.loading.show();
    const request = {
      ...ICreditPaymentInquiryRequest.createObjectDefault(this.home.companyId()),
      state: 'ALL',
      includeCanceled: false,
    };
    const answer = await this.ask(this.creditPaymentService.inquiryConsult(request), visit);
    if (answer.data.details?.length === 0) return this.warn(MESSAGE_PAYMENT.creditPaymentEmptyDetails);

    const { creditConsult, creditDetail, inquiryResponse } = CREDIT_CONSULT_DATA;
    await Promise.all([creditDetail, creditConsult].map((key) => this.storage.remove(key)));
    await this.session.keep({ [inquiryResponse]: answer, [PAYMENT_DATA.initialNavigation]: this.router.url });
    await this.open(CONSULT_CREDITS_BANNER.buttonDto.path);
  }

  /** Fails as empty once the home has been left. */
  private ask<T>(answer: Observable<ApiAnswer<T>>, visit: Visit): Promise<ApiAnswer<T>> {
    return firstValueFrom(answer.pipe(visit.whileShown()));
  }

  private async warn(message: MessageEntry): Promise<void> {
    await this.alertService.warn(message);
  }

  private async open(path: string): Promise<void> {
    await this.loading.dismiss();
    await this.router.navigateByUrl(path);
  }
}
