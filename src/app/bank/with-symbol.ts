import { findCurrency } from '@shared/helpers/find-currency';

interface WithCurrency {
  readonly currency: { readonly code?: string; readonly symbol?: string };
}

/** The record with the symbol of its currency. Where the bank leaves it out, it follows from the code. */
export function withSymbol<Row extends WithCurrency>(row: Row): Row {
  const { code, symbol } = row.currency;
  if (symbol || !code) return row;
  return { ...row, currency: { ...row.currency, symbol: findCurrency(code)?.code ?? code } };
}
