import { computed, inject, Injectable, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { CompanyRate } from '@bank/exchange/company-rate';
import type { PublicRate, TicketRequest } from '@bank/exchange/exchange-quote';
import type { CombinationsRequest } from '@bank/transfer/transfer-checks';
import { estimatedSaving } from '@operations/exchange/estimated-saving';
import { amountText } from '@shared/helpers/amount-text';
import { CURRENCY } from '@shared/tables/currency.constants';
import { EXCHANGE_RATE_OPERATIONS } from '@shared/tables/money-exchange.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import {
  CURRENCIES,
  type ExchangeOperation,
  type StoredExchange,
  TCInputClicked,
  type TicketValidation,
} from '../exchange';
import { convertAmount } from './conversion';

const MAX_AMOUNT = 9_999_999_999_999.99;
const TICKET_TEXT = { sale: 'ticketValidateSale', purchase: 'ticketValidatePurchase' } as const;
const TRANSACTION_TYPE = 'TRANSFER_OWN';

const soles = (currencyValue: string) => ({ currencySymbol: CURRENCY.pen.code, currencyValue });
/** Used until the bank has given the company's rate. */
const USUAL_RATE: CompanyRate = { purchase: soles('3.901'), sale: soles('4.041'), hasTicket: false };

const amountControl = () =>
  new FormControl('', {
    nonNullable: true,
    validators: [
      Validators.required,
      Validators.min(1),
      Validators.maxLength(20),
      Validators.max(MAX_AMOUNT),
      Validators.pattern(REGEX.numericC.regular),
    ],
  });

/** The amounts, rates and ticket on the first page of an exchange. Each amount follows the other one. */
@Injectable()
export class ExchangeQuoteService {
  private readonly money = inject(MoneyPipe);

