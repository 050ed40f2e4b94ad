import { MoneyPipe } from '@ui/pipes/money.pipe';

const pipe = new MoneyPipe();

type Amount = number | string | null | undefined;

/** "-" for an unknown currency, so that an amount never looks like soles by mistake. */
export const moneyText = (amount: Amount, currency: string | null | undefined): string =>
  currency ? pipe.transform(amount, { currency }) : '-';

/** Soles for a dollar, with three decimals. */
export const rateText = (rate: Amount): string => pipe.transform(rate, { decimal: 3 });

/** The bank sends "0" when it knows neither the name nor the document. */
export const isGiven = (text: string | undefined): text is string => !!text && text !== '0';

export const filled = (...lines: readonly (string | false | undefined)[]): string[] =>
  lines.filter((line) => typeof line === 'string' && line !== '') as string[];
