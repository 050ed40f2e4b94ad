import { computed, DestroyRef, inject, Injectable, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import type { Account } from '@bank/product/product';
import type { FrequentTransfer } from '@bank/transfer/frequent-transfer';
import type { ReplacedExchange } from '@features/money-exchange/money-exchange-general.service';
import {
  type AccountOption,
  choiceIn,
  type CompanyOption,
  EconomicGroupService,
} from '@operations/accounts/economic-group.service';
import { createDescription } from '@operations/description/description-field.component';
import type { TransferAmountForm } from '@operations/transfer-steps/transfer-steps';
import { CompanyData } from '@session/company-data';
import { amountText } from '@shared/helpers/amount-text';
import { CURRENCY } from '@shared/tables/currency.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { TransferData } from '../transfer-data';

/** Rules that differ between the pages and the types of transfer. */
export interface AmountRules {
  /** The money goes to another account of the user's companies, also chosen on this page. */
  readonly isOwn: boolean;
  /** Preselects the first account. Otherwise an account is preselected only if it is the only one. */
  readonly takesFirst?: boolean;
  /** The destination account also sets the currency, not only the charge account. */
  readonly followsDestiny?: boolean;
}

/** The user has finished typing the amount after this pause. */
const TYPING_PAUSE_MS = 400;

/** The entries of an amount page: charge account, destination among own accounts, amount, currency, description. */
@Injectable()
export class AmountStepService {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly data = inject(TransferData);
  private readonly company = inject(CompanyData);

  private readonly rules = signal<AmountRules>({ isOwn: false });
  readonly frequent = signal<FrequentTransfer | undefined>(undefined);
  /** Empty for a user with only one company. */
  readonly companies = signal<readonly CompanyOption[]>([]);
  private readonly accounts = signal<readonly AccountOption[]>([]);

  readonly chargeCompany = signal('');
  readonly chargeId = signal('');
  readonly destinyCompany = signal('');
  readonly destinyId = signal('');
  readonly currency = signal<string>(CURRENCY.pen.value);

  readonly amount = new FormControl('', {
    nonNullable: true,
    validators: [
      Validators.required,
      Validators.min(0.01),
      Validators.maxLength(20),
      Validators.pattern(REGEX.numericC.regular),
    ],
  });
  readonly description = createDescription();
  readonly typedAmount = toSignal(this.amount.valueChanges, { initialValue: '' });
  private readonly amountStatus = toSignal(this.amount.statusChanges, { initialValue: this.amount.status });
  private readonly descriptionStatus = toSignal(this.description.statusChanges, { initialValue: 'VALID' });
  /** The amount to ask the bank about, once the user has stopped typing. */
  readonly settledAmount = signal('');
  readonly isTyping = signal(false);
  private typing?: ReturnType<typeof setTimeout>;

  readonly chargeAccounts = computed(() => this.accountsOf(this.chargeCompany(), this.frequentDestiny));
  readonly charge = computed(() => find(this.chargeAccounts(), this.chargeId()));
  readonly destinyAccounts = computed(() => this.accountsOf(this.destinyCompany(), this.chargeId()));
  readonly destiny = computed(() => find(this.destinyAccounts(), this.destinyId()));
  /** Without the charge company if it has no second account. */
  readonly destinyCompanies = computed(() => {
    const charge = this.companies().find(({ value }) => value === this.chargeCompany());
    const isAlone = charge && (charge.object?.accounts?.length ?? 0) < 2;
    return isAlone ? this.companies().filter((company) => company !== charge) : this.companies();
  });
  /** Whether all entries are there and valid, whatever the bank answers. */
  readonly isComplete = computed(
    () =>
      this.amountStatus() === 'VALID' &&
      this.descriptionStatus() === 'VALID' &&
      !!this.charge() &&
      (!this.rules().isOwn || !!this.destiny()),
  );

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.typing));
  }

  private get frequentDestiny(): string | undefined {
    return this.frequent()?.destinationAccount?.idDestinationProduct;
  }

  /** Fills the form with the stored entries, or else with those of a money exchange or a frequent transfer. */
  async load(rules: AmountRules, exchange?: ReplacedExchange): Promise<void> {
    const [{ amountForm, frequent }, companies, accounts, { selected }] = await Promise.all([
      this.data.read('amountForm', 'frequent'),
      this.economicGroup.loadEconomicGroups(),
      this.economicGroup.loadAccounts(),
      this.company.read('selected'),
    ]);
    this.rules.set(rules);
    this.frequent.set(frequent);
    this.companies.set(companies);
    this.accounts.set(accounts);
    const form: Partial<TransferAmountForm> = amountForm ?? (exchange && ofExchange(exchange)) ?? ofFrequent(frequent);
    // The record of a frequent transfer may lack the company of an account.
    const companyOf = (id?: string) => accounts.find(({ value }) => value === id)?.companyId;
    this.chargeCompany.set(form.chargeEconomicGroup || companyOf(form.chargeAccount) || selected || '');
    this.chargeId.set(form.chargeAccount ?? '');
    this.destinyCompany.set(companyOf(this.frequentDestiny) ?? form.destinyEconomicGroup ?? selected ?? '');
    this.destinyId.set(this.frequentDestiny ?? form.destinyAccount ?? '');
    this.currency.set(form.currency ?? this.charge()?.currency.code ?? CURRENCY.pen.value);
    this.amount.reset(form.amount ?? '');
    this.description.reset(form.description ?? '');
    this.settleAmount();
    if (!this.charge()) this.takeCharge(this.defaultOf(this.chargeAccounts()));
    if (rules.isOwn && !this.frequentDestiny && !this.destiny())
      this.destinyId.set(this.defaultOf(this.destinyAccounts())?.value ?? '');
    const isExchange = this.charge()?.currency.code !== this.destiny()?.currency.code;
    // An exchange begins in soles. From an account in dollars, the usual 100.00 would otherwise be $ 100.00.
    if (rules.followsDestiny && frequent && !amountForm && isExchange) this.currency.set(CURRENCY.pen.value);
  }

  /** Reads the accounts again, with their new balances. */
  async refreshAccounts(): Promise<void> {
    this.accounts.set(await this.economicGroup.loadAccounts());
  }

  chooseChargeCompany(id: string): void {
    this.chargeCompany.set(id);
    if (!this.charge()) this.takeCharge(this.defaultOf(this.chargeAccounts()));
  }

  takeCharge(account: AccountOption | undefined): void {
    this.chargeId.set(account?.value ?? '');
    this.follow(account);
    if (!this.destinyCompanies().some(({ value }) => value === this.destinyCompany())) this.destinyCompany.set('');
    // The destination is now the charge account: the user has to choose another one.
    if (!this.destiny()) this.destinyId.set('');
  }

  chooseDestinyCompany(id: string): void {
    this.destinyCompany.set(id);
    this.takeDestiny(this.defaultOf(this.destinyAccounts()));
  }

  takeDestiny(account: AccountOption | undefined): void {
    this.destinyId.set(account?.value ?? '');
    if (this.rules().followsDestiny) this.follow(account);
  }

  onAmountTyped(): void {
    clearTimeout(this.typing);
    this.typing = setTimeout(() => this.settleAmount(), TYPING_PAUSE_MS);
    this.isTyping.set(this.amount.valid);
    // The page must not show rate and fees of the previous amount.
    this.settledAmount.set('');
  }

  /** Does nothing if the user typed nothing since, because the bank may have adjusted the amount to its limits. */
  settleTyped(): void {
    if (!this.settledAmount()) this.settleAmount();
  }

  private settleAmount(): void {
    clearTimeout(this.typing);
    this.isTyping.set(false);
    this.settledAmount.set(this.amount.valid ? this.amount.value : '');
  }

  record(): TransferAmountForm {
    return {
      amount: this.amount.value,
      description: this.description.value,
      ticket: '',
      chargeAccount: this.chargeId(),
      currency: this.currency(),
      chargeEconomicGroup: this.chargeCompany(),
      ...(this.rules().isOwn && { destinyAccount: this.destinyId(), destinyEconomicGroup: this.destinyCompany() }),
    };
  }

  private follow(account: AccountOption | undefined): void {
    if (account?.object) this.currency.set(account.object.currency.code);
  }

  private accountsOf(company: string, skipped?: string): readonly AccountOption[] {
    return this.accounts().filter(({ value, companyId }) => value !== skipped && (!company || companyId === company));
  }

  private defaultOf(accounts: readonly AccountOption[]): AccountOption | undefined {
    return this.rules().takesFirst ? accounts.find(({ object }) => object) : choiceIn(accounts);
  }
}

const find = (accounts: readonly AccountOption[], id: string): Account | undefined =>
  accounts.find(({ value }) => value === id)?.object;

function ofExchange(exchange: ReplacedExchange): Partial<TransferAmountForm> {
  const { economicGroup, changeAccount, destinyAccount, currency, amount } = exchange;
  return {
    chargeEconomicGroup: economicGroup,
    chargeAccount: changeAccount?.value,
    destinyEconomicGroup: economicGroup,
    destinyAccount: destinyAccount?.value,
    currency,
    amount: amountText(amount),
  };
}

function ofFrequent(frequent: FrequentTransfer | undefined): Partial<TransferAmountForm> {
  const { idChargeCompany, idChargeProduct } = frequent?.chargeAccount ?? {};
  return { chargeEconomicGroup: idChargeCompany, chargeAccount: idChargeProduct };
}