  readonly form = new FormGroup({
    company: new FormControl('', { nonNullable: true, validators: Validators.required }),
    operation: new FormControl<ExchangeOperation>('purchase', { nonNullable: true }),
    startAmount: amountControl(),
    endAmount: amountControl(),
    ticket: new FormControl('', {
      nonNullable: true,
      validators: [Validators.maxLength(7), Validators.pattern(REGEX.numeric.regular)],
    }),
  });
  private readonly values = toSignal(this.form.valueChanges, { initialValue: this.form.value });
  readonly company = computed(() => this.values().company);
  private readonly operation = computed(() => this.values().operation ?? 'purchase');
  private readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });

  readonly companyRate = signal(USUAL_RATE);
  readonly normalRate = signal<PublicRate | undefined>(undefined);
  readonly ticket = signal<TicketValidation | undefined>(undefined);
  /** The field that the user typed in last. */
  private typed?: TCInputClicked;

  readonly currencies = computed(() => CURRENCIES[this.operation()]);
  readonly label = computed(() => EXCHANGE_RATE_OPERATIONS[this.operation()].label);
  /** A ticket's rate is for one operation only. Without a rate nothing can be converted. */
  private readonly rate = computed(() => {
    const ticket = this.ticket();
    const isValid = ticket?.[TICKET_TEXT[this.operation()]];
    return isValid ? ticket.ticketValue : Number(this.companyRate()[this.operation()].currencyValue) || NaN;
  });
  readonly canContinue = computed(() => this.status() === 'VALID' && !!this.rate());
  readonly shownRate = computed(() => {
    const ticket = this.ticket();
    return ticket?.ticketValidateSale ?? ticket?.ticketValidatePurchase ?? this.rateText(this.rate() || undefined);
  });
  readonly shownNormalRate = computed(() => this.rateText(this.normalRate()?.[this.operation()] ?? 0));
  readonly saving = computed(() => {
    const amount = Number(this.values().startAmount);
    const saving = estimatedSaving(this.operation(), amount, this.rate(), this.normalRate());
    return this.money.transform(saving, { currency: this.currencies().from.code });
  });

  /** Leaves the amounts as they are, except for one that could not be calculated without a rate. */
  takeRate(rate: CompanyRate): void {
    this.companyRate.set(rate);
    const { startAmount, endAmount } = this.form.getRawValue();
    if (!startAmount !== !endAmount) this.convert();
  }

  /** `typed` is the changed field. Without it, the amount that the user typed last stays. */
  convert(typed = this.typed): void {
    if (typed === undefined) return;
    this.typed = typed;
    const { startAmount, endAmount } = this.form.controls;
    const [from, to] = typed === TCInputClicked.startAmount ? [startAmount, endAmount] : [endAmount, startAmount];
    to.setValue(convertAmount(from.value, this.typedCurrency(), this.rate()));
  }

  /**
   * Since the user typed, the rate may have changed: with the company, or after a step back. Answers whether both amounts
   * are still valid. If not, the user sees why.
   */
  recalculate(): boolean {
    this.convert();
    this.showErrors();
    return this.form.valid;
  }

  /** Shows errors below both amounts, because the calculated one may be too small too. Call it when one is complete. */
  showErrors(): void {
    const { startAmount, endAmount } = this.form.controls;
    if (!startAmount.value || !endAmount.value) return;
    startAmount.markAsTouched();
    endAmount.markAsTouched();
  }

  restore(stored: Partial<StoredExchange>, company: string): void {
    this.typed = stored.updateStartAmountStatus;
    this.ticket.set(stored.ticketValidation);
    this.form.reset({
      company: stored.companySelect ?? company,
      operation: stored.operation ?? 'purchase',
      // The form accepts only amounts with two decimals: 390.1 would block it.
      startAmount: stored.startAmount ? amountText(stored.startAmount) : '',
      endAmount: stored.endAmount ? amountText(stored.endAmount) : '',
    });
  }

  /** The ticket is valid for the operation that is chosen now. */
  takeTicket(ticket: string, ticketValue: number): void {
    const text = { [TICKET_TEXT[this.operation()]]: this.rateText(ticketValue) };
    this.ticket.set({ ticketValidateSale: null, ticketValidatePurchase: null, ...text, ticketValue, ticket });
    this.convert();
  }

  dropTicket(): void {
    this.ticket.set(undefined);
    this.form.controls.ticket.reset();
    this.convert();
  }

  /** Data for the next pages. */
  record() {
    const { company, operation, startAmount, endAmount } = this.form.getRawValue();
    const ticket = this.ticket();
    const rates = this.companyRate();
    const side = ticket && (ticket.ticketValidateSale ? 'sale' : 'purchase');
    return {
      transactionCurrency: this.typedCurrency(),
      updateStartAmountStatus: this.typed,
      inputClicked: this.typed,
      operation,
      startAmount: Number(startAmount),
      endAmount: Number(endAmount),
      ticket: ticket?.ticket,
      ticketValidation: ticket,
      companySelect: company,
      companyExchangeRate: side ? { ...rates, [side]: soles(`${ticket.ticketValue}`) } : rates,
      genericExchangeRate: this.normalRate(),
    };
  }

  ticketRequest(): TicketRequest {
    const { company, startAmount, endAmount } = this.form.getRawValue();
    const { from, to } = this.currencies();
    return {
      companyID: company,
      originCurrency: from.value,
      destinationCurrency: to.value,
      transactionAmount: this.typed === TCInputClicked.startAmount ? startAmount : endAmount,
      transactionCurrency: this.typedCurrency(),
      transactionType: TRANSACTION_TYPE,
      checkTicket: null,
    };
  }

  combinationsRequest(): CombinationsRequest {
    const { company, endAmount } = this.form.getRawValue();
    const { from, to } = this.currencies();
    return {
      amounts: [{ amount: endAmount, currency: to.value }],
      companyID: company,
      ticketExchangeRate: this.ticket()?.ticket ?? '',
      transactionType: TRANSACTION_TYPE,
      originCurrency: from.value,
    };
  }

  private typedCurrency() {
    const { from, to } = this.currencies();
    return (this.typed === TCInputClicked.startAmount ? from : to).value;
  }

  private rateText(rate: number | undefined): string {
    return this.money.transform(rate, { decimal: 3 });
  }
}
