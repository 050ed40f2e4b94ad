import { Component, computed, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AccountSideComponent } from '@operations/accounts/account-side.component';
import {
  type AccountOption,
  accountsIn,
  type CompanyOption,
  EconomicGroupService,
} from '@operations/accounts/economic-group.service';
import { ACCOUNT_CLOSED, liveAccount } from '@operations/accounts/live-account';
import { createDescription, DescriptionFieldComponent } from '@operations/description/description-field.component';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import type { CurrencyOption } from '@shared/tables/currency.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { ExchangeReportService } from '../exchange-report.service';
import { MoneyExchangeGeneralService } from '../money-exchange-general.service';

/**
 * A picker takes the only account of each new list by itself. After a failed balance, that would ask the bank again and
 * again.
 */
const isSameList = (one: readonly AccountOption[], other: readonly AccountOption[]): boolean =>
  one.length === other.length && one.every((account, index) => account === other[index]);

/** The accounts of a money exchange: the one that pays and the one that gets the money. */
@Component({
  selector: 'qno-money-exchange-accounts',
  imports: [
    AccountSideComponent,
    ButtonComponent,
    CardMessageComponent,
    DescriptionFieldComponent,
    FooterComponent,
    IonContent,
    MoneyPipe,
  ],
  templateUrl: './money-exchange-accounts.page.html',
  styleUrl: './money-exchange-accounts.page.css',
})
export class MoneyExchangeAccountsPage {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly nav = inject(NavController);
  private readonly report = inject(ExchangeReportService);
  private readonly flow = inject(MoneyExchangeGeneralService);

  protected readonly form = this.flow.form;
  /** Empty for a user with one company. */
  protected readonly companies = signal<readonly CompanyOption[]>([]);
  private readonly accounts = signal<readonly AccountOption[]>([]);
  /** The other account may belong to another company of the group. */
  protected readonly destinyCompany = signal('');
  protected readonly chargeAccounts = computed(
    () => this.accountsOf(this.form().economicGroup, this.form().startCurrency),
    { equal: isSameList },
  );
  protected readonly destinyAccounts = computed(() => this.accountsOf(this.destinyCompany(), this.form().endCurrency), {
    equal: isSameList,
  });

  protected readonly charge = liveAccount(
    () => this.form().chargeAccount?.id,
    () => this.takeCharge(undefined),
  );
  protected readonly destiny = liveAccount(
    () => this.form().destinyAccount?.id,
    () => this.takeDestiny(undefined),
  );
  /** A new rate isn't checked again: at the save the bank refuses what the account can't pay. */
  protected readonly insufficientBalance = computed(
    () => (this.charge.balance() ?? Infinity) < Number(untracked(this.form).startAmount),
  );

  protected readonly description = createDescription();
  private readonly descriptionStatus = toSignal(this.description.statusChanges, { initialValue: 'VALID' });
  protected readonly closed = ACCOUNT_CLOSED;

  protected readonly canContinue = computed(
    () =>
      this.charge.balance() !== undefined &&
      this.destiny.balance() !== undefined &&
      !this.insufficientBalance() &&
      !this.charge.isClosed() &&
      !this.destiny.isClosed() &&
      this.descriptionStatus() === 'VALID' &&
      this.flow.isSingleSignature(),
  );

  constructor() {
    pageVisit({ enter: () => this.initData() });
  }

  /** A user who comes back from the confirmation finds everything unchanged. */
  private async initData(): Promise<void> {
    this.flow.showAlerts = true;
    if (this.accounts().length) return;
    const [companies, accounts] = await Promise.all([
      this.economicGroup.loadEconomicGroups(),
      this.economicGroup.loadAccounts(),
    ]);
    this.companies.set(companies);
    this.accounts.set(accounts);
    this.destinyCompany.set(this.form().economicGroup);
    this.takeCharge(this.chargeAccounts()[0]);
    this.takeDestiny(this.destinyAccounts()[0]);
  }

  private accountsOf(companyId: string, { value }: CurrencyOption): readonly AccountOption[] {
    return accountsIn(
      value.alias,
      this.accounts().filter((account) => account.companyId === companyId),
    );
  }

  /** The user may choose the same account again after putting money into it. */
  protected takeCharge(account: AccountOption | undefined): void {
    if (account && account.value === this.form().chargeAccount?.id) this.charge.reload();
    this.form.update((form) => ({ ...form, chargeAccount: account?.object }));
  }

  protected takeDestiny(account: AccountOption | undefined): void {
    this.form.update((form) => ({ ...form, destinyAccount: account?.object }));
  }

  protected loadDestinyAccounts(companyId: string): void {
    this.destinyCompany.set(companyId);
    const chosen = this.form().destinyAccount?.id;
    if (!this.destinyAccounts().some(({ value }) => value === chosen)) this.takeDestiny(this.destinyAccounts()[0]);
  }

  protected readonly submitForm = holdPage(async () => {
    this.form.update((form) => ({ ...form, description: this.description.value }));
    void this.report.tapped('accounts', 'Continuar');
    await this.nav.navigateForward(moneyExchangeRoutesConst.accountConfirmOutlet.confirmation.fullPath);
  });
}
