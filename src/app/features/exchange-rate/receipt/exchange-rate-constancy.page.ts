import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { ShareImgTransferRequest } from '@bank/share-img-transfer-request';
import { HistoryDetailRequest } from '@bank/transfer/transfer-detail-request';
import { TransferService } from '@bank/transfer/transfer.service';
import { accountName } from '@operations/accounts/account-name';
import { OPERATION_STATUS } from '@operations/history/operation-status.constants';
import { receiptTime } from '@operations/receipt/operation-track.component';
import { Receipt } from '@operations/receipt/receipt';
import { ReceiptFieldComponent } from '@operations/receipt/receipt-field.component';
import { ReceiptComponent, type ReceiptLooks } from '@operations/receipt/receipt.component';
import { TransferDetailService } from '@operations/transfer-detail/transfer-detail.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { exchangeRateRoutesConst } from '@shared/routes/exchange-rate-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { TRANSACTION_TYPES } from '@shared/tables/transfer-types.constants';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { type CompleteExchange, isComplete, orderedAmount, type StoredExchange } from '../exchange';
import { ExchangeData } from '../exchange-data';

const { processed, SentToTheBank, inProcess, pending, rejected } = OPERATION_STATUS;
/** The name of the flow, in both directions. */
const TITLE = 'Cambio de S/ a $';
const SUCCESS = { icon: 'success', title: TITLE } as const;

type SentExchange = CompleteExchange & Pick<StoredExchange, 'saveRequest' | 'saveResponse'>;

/** Receipt of an exchange at the company's rate. */
@Component({
  selector: 'qno-exchange-rate-constancy',
  imports: [ReceiptComponent, ReceiptFieldComponent],
  templateUrl: './exchange-rate-constancy.page.html',
})
export class ExchangeRateConstancyPage {
  private readonly data = inject(ExchangeData);
  private readonly transferService = inject(TransferService);
  private readonly transferDetail = inject(TransferDetailService);
  private readonly loading = inject(LoadingService);
  private readonly money = inject(MoneyPipe);
  private readonly nav = inject(NavController);

  protected readonly receipt = new Receipt<SentExchange>({
    code: mainRoutesConst.operation.exchangeRateConstancy.data.code,
    read: () => this.readExchange(),
    track: (exchange) => this.transferService.trackerDetail(requestOf(exchange)),
    renewsState: true,
    asksReview: true,
    start: exchangeRateRoutesConst.data.fullPath,
  });
  protected readonly looks: ReceiptLooks = {
    [processed]: SUCCESS,
    [SentToTheBank]: SUCCESS,
    [inProcess]: { icon: 'process', title: `${TITLE} en proceso` },
    [pending]: { icon: 'process', title: `${TITLE} por aprobar` },
    [rejected]: { icon: 'warning', title: 'Solicitud de cambio rechazada' },
    untracked: { icon: 'process', title: TITLE },
  };

  protected readonly amounts = computed(() => {
    const exchange = this.receipt.saved();
    if (!exchange) return [];
    const { amount, currency } = orderedAmount(exchange);
    return [this.money.transform(amount, { currency: currency.code })];
  });
  protected readonly sent = computed(() => this.receipt.saved()?.saveResponse.data);
  protected readonly time = computed(() => receiptTime(this.sent()?.operationDateTime));
  protected readonly accounts = computed(() => {
    const exchange = this.receipt.saved();
    return [
      { label: 'Cuenta de cargo:', account: exchange?.chargeAccount },
      { label: 'Cuenta de destino:', account: exchange?.destinyAccount },
    ].map(({ label, account }) => ({ label, name: account && accountName(account), number: account?.identifier }));
  });

  private async readExchange(): Promise<SentExchange | undefined> {
    const exchange = await this.data.readAll();
    const { saveRequest, saveResponse } = exchange;
    return isComplete(exchange) && saveRequest && saveResponse ? { ...exchange, saveRequest, saveResponse } : undefined;
  }

  protected async openOperationDetail(): Promise<void> {
    await this.receipt.openDetail(
      (exchange) => this.transferService.historyDetail(requestOf(exchange)),
      ({ saveRequest, saveResponse, description }, detail, tracker) => {
        const shown = {
          transactionType: TRANSACTION_TYPES.own.code,
          reqNumber: saveResponse.data.requestNumber,
          idProduct: saveRequest.chargeProduct.idProduct,
          description,
          exchangeRateFlow: true,
          hasReservedRate: true,
        };
        return this.transferDetail.open(shown, detail, tracker);
      },
    );
  }

  protected async shareImageConstancy(): Promise<void> {
    await this.receipt.share(({ saveRequest, saveResponse }) => {
      const authorizationID = saveResponse.data.requestNumber;
      const productId = saveRequest.chargeProduct.idProduct;
      return {
        request: this.transferService.shareImageTransfer(
          ShareImgTransferRequest.createFormObject({ authorizationID, productId }),
        ),
        name: authorizationID,
      };
    });
  }

  /** The next exchange begins with the same company. */
  protected async onNewOperation(): Promise<void> {
    await this.loading.show();
    await this.data.clear();
    await this.loading.dismiss();
    await this.nav.navigateForward(exchangeRateRoutesConst.data.fullPath);
  }
}

/** The bank knows its requests by their number, without the zeros before it. */
const requestOf = ({ saveRequest, saveResponse }: SentExchange) =>
  HistoryDetailRequest.createFormObject(
    parseInt(saveResponse.data.requestNumber, 10),
    saveRequest.chargeProduct.idProduct,
  );
