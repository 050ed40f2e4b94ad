/*
 * Shows the receipt of a money exchange and handles the actions on it. The Receipt object reads
 * the saved answer together with the form from the flow service, asks the bank for the tracker,
 * and feeds the amounts, accounts and time on the page. The detail sheet gets the sent exchange as
 * its payload, but the bank's detail and tracker through fields of the flow service. A new
 * operation clears the flow before it opens the quote page.
 */
import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { ShareImgTransferRequest } from '@bank/share-img-transfer-request';
import { HistoryDetailRequest } from '@bank/transfer/transfer-detail-request';
import { TransferService } from '@bank/transfer/transfer.service';
import { accountTexts } from '@operations/accounts/account-name';
import { OPERATION_STATUS } from '@operations/history/operation-status.constants';
import { receiptTime } from '@operations/receipt/operation-track.component';
import { Receipt } from '@operations/receipt/receipt';
import { ReceiptFieldComponent } from '@operations/receipt/receipt-field.component';
import { ReceiptComponent, type ReceiptLooks } from '@operations/receipt/receipt.component';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { MoneyExchangeGeneralService } from '../money-exchange-general.service';
import type { SentExchange } from './sent-exchange';

const { processed, inProcess, rejected } = OPERATION_STATUS;

/** Receipt of a money exchange. */
@Component({
  selector: 'qno-money-exchange-constancy',
  imports: [ReceiptComponent, ReceiptFieldComponent],
  template: `
    @let sent = receipt.saved();
    <qno-receipt
      heading="Detalle de operación"
      next="Nueva operación"
      [hint]="true"
      [receipt]="receipt"
      [looks]="looks"
      [amounts]="amounts()"
      (more)="openOperationDetail()"
      (shared)="shareImageConstancy()"
      (begin)="onNewOperation()"
    >
      <qno-receipt-field label="Estado:">{{ receipt.state() }}</qno-receipt-field>
      <qno-receipt-field label="Tipo de cambio:">{{ sent?.exchangeRate }}</qno-receipt-field>
      <qno-receipt-field label="Número de solicitud:">{{ sent?.saved?.requestNumber }}</qno-receipt-field>
      @for (side of accounts(); track side.label) {
        <qno-receipt-field lines="2" [label]="side.label" [texts]="side.texts" />
      }
      <qno-receipt-field label="Fecha y hora de operación:">{{ time() }}</qno-receipt-field>
    </qno-receipt>
  `,
})
export class MoneyExchangeConstancyPage {
  private readonly exchange = inject(MoneyExchangeService);
  private readonly flow = inject(MoneyExchangeGeneralService);
  private readonly money = inject(MoneyPipe);
  private readonly nav = inject(NavController);
  private readonly sheets = inject(FullSheetService);
  private readonly transferService = inject(TransferService);

  /**
   * Keyed by the status values of the bank's operations. The `untracked` entry has no title of its
   * own.
   */
  protected readonly looks: ReceiptLooks = {
    [processed]: { icon: 'success', title: 'Cambio exitoso' },
    [inProcess]: { icon: 'process', title: 'Cambio en proceso' },
    [rejected]: { icon: 'warning', title: 'Solicitud de cambio rechazada' },
    untracked: { icon: 'process' },
  };
  protected readonly receipt = new Receipt<SentExchange>({
    code: mainRoutesConst.operation.moneyExchangeConstancy.data.code,
    // Gives undefined when the flow has no saved answer, for example after `clearVariables`, so
    // the computed values below must cope with a missing receipt. The form is spread into a new
    // object, and later updates of the flow's form don't change this receipt.
    read: async () => {
      const saved = this.flow.saveResponse?.data;
      return saved && { ...this.flow.form(), saved };
    },
    // Uses the same request as the detail: `requestOf` turns a request number such as '00012345'
    // into 12345, and sends an empty product id when there is no charge account.
    track: (sent) => this.transferService.trackerDetail(requestOf(sent)),
    start: moneyExchangeRoutesConst.quote.fullPath,
  });
  /** Without a state, the bank doesn't say whether the amount was exchanged. */
  protected readonly amounts = computed(() => {
    const { endAmount, endCurrency } = this.receipt.saved() ?? {};
    // Only the 'tracked' stage needs a state. In that stage an empty state hides the amount, while
    // in each other stage the amount shows even without one.
    const isKnown = this.receipt.stage() !== 'tracked' || this.receipt.state();
    // An empty list also covers a missing receipt and an empty `endAmount`. The amount shown is
    // the one on the end side, in the end currency.
    return endAmount && isKnown ? [this.money.transform(endAmount, { currency: endCurrency?.object.code })] : [];
  });
  /**
   * The template tracks the rows by label, so the two labels must stay different.
   */
  protected readonly accounts = computed(() => [
    { label: 'Cuenta de cargo:', texts: accountTexts(this.receipt.saved()?.chargeAccount) },
    { label: 'Cuenta de destino:', texts: accountTexts(this.receipt.saved()?.destinyAccount) },
  ]);
  protected readonly time = computed(() => receiptTime(this.receipt.saved()?.saved.operationDateTime));

  protected async openOperationDetail(): Promise<void> {
    await this.receipt.openDetail(
      (sent) => this.transferService.historyDetail(requestOf(sent)),
      async (payload, detail, tracker) => {
        // Detail and tracker are stored together or not at all. Without a tracker, both fields of
        // the flow keep the values they had.
        if (tracker) {
          // Must happen before the sheet opens, because the detail component copies both fields
          // when it is created and doesn't look at them again.
          this.flow.historyDetailResponse = detail;
          this.flow.trackerDetailResponse = tracker;
        }
        // Not awaited here: the sheet service gets the promise, so it can be called before the
        // code of the component has arrived.
        const component = import('./money-exchange-constancy-detail.component').then(
          (code) => code.MoneyExchangeConstancyDetailComponent,
        );
        await this.sheets.open(component, 'Detalle de la operación', { payload });
      },
    );
  }

  protected async shareImageConstancy(): Promise<void> {
    // Here the request number goes out as the text it is, with any leading zeros, unlike in
    // `requestOf`. The same text names the shared image.
    await this.receipt.share(({ saved, chargeAccount }) => ({
      request: this.exchange.shareImageMoneyExchange(
        ShareImgTransferRequest.createFormObject({
          authorizationID: saved.requestNumber,
          productId: chargeAccount?.id ?? '',
        }),
      ),
      name: saved.requestNumber,
    }));
  }

  /** The receipt loses its data, so the user can't come back to it. */
  protected async onNewOperation(): Promise<void> {
    // Also empties `operationData`. The quote page reads that field first when it opens, and would
    // otherwise bring back those amounts instead of beginning with a new form. The flow's `form`
    // itself stays, and the quote page takes from it which side was typed last.
    this.flow.clearVariables();
    // Makes the quote page the new root of the navigation stack, so the back gesture has no
    // receipt to return to.
    await this.nav.navigateRoot(moneyExchangeRoutesConst.quote.fullPath);
  }
}

/** The bank expects the number without leading zeros. */
const requestOf = ({ saved, chargeAccount }: SentExchange) =>
  HistoryDetailRequest.createFormObject(parseInt(saved.requestNumber, 10), chargeAccount?.id ?? '');
