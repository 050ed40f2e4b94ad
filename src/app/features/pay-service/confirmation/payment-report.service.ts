import { inject, Injectable } from '@angular/core';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { BillData, type BillPayment } from '../bill-data';
import { amountsOf, totalsOf } from '../debt';

/** Visible digits at the start and at the end of an account number. */
const VISIBLE_DIGITS = 4;

const masked = (number = ''): string =>
  number.slice(0, VISIBLE_DIGITS) +
  '*'.repeat(Math.max(0, number.length - 2 * VISIBLE_DIGITS)) +
  number.slice(-VISIBLE_DIGITS);

/** Reports the result of a payment to analytics and monitoring. A failure here must not stop the receipt. */
@Injectable({ providedIn: 'root' })
export class PaymentReportService {
  private readonly analityc = inject(AnalitycUsecase);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly data = inject(BillData);

  failed(error: ErrorRecord): void {
    this.analityc.sendPayServiceSubmit(false, error);
  }

  async sent(payment: BillPayment): Promise<void> {
    const attributes = { moduleName: 'PAY_SERVICE', status: true };
    this.telemetry.sendBizEvent('TransactionalZOV', { eventName: 'ConversionRate', attributes });
    try {
      const { origin = '' } = await this.data.read('origin');
      this.analityc.payServiceStep5Continue(origin);
      this.analityc.sendPayServiceSubmit(true, '', metadataOf(payment, origin));
    } catch (failure) {
      console.warn('A payment was not reported', failure);
    }
  }
}

function metadataOf({ account, company, service, debtorCode, payments }: BillPayment, origin: string) {
  const amounts = amountsOf(totalsOf(payments));
  const isPartial = payments.some(({ selected, isFullPayment }) => selected && !isFullPayment);
  const metadata = {
    company: company?.companyServiceName,
    origin,
    service: service?.serviceName,
    codeService: debtorCode,
    currency: amounts.map(({ currency }) => currency).join(', ') || 'USD',
    amount: amounts.map(({ amount }) => amount).join(', ') || '0',
    quotesIsPartial: String(isPartial),
    description: account.description,
    account: masked(account.identifier),
  };
  return Object.entries(metadata).map(([key, value]) => ({ key, value: value ?? '' }));
}
