import { inject, Injectable } from '@angular/core';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { maskedAccount } from '@analytics/masked-account';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { BillData, type BillPayment } from '../bill-data';
import { amountsOf, totalsOf } from '../debt';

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
    account: maskedAccount(account.identifier),
  };
  return Object.entries(metadata).map(([key, value]) => ({ key, value: value ?? '' }));
}
