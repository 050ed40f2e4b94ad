/*
 * Builds the data of the confirmation from the values stored by the earlier steps. The steps are
 * first regrouped under the names that TransferConfirmationData expects, then completed with the
 * customer and, for an exchange, with the reservation. With a reserved rate the amounts of that
 * rate replace the ones built from the steps. The amount that the user did not type is worked out
 * separately from the same input. The functions keep no state of their own.
 */
import type { Company } from '@bank/customer/company';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { Amount } from '@bank/operation';
import { type StepsToConfirm, TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { ACCOUNT_TYPES } from '@operations/accounts/account.constants';
import type { RateForm } from '@operations/exchange/transfer-rate';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { findCurrency } from '@shared/helpers/find-currency';
import { CURRENCY } from '@shared/tables/currency.constants';

/** Values stored by the earlier steps, and the sender. */
export interface ConfirmationInput {
  /**
   * These three steps must be present before this type can be built; the others stay optional, so
   * code that reads them has to cope with undefined.
   */
  readonly steps: Partial<TransferSteps> & Pick<TransferSteps, 'transferAmount' | 'amountForm' | 'chargeAccount'>;
  readonly companies: readonly Company[];
  readonly customer?: CustomerProfile | null;
  /** Only between own accounts with a reserved rate. */
  readonly exchange?: { readonly rate: RateForm; readonly isSingleSignature: boolean };
}

export function confirmationData({ steps, companies, customer, exchange }: ConfirmationInput) {
  // Without an exchange both names are undefined, and infoCVD below is undefined too.
  const { reserveId, exchangeRate } = exchange?.rate ?? {};
  const transfer = TransferConfirmationData.createObject({
    ...stepsToConfirm(steps, companies),
    customer,
    infoCVD: exchange && { useCVD: true, isSingleSignature: exchange.isSingleSignature, reserveId, exchangeRate },
  });
  // The order matters: the amounts of the rate come last and overwrite those of the steps. Without
  // an exchange the spread of undefined adds nothing.
  return { ...transfer, ...(exchange && amountsOf(exchange.rate)) };
}

/** The steps under the names of the confirmation. */
export function stepsToConfirm(
  { amountForm, chargeAccount, destinyAccount, transferBeneficiary, ...steps }: Partial<TransferSteps>,
  companyInfo: readonly Company[],
): StepsToConfirm {
  // With a beneficiary, currency and product code must both match an entry. Without one, the
  // account type chosen in the destination form decides. No match leaves accountType undefined.
  const { currencyCode, subProductCode } = steps.beneficiary?.data ?? {};
  const accountType = ACCOUNT_TYPES.find((type) =>
    steps.beneficiary
      ? type.currencyCode === currencyCode && type.productCode === subProductCode
      : type.value === steps.destinationForm?.accountType,
  );
  return {
    ...steps,
    amountForm: { ...amountForm, chargeAccount, destinyAccount },
    companyID: chargeAccount?.company.id,
    beneficiaryCCEI: transferBeneficiary,
    accountType,
    companyInfo,
  };
}

/** The amounts at the current rate, which can be newer than the one of the amount page. */
function amountsOf({ transactionAmount, transactionCurrency, totalAmount, totalCurrency }: RateForm) {
  // The amounts keep their currency value and get a separate symbol for display.
  return {
    amount: transactionAmount,
    currency: transactionCurrency,
    symbolAmount: symbolOf(transactionCurrency),
    total: totalAmount,
    symbolTotal: symbolOf(totalCurrency),
  };
}

/**
 * A currency missing from the table is shown by its own value instead of a symbol.
 */
const symbolOf = (currency: string): string => findCurrency(currency)?.code ?? currency;

/** The amount of an exchange that the user did not type. */
export function calculatedAmount({ steps, exchange }: ConfirmationInput): Amount | undefined {
  // The reserved rate wins over the stored TRANSFER_TC.
  if (exchange) return { amount: exchange.rate.totalAmount, currency: exchange.rate.totalCurrency };
  // TRANSFER_TC holds a symbol, so the currency value is looked up by it among soles and dollars.
  // A total of 0 or an unknown symbol gives undefined.
  const { total, currencySymbol } = steps.TRANSFER_TC ?? {};
  const currency = [CURRENCY.pen, CURRENCY.usd].find(({ code }) => code === currencySymbol)?.value;
  return total && currency ? { amount: total, currency } : undefined;
}
