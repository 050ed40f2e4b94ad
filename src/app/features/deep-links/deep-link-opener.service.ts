/*
 * Turns the name from a link into a navigation. `redirect` loads products, balances and the
 * exchange rate, stores them for the chosen company and then opens the page; `direction` goes
 * straight to the page when products are stored already. Both end in `open`, which navigates and
 * then closes leftover dialogs and sheets. When the loading brings no products or fails, the home
 * can open in place of the named page, but never the named page itself.
 */
import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { Store } from '@ngrx/store';
import { catchError, EmptyError, firstValueFrom, forkJoin, map, type Observable, of, takeUntil } from 'rxjs';
import { CustomerService } from '@bank/customer/customer.service';
import { type CompanyRate, dollarRateRequest } from '@bank/exchange/company-rate';
import { hasTwoCurrencies } from '@bank/product/is-account';
import { exchangeByCompanyReset } from '@bank/store/home.actions';
import { AuthorizationGeneralService } from '@features/authorization/authorization-general.service';
import { ExchangeData } from '@features/exchange-rate/exchange-data';
import { MoneyExchangeGeneralService } from '@features/money-exchange/money-exchange-general.service';
import { TransferGeneralService } from '@features/transfer/transfer-general.service';
import { TransferNavigationService } from '@features/transfer/transfer-navigation.service';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { CompanyData } from '@session/company-data';
import { DataService } from '@session/data.service';
import { HANDLE_MAIN_HOME } from '@session/errors/error-navigation';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { PermissionStorageService } from '@session/permission-storage.service';
import { SessionEndService } from '@session/session-end.service';
import { WayBackData } from '@session/way-back-data';
import { exchangeRateRoutesConst } from '@shared/routes/exchange-rate-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { PERMISSION_MODULE } from '@shared/tables/permission-module.constants';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { OverlayService } from '@ui/dialogs/overlay.service';

/**
 * Opens the page that a link names. An unknown name opens the home. The page starts a new stack, so that the user can't
 * go back to sign-in or to an unfinished operation.
 */
