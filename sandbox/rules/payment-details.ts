/*
 * Turns a paid service into the members shown in a request's detail, with totals for each currency
 * and one entry for each bill, whose status comes from the state of the whole request.
 */
import { CURRENCIES, fromCents, total, type CurrencyCode } from './money.ts';
import type { State } from './operations.ts';
import type { PaidService } from './order.ts';

/**
 * States without an entry here, such as `LOCKED` or `EXPIRED`, are shown as "Pendiente" by
 * `shownService`.
 */
const STATUS: Partial<Record<State, string>> = { PROCESSED: 'Procesado', REJECTED: 'Rechazado' };

export const centsIn = ({ bills }: PaidService, wanted: CurrencyCode): number =>
  total(
    bills.filter(({ currency }) => currency === wanted),
    ({ cents }) => cents,
  );

/**
 * Soles and dollars are added separately and never converted, so a service with bills in both
 * currencies fills both members.
 */
export const amountsOf = (service: PaidService) => ({
  solesAmount: fromCents(centsIn(service, 'PEN')),
  dollarsAmount: fromCents(centsIn(service, 'USD')),
});

/** For the detail of a request. */
export const shownService = (service: PaidService, state: State, reason = '') => ({
  companyServiceName: service.companyServiceName,
  serviceName: service.serviceName,
  debtorCode: service.debtorCode,
  ...amountsOf(service),
  paymentBillDetailList: service.bills.map(({ fee, dueDate, currency, owed, discount, cents, isFree }) => ({
    feeCode: fee,
    expirationDate: dueDate,
    lateFeeDiscount: fromCents(discount),
    currency: CURRENCIES[currency],
    payMode: cents < owed ? 'Parcial' : 'Total',
    totalAmount: fromCents((owed || cents) - discount),
    paymentAmount: fromCents(cents),
    status: STATUS[state] ?? 'Pendiente',
    reason,
    collectionType: isFree ? '0' : '1',
  })),
});
