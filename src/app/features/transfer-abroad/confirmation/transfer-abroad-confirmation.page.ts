/*
 * Shows the stored transfer in short and sends it once the user has accepted the terms. On each
 * visit, enter() clears the consent and reads the transfer, which fills the rows and, with the
 * consent, enables the button. Confirming opens the sheet that does the sending; this page only
 * waits for its result and goes on to the receipt after a success. The same transfer object feeds
 * the rows, the detail sheet and the confirm sheet.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { accountLines } from '@operations/accounts/account-lines';
import { ConfirmationComponent } from '@operations/confirmation/confirmation.component';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';
import { AbroadData } from '../abroad-data';
import type { AbroadTransferData } from '../abroad-records';
import { TransferAbroadConfirmService } from '../confirm-modal/transfer-abroad-confirm.service';
import { TransferAbroadConfirmationDetailComponent } from './transfer-abroad-confirmation-detail.component';
import { TransferAbroadTermsModalComponent } from './transfer-abroad-terms-modal.component';

/** The user checks the transfer and accepts the terms before it is sent. */
@Component({
  selector: 'qno-transfer-abroad-confirmation',
  imports: [CheckboxComponent, ConfirmationComponent, DetailRowComponent, MoneyPipe],
  template: `
    @let transfer = transferAbroadData();
    <qno-confirmation
      goal="realizar tu transferencia"
      action="Confirmar"
      detailLabel="Ver detalle"
      [ready]="transfer !== undefined && termsAndPolicies() && !isBusy()"
      (back)="onBack()"
      (detail)="goDetailConfirmation()"
      (confirm)="onAuthorizationConfirmation()"
    >
      <qno-detail-row label="DATOS DE CARGO" [value]="charge()" />
      <qno-detail-row label="DATOS DE DESTINO" [value]="destination()" />
      <qno-detail-row
        label="MONTO"
        [value]="transfer?.formAmount?.amount | money: { currency: transfer?.currencySymbol?.object?.symbol }"
      />
      @if (transfer?.totalAmount) {
        <qno-detail-row
          label="REFERENCIAL AL CARGARSE"
          [value]="transfer?.totalAmount | money: { currency: transfer?.symbol || soles }"
        />
      }
      <qno-checkbox
        consent
        [value]="termsAndPolicies()"
        [bottomSpacing]="false"
        (qnoChange)="termsAndPolicies.set($event)"
      >
        He leído y acepto los
        <button type="button" class="text-link" (click)="showTermsAndCondition()">Términos y Condiciones.</button>
      </qno-checkbox>
    </qno-confirmation>
  `,
})
export class TransferAbroadConfirmationPage {
  private readonly data = inject(AbroadData);
  private readonly transferConfirm = inject(TransferAbroadConfirmService);
  private readonly receipt = inject(ReceiptOpenerService);
  private readonly sheets = inject(FullSheetService);
  private readonly nav = inject(NavController);

  /**
   * Undefined until enter() has read it, so the rows must cope with a missing transfer and the
   * button stays off.
   */
  protected readonly transferAbroadData = signal<AbroadTransferData | undefined>(undefined);
  protected readonly termsAndPolicies = signal(false);
  /** True from the tap on "Confirmar" until the sheet is closed. */
  protected readonly isBusy = signal(false);
  protected readonly soles = CURRENCY.pen.code;

  protected readonly charge = computed(() => {
    // The first line is the company and the only one to get title case; the account lines stay as
    // they are. The default gives the pipe a text before the transfer is read.
    const [company = '', ...account] = accountLines(this.transferAbroadData()?.chargeAmount);
    return [new TitleCasePipe().transform(company), ...account];
  });
  protected readonly destination = computed(() => {
    // The empty object lets the row be computed before there is a transfer.
    const { beneficiary, recipient } = this.transferAbroadData() ?? {};
    // The dash appears only between two values: "Banco Uno" and "Chile" give "Banco Uno - Chile",
    // and without a country only "Banco Uno" is left.
    const bank = [recipient?.bankName, recipient?.country?.label].filter(Boolean).join(' - ');
    return [beneficiary?.name, new TitleCasePipe().transform(bank), beneficiary?.account];
  });

  constructor() {
    pageVisit({ enter: () => this.enter(), back: () => undefined });
  }

  private async enter(): Promise<void> {
    // Consent holds for one visit. It is cleared before the read because the signal may still hold
    // the transfer of an earlier visit, which must not be confirmed with the old consent.
    this.termsAndPolicies.set(false);
    const { transferAmountAbroad: transfer, saveResponse } = await this.data.read(
      'transferAmountAbroad',
      'saveResponse',
    );
    // There is no transfer, or it was already sent and must not be sent again.
    if (!transfer || saveResponse) return this.onBack();
    this.transferAbroadData.set(transfer);
  }

  /**
   * Keeps the stored transfer, from which the amount page refills its form. After a transfer was
   * sent, that page finds the saved answer too and goes back one step further.
   */
  protected async onBack(): Promise<void> {
    await this.nav.navigateBack(transferAbroadRoutesConst.transferAbroadAmount.fullPath);
  }

  protected async goDetailConfirmation(): Promise<void> {
    const transferData = this.transferAbroadData();
    // The detail has a required input and can't be opened without a transfer.
    if (!transferData) return;
    await this.sheets.open(TransferAbroadConfirmationDetailComponent, 'Detalle de transferencia', { transferData });
  }

  protected async showTermsAndCondition(): Promise<void> {
    await this.sheets.open(TransferAbroadTermsModalComponent, 'Términos y Condiciones');
  }

  protected async onAuthorizationConfirmation(): Promise<void> {
    const transfer = this.transferAbroadData();
    // Stops a second tap before the first sheet is closed. The flag below is set before the first
    // await, so there is no gap between the two taps.
    if (!transfer || this.isBusy()) return;
    this.isBusy.set(true);
    const { data } = await this.transferConfirm.presentModal(transfer);
    // Frees the button once the sheet gives its result, so that after a refusal the user can try
    // again without accepting the terms anew.
    this.isBusy.set(false);
    // Data may be missing, which counts as not sent. A refusal needs nothing more here, as the
    // sheet has already passed it to the error handler.
    if (data?.success) await this.receipt.open(mainRoutesConst.operation.transferAbroadConstancy.fullPath);
  }
}
