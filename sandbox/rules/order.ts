import type { CurrencyCode, Money } from './money.ts';
import type { Product } from './records.ts';
import type { WayAbroad } from './seed/frequents.ts';

/** Every kind of request, as the lists of authorizations name it. */
export const KINDS = {
  TRANSFER_OWN: 'Transferencia entre mis cuentas',
  TRANSFER_THIRD: 'Transferencia a terceros',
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

/** What is paid for one bill. Amounts in cents. */
export interface PaidBill {
  readonly id: string;
  /** Code that the company prints on it; empty for a payment of no bill in particular. */
  readonly fee: string;
  readonly dueDate: string;
  readonly currency: CurrencyCode;
  /** 0 when the payer names the amount. */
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

/** What a person asks the bank to do with money. */
export interface Order {
  readonly kind: Kind;
  readonly charge: Product;
  /** As it was typed. */
  readonly amount: Money;
  /** Cents that leave the charge account, in its currency, and what the bank takes on top. */
  readonly charged: number;
  readonly commission?: number;
  /** Account of this bank that gets the money, and how much in its own currency. */
  readonly credit?: { readonly product: Product; readonly cents: number } | undefined;
  readonly recipient?: Recipient | undefined;
  readonly description?: string | undefined;
  /** Thousandths of a sol for a dollar. */
  readonly exchange?: { readonly side: 'sale' | 'purchase'; readonly rate: number } | undefined;
  /** On its way to another bank: the state until it gets there, and how many milliseconds that takes. */
  readonly way?: { readonly state: 'ON_PROCESS' | 'TO_PROCESS'; readonly takes: number } | undefined;
  readonly ticket?: string | undefined;
  readonly abroad?: WayAbroad;
  readonly service?: PaidService;
  /** What only this kind tells in its detail. */
  readonly details?: Readonly<Record<string, unknown>> | undefined;
  /** What else changes once the money has moved. */
  readonly whenDone?: () => void;
}
