import { Component, inject, input } from '@angular/core';
import { tap } from 'rxjs';
import type { ApiAnswer, ApiFailure, ApiRefusal } from '@bank/api-answer';
import type { Amount, SavedOperation } from '@bank/operation';
import { SaveRequest, type SunatPaymentToSave, taxCurrency } from '@bank/sunat/save-request';
import { SunatService } from '@bank/sunat/sunat.service';
import { ConfirmFormComponent } from '@operations/confirm-sheet/confirm-form.component';
import { type Approval, ConfirmSheet, type SheetResult } from '@operations/confirm-sheet/confirm-sheet';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { TaxData } from '../tax-data';

/** Confirms a tax payment. */
@Component({
  selector: 'qno-sunat-payment-confirm-modal',
  imports: [ConfirmFormComponent],
  template: '<qno-confirm-form [sheet]="this" />',
})
export class SunatPaymentConfirmModalComponent extends ConfirmSheet<SavedOperation, SheetResult> {
  private readonly sunatService = inject(SunatService);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly data = inject(TaxData);

  readonly request = input.required<SunatPaymentToSave>();
  protected override readonly needsMonitor = false;

  protected override payment(): Amount {
    const { data } = this.request().sunatValidate;
    return { amount: data.amount, currency: taxCurrency(data) };
  }

  /** SUNAT gives each tax its own number. */
  protected override operation(): string {
    return `SUNAT ${this.request().nps}`;
  }

  protected override save(approval: Approval) {
    const request = SaveRequest.createObject(this.request(), approval, approval.device);
    return this.sunatService.saveHmac(request).pipe(
      tap({
        next: ({ trackingId }) => this.report({ trackingId, success: true }),
        error: ({ error }: ApiFailure) =>
          this.report({ error: error?.errorCode, trackingId: error?.trackingId, success: false }),
      }),
    );
  }

  protected override async saved({ data }: ApiAnswer<SavedOperation>): Promise<SheetResult> {
    await this.data.keep({ sent: data });
    return { success: true };
  }

  protected override refused(_refusal: ApiRefusal, error: ErrorRecord): SheetResult {
    return { error };
  }

  private report(outcome: object): void {
    this.telemetry.sendBizEvent('TransactionalZOV', { eventName: 'SUNAT_NPS', ...outcome });
  }
}
