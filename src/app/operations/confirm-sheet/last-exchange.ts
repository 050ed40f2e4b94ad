import type { OwnTransfer, SaveMoneyExchangeRequest } from '@bank/evidence/digital-evidence';

/** How long the same exchange again is probably a mistake, in milliseconds. */
export const EXPIRATION_TIME = { exchangeRate: 120_000, moneyExchange: 120_000 } as const;

/** What tells one exchange from another. */
export type LastExchange = ReturnType<typeof own2transfer>;
type StoredExchange = ReturnType<typeof serializeTransfer>;

/** For an exchange at the company's rate. */
export const own2transfer = ({ chargeProduct, destination, transaction }: OwnTransfer) => ({
  accOrigin: chargeProduct.idProduct,
  accDestination: destination.idProduct,
  amount: { value: transaction.amount, currency: transaction.currency },
});

/** For an exchange at a quoted rate. */
export const moneyExchange2transfer = (request: SaveMoneyExchangeRequest): LastExchange => own2transfer(request);

export const serializeTransfer = (exchange: LastExchange) => ({
  ...exchange,
  operationTime: new Date().toISOString(),
});

/** The last exchange that was sent from this phone. */
export class Transfer {
  constructor(readonly raw: StoredExchange) {}

  equals(other?: LastExchange): boolean {
    return (
      this.raw.accOrigin === other?.accOrigin &&
      this.raw.accDestination === other?.accDestination &&
      this.raw.amount.value === other?.amount.value &&
      this.raw.amount.currency === other?.amount.currency
    );
  }

  isExpired(time: number): boolean {
    return Date.parse(this.raw.operationTime) + time < Date.now();
  }
}
