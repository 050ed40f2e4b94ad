import type { ExchangeQuote, PublicRate } from '@bank/exchange/exchange-quote';
import type { OtherBankCommission } from '@bank/transfer/other-bank';
import type { ExchangeCombination } from '@operations/exchange/exchange-combinations.constants';
import type { ConvertedCommission, TransferRate } from '@operations/transfer-steps/transfer-steps';
import { CURRENCY } from '@shared/tables/currency.constants';

/** Price of a dollar in soles. */
const rateIn = ({ exchange }: ExchangeCombination, quote: ExchangeQuote): number =>
  quote[exchange.code]?.currencyValue ?? 0;

/** Converts an amount to the other currency of its transfer. */
export function conversionOf(
  combination: ExchangeCombination,
  amount: number,
  quote: ExchangeQuote,
): Required<TransferRate> {
  const currencyValue = rateIn(combination, quote);
  const { exchange, referentialCurrency, referentialAmount } = combination;
  return {
    operationOption: exchange.label,
    currencyDescription: referentialCurrency.description,
    currencySymbol: referentialCurrency.code,
    currencyValue,
    total: referentialAmount(amount, currencyValue),
  };
}

/** Saving compared with the public rate, in the currency of the charge account. */
export function estimatedSaving(
  combination: ExchangeCombination,
  amount: number,
  quote: ExchangeQuote,
  everybodys: PublicRate | undefined,
): number {
  if (!everybodys) return 0;
  const rate = rateIn(combination, quote);
  const { sale, purchase } = everybodys;
  const isTypedInSoles = combination.combination[1] === CURRENCY.pen.value;
  const saving =
    combination.fromCurrency.value === CURRENCY.pen.value
      ? isTypedInSoles
        ? (amount * sale) / rate - amount
        : amount * (sale - rate)
      : isTypedInSoles
        ? amount / purchase - amount / rate
        : (amount * rate) / purchase - amount;
  return Math.max(0, saving);
}

/** Converts each fee to the currency `charge`. `rate` matters only for fees in another currency. */
export function convertFees(commission: OtherBankCommission, charge: string, rate: number): ConvertedCommission {
  const convert = (fee: number, currency: string) => {
    if (currency === charge || !fee) return { conversionValue: fee };
    return { conversionValue: charge === CURRENCY.pen.value ? fee * rate : fee / rate };
  };
  const { commissionCce: cce, commissionBcr: bcr } = commission;
  return {
    commissionCce: { ...cce, ...convert(cce.commissionTotalDeferred, cce.currencyCode) },
    commissionCcei: convert(cce.commissionTotalImmediate, cce.currencyCode),
    commissionBcr: { ...bcr, ...convert(bcr.amount, bcr.currencyCode) },
  };
}
