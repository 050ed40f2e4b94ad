/*
 * Shows the company's credits and opens the schedule of the one the user picks. On entry the page
 * uses the list in the shared consult data and loads it only if it isn't there. Picking a credit
 * asks the bank for its detail, stores that and moves forward to the quotas page. Leaving for the
 * home page clears the stored list, so a later visit starts with new data.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiAnswer } from '@bank/api-answer';
import type { Credit, CreditDetail, CreditList } from '@bank/credit/credit';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { ConsultCreditData } from '../consult-credit-data';
import { ConsultCreditNavigationService } from '../consult-credit-navigation.service';

/** Picture of a credit by its currency. */
const PICTURES: Readonly<Record<string, string>> = {
  'S/': 'assets/icon/credits_rectangle.svg',
  $: 'assets/icon/credits_usd.svg',
};

/** Lists the company's credits. They are loaded before this page opens. */
@Component({
  selector: 'qno-consult-credit-home',
  imports: [CardMessageComponent, FooterComponent, HeaderComponent, IonContent, MoneyPipe, OrDashPipe],
  templateUrl: './consult-credit-home.page.html',
  styleUrl: './consult-credit-home.page.css',
})
export class ConsultCreditHomePage {
  private readonly credits = inject(CreditPaymentService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(ConsultCreditData);
  private readonly navigation = inject(ConsultCreditNavigationService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly nav = inject(NavController);

  protected readonly creditList = signal<readonly Credit[] | undefined>(undefined);
  protected readonly pictures = PICTURES;
  protected readonly companyInfo = COMPANY_INFO.internetBanking;
  /**
   * Also limits the bank requests: both the list and the detail are asked for through this visit.
   */
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => undefined });

  private async initData(): Promise<void> {
    // The default is evaluated just when the stored value is `undefined`, so a stored list costs
    // no request.
    const { inquiryResponse = await this.load() } = await this.data.read('inquiryResponse');
    this.creditList.set(inquiryResponse?.data.details);
    // `load` has already told the user why there are no credits. The `isShown` test keeps a late
    // result from pulling a user who has moved on back to the home page.
    if (!inquiryResponse && this.visit.isShown) await this.nav.navigateBack(mainRoutesConst.home.fullPath);
  }

  /** A campaign's link opens the page without the credits. */
  private async load(): Promise<ApiAnswer<CreditList> | undefined> {
    const { selected } = await this.company.read('selected');
    // Stores the list too, so the next entry finds it in the consult data.
    return this.navigation.load(selected, this.visit);
  }

  protected async goCredit({ creditNumber }: Credit): Promise<void> {
    // The bank can't be asked for a credit whose number it has left out.
    if (!creditNumber) return void this.globalHandle.handleError({}, true);
    await this.loading.show();
    try {
      // The company is read at each tap, so the request carries the one selected at that moment.
      const { selected: companyID } = await this.company.read('selected');
      const answer = await this.visit.ask(
        this.credits.creditConsultDetail({ creditNumber, operationType: '', companyID }),
      );
      // Three cases: an empty schedule warns, another answer opens the quotas page, and no answer
      // does nothing.
      if (answer?.data.details?.length === 0) void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentEmptyQuotas);
      else if (answer) await this.openQuotas(answer);
    } catch (failure) {
      void this.globalHandle.handleError(failure, true);
    } finally {
      // Runs after `openQuotas` has been awaited, so the loading covers the navigation too, and it
      // also ends after a warning or a failure. A credit without a number returns before the
      // loading is shown.
      await this.loading.dismiss();
    }
  }

  protected async onBack(): Promise<void> {
    // Without this, `initData` would go on showing the old list on the next visit, even after a
    // payment has changed a credit.
    await this.data.forget('creditDetail', 'inquiryResponse');
    await this.nav.navigateBack(mainRoutesConst.home.fullPath);
  }

  /** Stores the schedule first, because the next page reads it when it opens. */
  private async openQuotas(creditDetail: ApiAnswer<CreditDetail>): Promise<void> {
    await this.data.keep({ creditDetail });
    await this.nav.navigateForward(creditPaymentRoutesConst.consultCreditQuotas.fullPath);
  }
}
