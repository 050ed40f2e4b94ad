/*
 * Lets the user pick a company and an account on both sides of an exchange, and add a description.
 * On each entry the stored draft sets the currencies, and these decide which accounts are offered.
 * The charge side is filled before the destination, which falls back to the charge company.
 * Submitting stores the choices before the confirmation opens, while going back first clears the
 * accounts of the draft.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AccountSideComponent } from '@operations/accounts/account-side.component';
import {
  type AccountOption,
  accountsIn,
  choiceIn,
  type CompanyOption,
  EconomicGroupService,
} from '@operations/accounts/economic-group.service';
import { createDescription, DescriptionFieldComponent } from '@operations/description/description-field.component';
import { CompanyData } from '@session/company-data';
import { exchangeRateRoutesConst } from '@shared/routes/exchange-rate-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { CURRENCIES } from '../exchange';
import { ExchangeData } from '../exchange-data';

/** Second step of an exchange at the company's rate: from which account to which. */
@Component({
  selector: 'qno-exchange-rate-accounts',
  imports: [
    AccountSideComponent,
    ButtonComponent,
    CardMessageComponent,
    DescriptionFieldComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
  ],
  templateUrl: './exchange-rate-accounts.page.html',
})
export class ExchangeRateAccountsPage {
  private readonly data = inject(ExchangeData);
  private readonly company = inject(CompanyData);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly nav = inject(NavController);

  /** Empty for a user with one company. */
  protected readonly economicGroups = signal<readonly CompanyOption[]>([]);
  protected readonly chargeCompany = signal('');
  protected readonly destinyCompany = signal('');
  protected readonly chargeAccounts = signal<readonly AccountOption[]>([]);
  protected readonly destinyAccounts = signal<readonly AccountOption[]>([]);
  protected readonly chargeAccount = signal<AccountOption | undefined>(undefined);
  protected readonly destinyAccount = signal<AccountOption | undefined>(undefined);
  /** What the charge account gives, in its currency. */
  private readonly amount = signal(0);
  /**
   * An account without a known balance counts as having Infinity, so it is not shown as overdrawn,
   * and neither is an absent choice. With an amount of 100, a balance of 100 is enough and 99.99
   * is not.
   */
  protected readonly isOverdrawn = computed(
    () => (this.chargeAccount()?.object?.balances.available ?? Infinity) < this.amount(),
  );
  /**
   * A plain field, so nothing recomputes when it changes: it has to be set before accounts are
   * loaded, as they are filtered by it.
   */
  private currencies: (typeof CURRENCIES)[keyof typeof CURRENCIES] = CURRENCIES.purchase;

  protected readonly description = createDescription();
  /**
   * statusChanges does not emit on subscription, so the current status serves as the first value.
   * As a signal, the status makes isReady follow the form.
   */
  private readonly status = toSignal(this.description.statusChanges, { initialValue: this.description.status });
  protected readonly isReady = computed(
    () => !!this.chargeAccount() && !!this.destinyAccount() && this.status() === 'VALID',
  );

  constructor() {
    pageVisit({ enter: () => this.initData() });
  }

  private async initData(): Promise<void> {
    const exchange = await this.data.readAll();
    const { selected = '' } = await this.company.read('selected');
    const { chargeEconomicGroup, destinyEconomicGroup, chargeAccount, destinyAccount } = exchange;
    // A draft without an operation is treated as a purchase. This stands before both loads of
    // accounts, which read the from and to currencies.
    this.currencies = CURRENCIES[exchange.operation ?? 'purchase'];
    this.amount.set(exchange.startAmount ?? 0);
    this.description.setValue(exchange.description ?? '');
    this.economicGroups.set(await this.economicGroup.loadEconomicGroups());
    // The company in the draft wins over the selected one; the id is empty when there is neither.
    this.chargeCompany.set(chargeEconomicGroup?.id ?? selected);
    this.chargeAccounts.set(await this.accountsOf(this.chargeCompany(), this.currencies.from.value));
    this.chargeAccount.set(choiceIn(this.chargeAccounts(), chargeAccount?.id));
    // Comes last because the destination defaults to the charge company, which has to be set by
    // then.
    await this.chooseDestinyCompany(destinyEconomicGroup?.id ?? this.chargeCompany(), destinyAccount?.id);
  }

  /**
   * Without an account id, the account chosen so far is looked up among those of the new company.
   * An id passed as undefined counts as omitted too, which happens when the draft has no
   * destination account.
   */
  protected async chooseDestinyCompany(companyId: string, accountId = this.destinyAccount()?.value): Promise<void> {
    // Loaded before any signal changes, so the former company and its accounts stay together while
    // waiting, and a failed load leaves them as they were.
    const accounts = await this.accountsOf(companyId, this.currencies.to.value);
    this.destinyCompany.set(companyId);
    this.destinyAccounts.set(accounts);
    this.destinyAccount.set(choiceIn(accounts, accountId));
  }

  private async accountsOf(companyId: string, currency: string): Promise<readonly AccountOption[]> {
    return accountsIn(currency, await this.economicGroup.loadAccounts(companyId));
  }

  protected async submitForm(): Promise<void> {
    // With one company the list is empty, so both groups become undefined; for a draft without a
    // group, initData falls back to the selected company.
    const companyOf = (id: string) => this.economicGroups().find(({ value }) => value === id)?.object;
    // Awaited before navigating, because the confirmation reads the draft on entry and turns back
    // when it is incomplete.
    await this.data.keep({
      chargeEconomicGroup: companyOf(this.chargeCompany()),
      destinyEconomicGroup: companyOf(this.destinyCompany()),
      chargeAccount: this.chargeAccount()?.object,
      destinyAccount: this.destinyAccount()?.object,
      description: this.description.value,
    });
    await this.nav.navigateForward(exchangeRateRoutesConst.confirmation.fullPath);
  }

  protected async onBack(): Promise<void> {
    await this.data.clearAccounts();
    await this.nav.navigateBack(exchangeRateRoutesConst.data.fullPath);
  }
}
