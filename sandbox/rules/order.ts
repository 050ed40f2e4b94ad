import type { CurrencyCode, Money } from './money.ts';
import type { Product } from './records.ts';
import type { WayAbroad } from './seed/frequents.ts';

/** Kinds of request, with their names in the lists of authorizations. */
export const KINDS = {
  TRANSFER_OWN: 'Transferencia entre mis cuentas',
  TRANSFER_THIRD: 'Transferencia a terceros',
  /** Older requests. */
  TRANSFER_CCE: 'Transferencia CCE',
  TRANSFER_CCE_NEW: 'Transferencia CCE',
  TRANSFER_BCR: 'Transferencia BCR',
  TRANSFER_ABROAD: 'Transferencia al exterior',
  MONEY_EXCHANGE: 'Cambio de moneda',
  PAYMENT_SERVICE: 'Pago de servicios',
  EXTERNAL_PAYMENT_SUNAT: 'Pago SUNAT NPS',
  CREDIT_PAYMENT: 'Pago de crédito',
} as const;

export type Kind = keyof typeof KINDS;

export interface Recipient {
  readonly name: string;
  readonly document: string;
  /** Account or CCI. */
  readonly account: string;
}

/** Payment of one bill. Amounts in cents. */
export interface PaidBill {
  readonly id: string;
  /** Code on the printed bill; empty for a payment without a bill. */
  readonly fee: string;
  readonly dueDate: string;
  readonly currency: CurrencyCode;
  /** 0 when the user chooses the amount. */
  readonly owed: number;
  readonly discount: number;
  readonly cents: number;
  readonly isFree: boolean;
}

export interface PaidService {
  readonly companyServiceName: string;
  readonly serviceName: string;
  readonly debtorCode: string;
  readonly bills: readonly PaidBill[];
}

/** Rates are in thousandths of a sol for a dollar. */
interface Exchange {
  readonly side: 'sale' | 'purchase';
  readonly rate: number;
  /** The rate at sending, if the last signer has replaced it. */
  readonly expected?: number | undefined;
}

/** A request that moves money. */
export interface Order {
  readonly kind: Kind;
  readonly charge: Product;
  /** The typed amount. */
  readonly amount: Money;
  /** Amount and fee in cents, in the currency of the charge account. */
  readonly charged: number;
  readonly commission?: number;
  /** The receiving account at this bank, and the amount in its currency. */
  readonly credit?: { readonly product: Product; readonly cents: number } | undefined;
  readonly recipient?: Recipient | undefined;
  readonly description?: string | undefined;
  readonly exchange?: Exchange | undefined;
  /** The exchange keeps the rate of its request. Otherwise the last signer reserves one. */
  readonly hasFixedRate?: boolean;
  /** For other banks: the state at first, and for how many milliseconds. */
  readonly way?: { readonly state: 'ON_PROCESS' | 'TO_PROCESS'; readonly takes: number } | undefined;
  readonly ticket?: string | undefined;
  readonly abroad?: WayAbroad;
  readonly service?: PaidService;
  /** Members of the detail that only this kind of request has. */
  readonly details?: Readonly<Record<string, unknown>> | undefined;
  /** Called after the money has moved. */
  readonly whenDone?: () => void;
}