@Injectable({ providedIn: 'root' })
export class DeepLinkService {
  private readonly store = inject(Store);
  private readonly company = inject(CompanyData);
  private readonly dataService = inject(DataService);
  private readonly customerService = inject(CustomerService);
  private readonly productsBalances = inject(LoadProductsBalancesService);
  private readonly permissionStorage = inject(PermissionStorageService);
  private readonly wayBack = inject(WayBackData);
  private readonly transferNavigation = inject(TransferNavigationService);
  private readonly exchange = inject(ExchangeData);
  private readonly moneyExchangeGeneral = inject(MoneyExchangeGeneralService);
  private readonly transferGeneral = inject(TransferGeneralService);
  private readonly authorizationGeneral = inject(AuthorizationGeneralService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly loading = inject(LoadingService);
  private readonly overlays = inject(OverlayService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);

  /** First loads the data that the home would load, because the pages need it. */
  async redirect(target: string): Promise<void> {
    await this.loading.show();
    // Stays false when `prepare` throws, so a failure that was handled leads to the home.
    let isReady = false;
    try {
      isReady = await this.prepare();
    } catch (failure) {
      // The session ended before the answers came: no error is handled and no page opens.
      if (failure instanceof EmptyError) return;
      await this.loading.dismiss();
      // A false answer ends the redirect here, without any navigation.
      if (!(await this.globalHandle.handlePageError(failure, HANDLE_MAIN_HOME))) return;
    }
    await this.loading.dismiss();
    await this.open(isReady ? target : undefined);
  }

  /** For a user who is already signed in. The home may still be loading, and without accounts the pages would deny them. */
  async direction(target = ''): Promise<void> {
    // Only a missing list leads to `redirect`. An empty one counts as loaded.
    const { products } = await this.company.read('products');
    await (products ? this.open(target) : this.redirect(target));
  }

  private async open(target: string | undefined): Promise<void> {
    // The navigation is awaited first, so dialogs and sheets close only after it has finished.
    await this.openTarget(target);
    await this.overlays.closeDialogs();
    await this.overlays.closeSheets();
  }

  private openTarget(target: string | undefined): Promise<unknown> {
    // The match is exact and case-sensitive. "TRANSFER/x" and undefined both fall to the default.
    switch (target) {
      case 'TRANSFER':
        return this.openTransfers();
      case 'TIN':
        return this.goToTin();
      case 'CHANGE':
        return this.goToChange();
      case 'OPERATE':
        return this.nav.navigateRoot(mainRoutesConst.operation.list.fullPath);
      case 'EXCHANGE':
        return this.ShowsMoneyExchangeOption();
      default:
        return this.nav.navigateRoot(mainRoutesConst.home.fullPath);
    }
  }

  private async openTransfers(): Promise<void> {
    // Kept before the navigation, so that the way back is already the home when the transfer page
    // opens.
    await this.wayBack.keep({ TRANSFER: mainRoutesConst.home.fullPath });
    await this.nav.navigateRoot(transferRoutesConst.home.fullPath);
  }

  private async goToTin(): Promise<void> {
    const isAllowed = await this.permissionStorage.getPermissionModule(PERMISSION_MODULE.THIRD_TRANSFER);
    // Without this permission the user still gets the transfer home, with the same way back.
    if (!isAllowed) return this.openTransfers();
    await this.wayBack.keep({ TRANSFER: mainRoutesConst.home.fullPath });
    await this.transferNavigation.newTransfer({ transferType: TRANSFER_TYPES.third.code });
  }

  /** Exchanging needs accounts in two currencies. */
  private async goToChange(): Promise<void> {
    const { products = [] } = await this.company.read('products');
    const isPossible = hasTwoCurrencies(products);
    // Another company may have left an unfinished exchange.
    if (isPossible) await this.exchange.clear({ withCompany: true });
    // Soles and dollars open the exchange; two accounts in soles open the list of operations.
    await this.nav.navigateRoot((isPossible ? exchangeRateRoutesConst : mainRoutesConst.operation.list).fullPath);
  }

  async ShowsMoneyExchangeOption(): Promise<void> {
    // An open page still needs what it knows about the typed amount.
    if (this.router.url === `/${moneyExchangeRoutesConst.quote.fullPath}`) return;
    // Cleared before the navigation, so that the new quote doesn't start with what an earlier
    // operation left in these services.
    this.moneyExchangeGeneral.clearVariables();
    this.transferGeneral.clearVariables();
    this.authorizationGeneral.clearVariables();
    await this.nav.navigateRoot(moneyExchangeRoutesConst.quote.fullPath);
  }

  /** Answers whether the user has products. Fails with `EmptyError` when the session ends first. */
  private async prepare(): Promise<boolean> {
    // The rate in the store may belong to an earlier user.
    this.store.dispatch(exchangeByCompanyReset());
    const { companies = [], shown } = await this.company.read('companies', 'shown');
    // The shown company wins. If its id is missing or not in the list, the first one is taken:
    // with C1 and C2 stored and C2 shown, the rate is asked for C2.
    const company = companies.find(({ id }) => id === shown) ?? companies[0];
    if (!company) return false;
    // Both requests run together. `forkJoin` would fail with either one, which is why `rate` turns
    // its own failure into undefined.
    const answers = forkJoin([this.productsBalances.load(), this.rate(company.id)]);
    // When the session ends, `takeUntil` completes the stream without a value and `firstValueFrom`
    // rejects with `EmptyError`, which `redirect` looks for. The lines below then don't run, so
    // the company isn't stored after the end of the session.
    const [{ products, failure }, rate] = await firstValueFrom(answers.pipe(takeUntil(this.sessionEnd.ended$)));
    this.dataService.exchangeRateExist = true;
    // The failure arrives as a value inside the answer. Thrown before `keep`, it leaves the stored
    // choice of company as it was.
    if (failure) throw failure;
    if (!products?.length) return false;
    await this.company.keep({ ruc: company.documentNumber, selected: company.id, shown: company.id, rate });
    // Without a new rate the stored one is deleted, because it may belong to another company.
    if (!rate) await this.company.forget('rate');
    return true;
  }

  /**
   * A failed request counts as "no rate", so the page opens without one.
   */
  private rate(companyID: string): Observable<CompanyRate | undefined> {
    return this.customerService.exchangeRate(dollarRateRequest(companyID)).pipe(
      map(({ data }) => data),
      catchError(() => of(undefined)),
    );
  }
}
