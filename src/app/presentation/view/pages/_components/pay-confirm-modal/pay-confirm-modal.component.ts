import { Component, inject, input } from '@angular/core';
import { PaymentService } from '@data/services/payment.service';
import type { ApiAnswer, ApiRefusal } from '@domain/entities/api-answer';
import type { ServicePayment } from '@domain/entities/digital-evidence';
import type { Amount, SavedOperation } from '@domain/entities/operation';
import { EMPTY_AUTHORIZATION, EMPTY_CLIENT } from '@domain/entities/save-operation';
import { CollectorPluginService } from '@infra/collector/collector-plugin.service';
import { StorageService } from '@infra/storage.service';
import type { ErrorRecord } from '@shared/services/alert.types';
import { PAYMENT_DATA } from '@shared/utils/constants/storage-keys.constants';
import {
  type Approval,
  CONFIRM_SHEET_IMPORTS,
  ConfirmSheet,
  type Payment,
  type SheetResult,
} from '../confirm-sheet/confirm-sheet';

/** Confirms the payment of services and bills. */
@Component({
  selector: 'qno-pay-confirm-modal',
  imports: CONFIRM_SHEET_IMPORTS,
  templateUrl: '../confirm-sheet/confirm-sheet.html',
  styleUrl: '../confirm-sheet/confirm-sheet.css',
})
export class PayConfirmModalComponent extends ConfirmSheet<SavedOperation, SheetResult> {
  private readonly paymentService = inject(PaymentService);
  private readonly collector = inject(CollectorPluginService);
  private readonly storage = inject(StorageService);

  readonly request = input.required<ServicePayment>();
  /** The bills in the request name no currency. */
  readonly total = input.required<Amount>();

  protected override readonly tokenNote = [
    'Al estar afiliado a Token digital, sólo debes ',
    'ingresar tu clave de ingreso',
    ' a la app.',
  ] as const;

  protected override payment(): Payment {
    return { charge: this.request().chargeProduct.idProduct, ...this.total() };
  }

  protected override save({ password, token, tokenType, monitor, device }: Approval) {
    this.collector.sendContext('ZOVA_PAYMENT_BILL');
    const request = {
      ...this.request(),
      authorization: EMPTY_AUTHORIZATION,
      credentials: { password, keyboard: null, token },
      clientData: { ...EMPTY_CLIENT, monitor, csid: this.collector.getCSID() },
      tokenType,
      evidenceData: device,
    };
    return this.paymentService.saveHmac(request);
  }

  protected override async saved({ data }: ApiAnswer<SavedOperation>): Promise<SheetResult> {
    await this.storage.set(PAYMENT_DATA.saveResponse, data);
    await this.storage.set(PAYMENT_DATA.constancyData, this.request());
    await this.storage.set(PAYMENT_DATA.errorConstancy, false);
    return { success: true };
  }

  protected override async refused(_refusal: ApiRefusal, error: ErrorRecord): Promise<SheetResult> {
    await this.storage.set(PAYMENT_DATA.errorConstancy, true);
    return { error };
  }
}
