/*
 * Checks that a requested history belongs to the caller, then its period, format and address, and
 * answers that it was sent.
 */
import type { Call } from './call.ts';
import { requireAddress } from './e-mail.ts';
import { refuse } from './refusal.ts';

interface ReportOrder {
  readonly chargeAccountIds?: readonly string[];
  readonly productChargeIds?: readonly string[];
  readonly companyID?: string;
  /** 1 is a PDF, 2 a spreadsheet. */
  readonly reportType: number;
  readonly startDate: string;
  readonly endDate: string;
}

const DAY = /^\d{4}-\d\d-\d\d$/;

/** Sends a history by e-mail, if it belongs to the caller. */
export function mailReport(call: Call) {
  const { chargeAccountIds, productChargeIds, companyID, ...report } = call.body<ReportOrder>();
  const accounts = call.ledger.productsOf(call.person).map(({ id }) => id);
  const asked = chargeAccountIds ?? productChargeIds ?? [];
  // A company alone is enough, but without one at least one account is required, because `every`
  // accepts an empty list.
  const isOwn = companyID ? call.person.companyIds.includes(companyID) : asked.length > 0;
  if (!isOwn || !asked.every((id) => accounts.includes(id))) throw refuse('Product.unknown', {}, 403);
  // Days written as year, month and day sort correctly as text, so the format check makes the
  // comparison of strings valid.
  const isPeriod = DAY.test(report.startDate) && DAY.test(report.endDate) && report.startDate <= report.endDate;
  if (!isPeriod || ![1, 2].includes(report.reportType)) throw refuse('Report.invalid');
  requireAddress(call);
  return { sent: true };
}
