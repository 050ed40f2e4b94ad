import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { ConsultCreditData } from '@features/credit-payment/consult-credit-data';
import { CreditPaymentData } from '@features/credit-payment/credit-payment-data';
import { ExchangeData } from '@features/exchange-rate/exchange-data';
import { DrawData } from '@features/line-turn/draw-data';
import { LineTurnNavigationService } from '@features/line-turn/line-turn-navigation.service';
import { PaymentHubData } from '@features/pay-service/payment-hub-data';
import { TaxData } from '@features/sunat-payment/tax-data';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { exchangeRateRoutesConst } from '@shared/routes/exchange-rate-routes.constants';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { sunatPaymentRoutesConst } from '@shared/routes/sunat-payment-routes.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { TapVisitService } from './tap-visit.service';

const { home, account, authorization, authorizationCam, discover } = mainRoutesConst;
const { discoverList, offerList, promotionList } = discover;

/** The address of an area alone opens the area's first page. */
const FIRST_PAGES: Readonly<Record<string, string>> = {
  [mainRoutesConst.path]: home.fullPath,
  [`${mainRoutesConst.path}/${discover.path}`]: discoverList.fullPath,
  [exchangeRateRoutesConst.path]: exchangeRateRoutesConst.data.fullPath,
  [sunatPaymentRoutesConst.path]: sunatPaymentRoutesConst.data.fullPath,
  [lineTurnRoutesConst.path]: lineTurnRoutesConst.lineTurnHome.fullPath,
};

/** Pages that open also while the accounts can't be loaded. The home loads them itself. */
const WITHOUT_ACCOUNTS: readonly string[] = [
  home,
  account,
  authorization,
  authorizationCam,
  discoverList,
  offerList,
  promotionList,
].map(({ fullPath }) => fullPath);

/**
 * Opens the pages that cards and campaigns name. They act for the company that the home shows, or for that of an open
 * operation.
 */
@Injectable({ providedIn: 'root' })
export class PromotedPageService {
  private readonly company = inject(CompanyData);
  private readonly hub = inject(PaymentHubData);
  private readonly credits = inject(ConsultCreditData);
  private readonly creditPayment = inject(CreditPaymentData);
  private readonly creditLine = inject(DrawData);
  private readonly exchange = inject(ExchangeData);
  private readonly tax = inject(TaxData);
  private readonly products = inject(LoadProductsBalancesService);
  private readonly lineTurn = inject(LineTurnNavigationService);
  private readonly taps = inject(TapVisitService);
  private readonly encryption = inject(EncryptionService);
  private readonly loading = inject(LoadingService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly router = inject(Router);

  /**
   * Opens the address with `navigate`. If it is a page of the app that isn't open yet, its data is prepared first.
   *
   * This ends before a dialog is answered. When the end of a session closes the dialog, an answer never comes, and cards
   * would ignore all later taps.
   */
  async open(address: string, navigate: () => Promise<unknown>): Promise<void> {
    const path = String(this.router.parseUrl(address).root.children['primary'] ?? '');
    const page = FIRST_PAGES[path] ?? path;
    if (this.isKnown(page) && this.router.url !== `/${page}`) {
      if (!WITHOUT_ACCOUNTS.includes(page) && !(await this.hasProducts())) return;
      if (page === lineTurnRoutesConst.lineTurnHome.fullPath) return void this.openLine();
      await this.prepare(page);
    }
    await navigate();
  }

  /** Credits and credit line of a company: another one may be chosen before a link shows them. */
  async forgetCredits(): Promise<void> {
    await Promise.all([
      this.credits.forget('inquiryResponse', 'creditDetail'),
      this.creditPayment.forget('inquiryResponse', 'creditDetail'),
      this.creditLine.forget('offer'),
    ]);
  }

  /** Addresses on the web have no area here. */
  private isKnown(page: string): boolean {
    const [area] = page.split('/');
    return this.router.config.some(({ path }) => path?.split('/')[0] === area);
  }

  private async prepare(page: string): Promise<void> {
    await Promise.all([this.chooseShownCompany(), this.forgetCredits()]);
    // Other pages leave the data of an operation alone, because receipts show them.
    if (page === exchangeRateRoutesConst.data.fullPath) await this.exchange.clear({ withCompany: true });
    if (page === sunatPaymentRoutesConst.data.fullPath) await this.tax.forgetPayment();
  }

  /**
   * An earlier operation may have chosen another company. An open operation keeps its company: the user sees that one,
   * and the money must leave its account.
   */
  private async chooseShownCompany(): Promise<void> {
    const shown = await this.shownCompany();
    if (!this.router.url.startsWith(`/${mainRoutesConst.path}/`)) return;
    await Promise.all([this.company.keep({ selected: shown }), this.hub.keep({ companyId: shown })]);
  }

  /** The page shows only an offer that was loaded before, so it would deny this company's or show another one's. */
  private async openLine(): Promise<void> {
    const visit = this.taps.begin();
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    await this.lineTurn.open(customer, await this.shownCompany(), visit);
  }

  /** The home may not have chosen one yet. */
  private async shownCompany(): Promise<string | undefined> {
    const { companies = [], shown = companies[0]?.id } = await this.company.read('companies', 'shown');
    return shown;
  }

  /** The home may still be loading, and without accounts the opened page would deny them. The user sees a failure. */
  private async hasProducts(): Promise<boolean> {
    if ((await this.company.read('products')).products) return true;
    await this.loading.show();
    const answer = await firstValueFrom(this.products.load(), { defaultValue: undefined });
    if (answer?.failure) void this.globalHandle.handleError(answer.failure, true);
    else await this.loading.dismiss();
    return answer !== undefined && !answer.failure;
  }
}
