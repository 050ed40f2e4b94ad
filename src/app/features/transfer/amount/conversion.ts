/*
 * Calculates what an amount or a fee is worth in the other currency, without state or requests.
 * For amounts, the combination decides how to apply the rate. For fees, the currency of the charge
 * account does.
 */
import type { OtherBankCommission } from '@bank/transfer/other-bank';
import type { ExchangeCombination } from '@operations/exchange/exchange-combinations.constants';
import type { ConvertedCommission, TransferRate } from '@operations/transfer-steps/transfer-steps';
import { exactResult } from '@shared/helpers/exact-result';
import { CURRENCY } from '@shared/tables/currency.constants';

/** Converts an amount to the other currency of its transfer. */
export function conversionOf(
  { exchange, referentialCurrency, referentialAmount }: ExchangeCombination,
  amount: number,
  currencyValue: number,
): Required<TransferRate> & { readonly currencyValue: number } {
  return {
    operationOption: exchange.label,
    currencyDescription: referentialCurrency.description,
    currencySymbol: referentialCurrency.code,
    currencyValue,
    total: referentialAmount(amount, currencyValue),
  };
}

/** Converts each fee to the currency `charge`. Without its currency or a needed rate, a fee has no value there. */
export function convertFees(commission: OtherBankCommission, charge: string, rate?: number): ConvertedCommission {
  const convert = (fee: number | undefined, currency: string | undefined) => {
    // Comes before the check of the rate, because a fee in the same currency, or one of 0, needs
    // none.
    if (currency === charge || !fee) return { conversionValue: fee };
    if (!currency || !rate) return { conversionValue: undefined };
    // The rate is in soles per dollar: at 4, a fee of 10 dollars becomes 40 soles, and 10 soles
    // become 2.50 dollars.
    return { conversionValue: exactResult(charge === CURRENCY.pen.value ? fee * rate : fee / rate) };
  };
  const { commissionCce: cce, commissionBcr: bcr } = commission;
  // The immediate fee shares the currency of the deferred one but gets an entry of its own, with
  // nothing but the converted value.
  return {
    commissionCce: { ...cce, ...convert(cce.commissionTotalDeferred, cce.currencyCode) },
    commissionCcei: convert(cce.commissionTotalImmediate, cce.currencyCode),
    commissionBcr: { ...bcr, ...convert(bcr.amount, bcr.currencyCode) },
  };
}
