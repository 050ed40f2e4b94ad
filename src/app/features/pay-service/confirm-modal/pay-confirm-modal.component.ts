import { Component, inject, input } from '@angular/core';
import type { ApiAnswer, ApiRefusal } from '@bank/api-answer';
import type { SavePaymentServiceRequest } from '@bank/evidence/digital-evidence';
import type { Amount, SavedOperation } from '@bank/operation';
import { PaymentService } from '@bank/payment/payment.service';
import { EMPTY_AUTHORIZATION, EMPTY_CLIENT } from '@bank/save-operation';
import { ConfirmFormComponent } from '@operations/confirm-sheet/confirm-form.component';
import { type Approval, ConfirmSheet, type SheetResult } from '@operations/confirm-sheet/confirm-sheet';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { BillData } from '../bill-data';

/** Confirms a service payment. */
@Component({
  selector: 'qno-pay-confirm-modal',
  imports: [ConfirmFormComponent],
  template: '<qno-confirm-form [sheet]="this" />',
})
export class PayConfirmModalComponent extends ConfirmSheet<SavedOperation, SheetResult> {
  private readonly paymentService = inject(PaymentService);
  private readonly collector = inject(CollectorPluginService);
  private readonly data = inject(BillData);

  readonly request = input.required<SavePaymentServiceRequest>();
  /** The bills in the request have no currency. */
  readonly totals = input.required<readonly Amount[]>();

  override readonly tokenNote = [
    'Al estar afiliado a Token digital, sólo debes ',
    'ingresar tu clave de ingreso',
    ' a la app.',
  ] as const;

  /** The sent request, for the receipt. The password and the code must not be stored. */
  private constancyData?: SavePaymentServiceRequest & { readonly credentials: undefined };

  protected override payment(): Amount {
    const [total = { amount: 0, currency: '' }] = this.totals();
    return total;
  }

  protected override amounts(): readonly Amount[] {
    return this.totals();
  }

  /** A bill counts as the same one also with other bills or another amount. */
  protected override operation(): readonly string[] {
    return this.request().destination.paymentList.map(({ companyServiceCode, debtorCode, feeId }) =>
      [companyServiceCode, debtorCode, feeId].join(' '),
    );
  }

  protected override save({ password, token, tokenType, monitor, device }: Approval) {
    this.collector.sendContext('ZOVA_PAYMENT_BILL');
    const { chargeProduct, destination, details, transaction } = this.request();
    const request = {
      authorization: EMPTY_AUTHORIZATION,
      chargeProduct,
      clientData: { ...EMPTY_CLIENT, monitor, csid: this.collector.getCSID() },
      credentials: { keyboard: null, password, token },
      destination,
      details,
      transaction,
      tokenType,
      evidenceData: device,
    };
    this.constancyData = { ...request, credentials: undefined };
    return this.paymentService.saveHmac(request);
  }

  protected override async saved({ data }: ApiAnswer<SavedOperation>): Promise<SheetResult> {
    await this.data.keep({ sent: data, constancyData: this.constancyData, errorConstancy: false });
    return { success: true };
  }

  protected override async refused(_refusal: ApiRefusal, error: ErrorRecord): Promise<SheetResult> {
    await this.data.keep({ errorConstancy: true });
    return { error };
  }
}
