import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { UserToken } from '@bank/token/token-information';
import { AffiliationData } from '@features/token/affiliation-data';
import { TokenOfferService } from '@features/token/token-offer.service';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { accountRoutesConst } from '@shared/routes/account-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { AlertType } from '@shared/texts/alert.types';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { MESSAGE_ACCOUNT } from '@shared/texts/message-account.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { AccountData } from '../../account-data';
import { TokenSettingsService } from './token-settings.service';
import { MAY_AFFILIATE, MAY_END, NO_TOKEN, TOKEN_STATUS } from './token-status.constants';

/** Shows the user's tokens. The user can end the digital token or get a new one. */
@Component({
  selector: 'qno-token',
  imports: [ButtonComponent, CardMessageComponent, DetailRowComponent, FooterComponent, HeaderComponent, IonContent],
  templateUrl: './token.page.html',
  styleUrl: './token.page.css',
  providers: [TokenSettingsService],
})
export class TokenPage {
  private readonly settings = inject(TokenSettingsService);
  private readonly tokenOffer = inject(TokenOfferService);
  private readonly affiliation = inject(AffiliationData);
  private readonly productsBalances = inject(LoadProductsBalancesService);
  private readonly encryption = inject(EncryptionService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(AccountData);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly sheets = inject(FullSheetService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  protected readonly phones = [COMPANY_INFO.phoneLima, COMPANY_INFO.phoneProvince] as const;
  protected readonly customer = signal<CustomerProfile | null>(null);
  protected readonly hasAccounts = signal(false);
  protected readonly ready = signal(false);

  protected readonly digital = computed(() => present(this.settings.digital()));
  protected readonly hard = computed(() => present(this.settings.hard()));
  protected readonly hasNone = computed(() =>
    [this.settings.hard(), this.settings.digital()].every((token) => token?.status === NO_TOKEN),
  );
  protected readonly mayEnd = computed(() => MAY_END.includes(this.settings.digital()?.status ?? ''));
  protected readonly isAllowed = computed(() => this.customer()?.allowDigitalToken === true);
  protected readonly mayAffiliate = computed(
    () => this.isAllowed() && this.hasAccounts() && MAY_AFFILIATE.includes(this.settings.digital()?.status ?? ''),
  );

  private readonly visit = pageVisit({
    enter: () => this.open(),
    // A link may open another page during a request.
    leave: () => this.loading.dismiss(),
    back: () => this.loading.isLoading || this.goBack(),
  });

  private async open(): Promise<void> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    if (!this.visit.isShown) return;
    if (!customer) return this.leaveUnread();
    this.customer.set(customer);
    const [hasAccounts] = await Promise.all([this.findAccounts(), this.read(() => this.settings.open(customer))]);
    this.hasAccounts.set(hasAccounts);
    this.ready.set(true);
    if (this.visit.isShown) await this.loading.dismiss();
  }

  /** The products may not be stored yet, because the home stores them only with their balances. */
  private async findAccounts(): Promise<boolean> {
    const { products } = await this.company.read('products');
    if (products?.length) return true;
    await this.loading.show();
    const loaded = await this.visit.ask(this.productsBalances.load());
    return loaded?.products?.length !== 0;
  }

  /** Answers whether the session continues. */
  private async read(tokens: () => Promise<void>): Promise<boolean> {
    try {
      await tokens();
      return true;
    } catch (failure) {
      return this.visit.isShown && this.globalHandle.handleError(failure, true);
    }
  }

  private async leaveUnread(): Promise<void> {
    if (await this.globalHandle.handleError(undefined, true))
      await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }

  protected tokenStatusTranslation(status = ''): string | undefined {
    return TOKEN_STATUS[status];
  }

  protected async goTokenDetails(): Promise<void> {
    const component = import('./token-details.component').then((code) => code.TokenDetailsComponent);
    await this.sheets.open(component, 'Detalles del token');
  }

  protected async digitalTokenChange(): Promise<void> {
    const customer = this.customer();
    const { digitalTokenAlert, digitalTokenAlertSuccess, unsavedConfiguration } = MESSAGE_ACCOUNT;
    const { role } = await this.alerts.dialogShow({ type: AlertType.warning, ...digitalTokenAlert });
    if (role !== 'primary' || !customer) return;
    await this.loading.show();
    const hasEnded = await this.settings.endDigitalToken(customer);
    if (hasEnded === undefined || !this.visit.isShown) return;
    if (!hasEnded) await this.alerts.warn(unsavedConfiguration);
    else if (await this.read(() => this.settings.refresh(customer.id))) {
      await this.alerts.dialogShow({ type: AlertType.success, ...digitalTokenAlertSuccess });
    }
  }

  protected async afiliateToken(): Promise<void> {
    this.analityc.bannerTokenAffiliate();
    await this.loading.show();
    if (!(await this.tokenOffer.mayTry())) return;
    // The page checks again: the user may have ended the token that the home's banner has found.
    await this.affiliation.keep({ isChecked: false });
    await this.loading.dismiss();
    if (this.visit.isShown) await this.nav.navigateForward(tokenRoutesConst.affiliation.fullPath);
  }

  protected async goBack(): Promise<void> {
    await this.data.forget('tokens');
    await this.nav.navigateBack(accountRoutesConst.configuration.fullPath);
  }
}

/** `undefined` when the user has no such token. */
const present = (token?: UserToken): UserToken | undefined => (token?.status === NO_TOKEN ? undefined : token);
