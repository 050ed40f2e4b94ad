/** Labels of a transfer's total: after the transfer, and while the amount is only a reference. */
export const EXCHANGE_TYPE = {
  DEPOSIT: { label: 'deposit', processed: 'Total depositado', unprocessed: 'Referencial a depositarse' },
  LOAD: { label: 'load', processed: 'Total cargado', unprocessed: 'Referencial a cargarse' },
  OTHER: { label: 'NO' },
} as const;

export interface ExchangeTotal {
  /** Currencies of the charge account, the destination account and the amount. New transfers use another order. */
  readonly combination: readonly [charge: string, destination: string, amount: string];
  readonly type: (typeof EXCHANGE_TYPE)[keyof typeof EXCHANGE_TYPE]['label'];
}

/** Which total a receipt shows. */
export const EXCHANGE: readonly ExchangeTotal[] = [
  { combination: ['Soles', 'Soles', 'Dólares'], type: 'load' },
  { combination: ['Soles', 'Dólares', 'Soles'], type: 'deposit' },
  { combination: ['Soles', 'Dólares', 'Dólares'], type: 'load' },
  { combination: ['Dólares', 'Dólares', 'Soles'], type: 'load' },
  { combination: ['Dólares', 'Soles', 'Soles'], type: 'load' },
  { combination: ['Dólares', 'Soles', 'Dólares'], type: 'deposit' },
  { combination: ['Soles', 'Soles', 'Soles'], type: 'NO' },
  { combination: ['Dólares', 'Dólares', 'Dólares'], type: 'NO' },
];
