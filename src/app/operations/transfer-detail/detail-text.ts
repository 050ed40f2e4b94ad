import { MoneyPipe } from '@ui/pipes/money.pipe';

const pipe = new MoneyPipe();

type Amount = number | string | null | undefined;

/** "-" where the currency is not known: no amount may pass for one in soles. */
export const moneyText = (amount: Amount, currency: string | null | undefined): string =>
  currency ? pipe.transform(amount, { currency }) : '-';

/** Soles for a dollar, with three decimals. */
export const rateText = (rate: Amount): string => pipe.transform(rate, { decimal: 3 });

/** The bank writes "0" where it knows neither name nor document. */
export const isGiven = (text: string | undefined): text is string => !!text && text !== '0';

export const filled = (...lines: readonly (string | false | undefined)[]): string[] =>
  lines.filter((line) => typeof line === 'string' && line !== '') as string[];
