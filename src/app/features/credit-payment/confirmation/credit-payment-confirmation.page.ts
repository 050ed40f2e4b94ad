/*
 * Shows the chosen payment for a last look and takes it through to the receipt. Entering the page
 * loads the choices of the earlier steps into `payment`, and an incomplete set sends the user back
 * to the start. Sending builds the request, checks that the payment may go on, and opens the
 * password sheet; its result leads to the receipt or to an explanation of the refusal. The `visit`
 * made on construction is handed to the checks, so they belong to this page's stay.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiRefusal } from '@bank/api-answer';
import { accountLines } from '@operations/accounts/account-lines';
import { ConfirmSheetService, SHEET_CONTENT } from '@operations/confirm-sheet/confirm-sheet.service';
import { OutcomeMemoryService } from '@operations/confirm-sheet/outcome-memory.service';
import { ConfirmationComponent } from '@operations/confirmation/confirmation.component';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { RefusalService } from '@session/errors/refusal.service';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CODE_SERVER_ERROR } from '@shared/texts/code-error.constants';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { pageVisit } from '@ui/page/page-visit';
import { CreditPaymentData } from '../credit-payment-data';
import { PaymentChecksService } from '../payment-checks.service';
import { CreditPaymentDetailComponent } from '../payment-detail/credit-payment-detail.component';
import {
  CreditPaymentConfirmationAuthModalComponent,
  type CreditPaymentResult,
} from './credit-payment-confirmation-auth-modal.component';
import {
  buildSaveRequest,
  type ChosenPayment,
  type CreditPaymentRequest,
  isComplete,
  operationOf,
} from './credit-payment-request';
import { CreditPaymentTermsComponent } from './credit-payment-terms.component';

/** Last step of a credit payment: the user checks the data and accepts the terms. */
@Component({
  selector: 'qno-credit-payment-confirmation',
  imports: [CheckboxComponent, ConfirmationComponent, DetailRowComponent],
  templateUrl: './credit-payment-confirmation.page.html',
})
export class CreditPaymentConfirmationPage {
  private readonly data = inject(CreditPaymentData);
  private readonly checks = inject(PaymentChecksService);
  private readonly outcomes = inject(OutcomeMemoryService);
  private readonly confirmSheet = inject(ConfirmSheetService);
  private readonly sheets = inject(FullSheetService);
  private readonly receipt = inject(ReceiptOpenerService);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly refusals = inject(RefusalService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  protected readonly payment = signal<ChosenPayment | undefined>(undefined);
  /**
   * Follows `payment`, so the lines change as soon as `initData` sets it.
   */
  protected readonly account = computed(() => accountLines(this.payment()?.chargeAccount));
  protected readonly termsAndPolicies = signal(false);
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => undefined });

  private async initData(): Promise<void> {
    // The acceptance belongs to one visit: coming back to the page means accepting the terms
    // again.
    this.termsAndPolicies.set(false);
    const payment = await this.data.chosen();
    this.payment.set(payment);
    // Happens after the signal is set, so the page may briefly hold an incomplete payment.
    // `onSendConfirmation` therefore tests completeness again.
    if (!isComplete(payment)) await this.nav.navigateBack(creditPaymentRoutesConst.creditPaymentHome.fullPath);
  }

  protected async goDetailConfirmation(): Promise<void> {
    await this.sheets.open(CreditPaymentDetailComponent, 'Detalle de pago', { payload: this.payment() });
  }

  protected async showTermsAndCondition(): Promise<void> {
    await this.sheets.open(CreditPaymentTermsComponent, 'Términos y Condiciones');
  }

  protected async onSendConfirmation(): Promise<void> {
    const payment = this.payment();
    // Besides stopping an incomplete payment, this narrows the type to what `buildSaveRequest`
    // accepts.
    if (!payment || !isComplete(payment)) return;
    const request = buildSaveRequest(payment);
    await this.loading.show();
    // The order matters: when `isOpen` gives false, the credit isn't checked at all.
    const mayConfirm = (await this.checks.isOpen(this.visit)) && (await this.isFree(request));
    if (mayConfirm) await this.confirm(request);
    else await this.loading.dismiss();
  }

  /**
   * Asks the bank, because an earlier payment with an unknown outcome may be in progress. A slow bank may not know of it
   * yet, so the confirmation sheet also asks the user.
   */
  private async isFree(request: CreditPaymentRequest): Promise<boolean> {
    const { saveResponse } = await this.data.read('saveResponse');
    // The bank is skipped when no answer is stored and the outcome memory knows of no open
    // question. A failed try stores `null` as its answer, so then the memory alone decides; a
    // stored answer leads to the bank in either case.
    if (!saveResponse && !(await this.outcomes.isUnknown(operationOf(request)))) return true;
    return this.checks.isFree(request.details.creditNumber, this.visit);
  }

  private async confirm(request: CreditPaymentRequest): Promise<void> {
    const { data } = await this.confirmSheet.open<CreditPaymentResult>(
      CreditPaymentConfirmationAuthModalComponent,
      { request },
      { content: SHEET_CONTENT.password },
    );
    // A sheet closed without a result gives no `data`, so neither branch runs and the user stays
    // on this page.
    if (data?.success) await this.openReceipt();
    else if (data) await this.tellRefusal(request, data.refusal);
  }

  /**
   * Without a known reason, the credit may have been paid elsewhere in the meantime. If not, the bank's own words tell
   * the reason.
   */
  private async tellRefusal({ details }: CreditPaymentRequest, refusal?: ApiRefusal): Promise<void> {
    await this.loading.show();
    // `CODE_SERVER_ERROR` is the code that counts as no known reason. Another code goes straight
    // to the general error handling, without asking the bank again.
    const hasReason = MessageHelper.get(refusal).code !== CODE_SERVER_ERROR;
    if (hasReason) void this.globalHandle.handleError({ error: refusal }, true);
    else if (await this.checks.isFree(details.creditNumber, this.visit)) void this.refusals.tell({ error: refusal });
    else await this.loading.dismiss();
  }

  private async openReceipt(): Promise<void> {
    // Reached after a successful result only, so refused and abandoned payments don't count as
    // conversions.
    this.telemetry.sendBizEvent('TransactionalZOV', {
      eventName: 'ConversionRate',
      attributes: { moduleName: 'CREDIT_PAYMENT', status: true },
    });
    await this.receipt.open(mainRoutesConst.operation.creditPaymentConstancy.fullPath);
  }

  protected async onBack(): Promise<void> {
    // The stored account is kept, so the account page can select it again if it is still in the
    // list.
    await this.nav.navigateBack(creditPaymentRoutesConst.creditPaymentAccount.fullPath);
  }
}
