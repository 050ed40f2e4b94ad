/*
 * Shows the receipt of a sent transfer and lets the user open its details, share it or start
 * another one. The Receipt object drives the page: it gets the stored transfer through
 * readTransfer, asks the bank for its tracking, and offers the saved transfer and its state, from
 * which the computed values derive. The route tells whether the transfer came with a reserved
 * rate, which affects the open rate, the hint about arrival and the details. Starting a new
 * transfer clears the shared variables of TransferGeneralService, where the open rate is read.
 */
import { Component, computed, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { HistoryDetailRequest } from '@bank/transfer/transfer-detail-request';
import { ShareImgTransferRequest } from '@bank/share-img-transfer-request';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { TransferService } from '@bank/transfer/transfer.service';
import { OPERATION_STATUS } from '@operations/history/operation-status.constants';
import { receiptTime } from '@operations/receipt/operation-track.component';
import { Receipt } from '@operations/receipt/receipt';
import { ReceiptComponent, type ReceiptLooks } from '@operations/receipt/receipt.component';
import { ReceiptFieldComponent } from '@operations/receipt/receipt-field.component';
import { TransferDetailService } from '@operations/transfer-detail/transfer-detail.service';
import type { TransferRate } from '@operations/transfer-steps/transfer-steps';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { INTERMEDIARY, TRANSACTION_TYPES } from '@shared/tables/transfer-types.constants';
import { IonIcon } from '@ionic/angular/ion-icon';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { FormatAccountPipe } from '@ui/pipes/format-account.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TransferData } from '../transfer-data';
import { TransferGeneralService } from '../transfer-general.service';
import { TransferNavigationService } from '../transfer-navigation.service';

/**
 * Two routes lead here; the path of transferConstancyCam stands for the one without a reserved
 * rate.
 */
const { transferConstancyTin, transferConstancyCam } = mainRoutesConst.operation;
/**
 * These states serve as keys of the looks and in the comparisons with the state of the receipt.
 */
const { processed, SentToTheBank, inProcess, pending, rejected } = OPERATION_STATUS;
const { own, otherQno, otherBanks } = TRANSACTION_TYPES;

/**
 * Shared by two states each, so that their icon and title can't drift apart.
 */
const SUCCESS = { icon: 'success', title: 'Transferencia exitosa' } as const;
const WAITS = { icon: 'process', title: 'Transferencia por aprobar' } as const;

/**
 * What the receipt keeps of the stored steps. The parts are read together, so they belong to the
 * same transfer.
 */
interface SentTransfer {
  readonly transfer: TransferConfirmationData;
  /**
   * Partial because nothing may be stored for it; the page then works with an empty object.
   */
  readonly rate: Partial<TransferRate>;
  /** Whether the accounts have different currencies. */
  readonly isExchange: boolean;
}

/** Receipt of a transfer within the country, with or without a reserved rate. */
@Component({
  selector: 'qno-transfer-constancy',
  imports: [
    CardMessageComponent,
    FormatAccountPipe,
    FreeBadgeComponent,
    IonIcon,
    MoneyPipe,
    ReceiptComponent,
    ReceiptFieldComponent,
  ],
  templateUrl: './transfer-constancy.page.html',
  styleUrl: './transfer-constancy.page.css',
})
export class TransferConstancyPage {
  /**
   * Field initializers run in order, so the injected services must stay above the fields that use
   * them while the page is created.
   */
  private readonly data = inject(TransferData);
  private readonly transferService = inject(TransferService);
  private readonly transferDetail = inject(TransferDetailService);
  private readonly transferGeneral = inject(TransferGeneralService);
  private readonly navigation = inject(TransferNavigationService);
  private readonly money = inject(MoneyPipe);
  /** The pages with and without a reserved rate share this receipt. */
  private readonly hasReservedRate = inject(ActivatedRoute).snapshot.routeConfig?.path !== transferConstancyCam.path;

  /**
   * The callbacks run later than this initializer, so they can use methods of the page and the
   * requestOf constant, which is declared below the class.
   */
  protected readonly receipt = new Receipt<SentTransfer>({
    code: transferConstancyTin.data.code,
    // If no transfer is stored, this gives undefined, and the values computed from the saved
    // transfer have to cope with that.
    read: () => this.readTransfer(),
    start: transferRoutesConst.home.fullPath,
    // requestOf turns the request number into an integer, so "000123" is asked for as 123.
    track: ({ transfer }) => this.transferService.trackerDetail(requestOf(transfer)),
    renewsState: true,
    asksReview: true,
  });
  /**
   * A transfer that is processed and one that was sent to the bank look equally successful. One
   * without tracking looks like a pending one, so the user is not told of a success that nobody
   * has confirmed.
   */
  protected readonly looks: ReceiptLooks = {
    [processed]: SUCCESS,
    [SentToTheBank]: SUCCESS,
    [inProcess]: { icon: 'process', title: 'Transferencia en proceso' },
    [pending]: WAITS,
    [rejected]: { icon: 'warning', title: 'Transferencia rechazada' },
    untracked: WAITS,
  };

  /**
   * Undefined until the receipt has a saved transfer; the computed values below read it through
   * optional chaining or an explicit check.
   */
  protected readonly transfer = computed(() => this.receipt.saved()?.transfer);
  /**
   * An empty list until the transfer is there, so no amount is formatted from missing data.
   */
  protected readonly amounts = computed(() => {
    const transfer = this.transfer();
    return transfer ? [this.money.transform(transfer.amount, { currency: transfer.symbolAmount })] : [];
  });
  /**
   * While the transfer is missing, these comparisons of its type and sendtype see undefined
   * instead of a code.
   */
  protected readonly isOwn = computed(() => this.transfer()?.transactionType === own.code);
  protected readonly isQno = computed(() => this.transfer()?.transactionType === otherQno.code);
  protected readonly isOther = computed(() => this.transfer()?.transactionType === otherBanks.code);
  protected readonly isImmediate = computed(() => this.transfer()?.sendtype === INTERMEDIARY.CCEI.code);
  /**
   * Compares with the state of the receipt, not with the stored transfer, so it follows a renewed
   * state.
   */
  protected readonly isPending = computed(() => this.receipt.state() === pending);
  /** The bank sends 0 or "0.00" for a free transfer. NaN if unknown, which must not look like one. */
  protected readonly fee = computed(() => parseFloat(String(this.transfer()?.commission)));
  /**
   * receiptTime gets undefined while the transfer is missing.
   */
  protected readonly time = computed(() => receiptTime(this.transfer()?.opDateTime));
  /** Immediate transfers have no hint; the others have the usual one. */
  protected readonly hint = computed(() => (this.isImmediate() ? false : undefined));

  /** The rate, if it can still change until the last signature. */
  protected readonly openRate = computed(() => {
    // All four conditions must hold: a reserved rate, own accounts, a pending state and different
    // currencies. A pending transfer from soles to soles therefore shows no open rate.
    const isOpen = this.hasReservedRate && this.isOwn() && this.isPending() && this.receipt.saved()?.isExchange;
    // The value is wrapped in an object so that the template can tell "no open rate" from an open
    // rate whose value is missing.
    return isOpen ? { value: this.transferGeneral.form()?.exchangeRate } : undefined;
  });
  /** Whether to tell how fast the money arrives after the last signature. */
  protected readonly arrivesAfterSigning = computed(() => {
    // True without a sendtype, unless the transfer is between own accounts with a reserved rate. A
    // pending own transfer thus gets the hint on the page without a reserved rate, but not on the
    // other one.
    const isHere = !this.transfer()?.sendtype && !(this.isOwn() && this.hasReservedRate);
    return this.isPending() && (this.isImmediate() || isHere);
  });
  /**
   * An immediate transfer that was sent to the bank has the look of a success, so this flag
   * separates it from one that is processed.
   */
  protected readonly isOnItsWay = computed(() => this.isImmediate() && this.receipt.state() === SentToTheBank);

  /**
   * The first callback asks the bank for the history of the transfer; the second joins that answer
   * and the tracking with the stored data and opens the detail.
   */
  protected async goDetailConstancy(): Promise<void> {
    await this.receipt.openDetail(
      ({ transfer }) => this.transferService.historyDetail(requestOf(transfer)),
      ({ transfer, rate }, detail, tracker) => {
        // A missing request number becomes an empty string, which is also what the detail gets.
        const { reqNumber = '', total } = transfer;
        // The total of the transfer is written after the stored rate and replaces a total that the
        // rate may hold.
        const shown = {
          ...transfer,
          reqNumber,
          transfer_tc: { ...rate, total },
          hasReservedRate: this.hasReservedRate,
        };
        // The result is returned so that openDetail can wait for the detail.
        return this.transferDetail.open(shown, detail, tracker);
      },
    );
  }

  /**
   * The request number has two uses: it identifies the transfer in the request and names the
   * shared image. The product is the one in idProduct of the transfer.
   */
  protected async shareImageConstancy(): Promise<void> {
    await this.receipt.share(({ transfer: { reqNumber: authorizationID = '', idProduct: productId } }) => ({
      request: this.transferService.shareImageTransfer(
        ShareImgTransferRequest.createFormObject({ authorizationID, productId }),
      ),
      name: authorizationID,
    }));
  }

  /**
   * The transfer is taken before the variables are cleared, then its type is handed to the
   * navigation. Without a transfer, undefined is passed instead of an object.
   */
  protected async goNewTransfer(): Promise<void> {
    const transfer = this.transfer();
    this.transferGeneral.clearVariables();
    await this.navigation.newTransfer(transfer && { transferType: transfer.transferType });
  }

  /**
   * Returns undefined if no transfer is stored, whatever the other steps hold.
   */
  private async readTransfer(): Promise<SentTransfer | undefined> {
    const {
      transferData: transfer,
      TRANSFER_TC: rate = {},
      chargeAccount,
      destinyAccount,
    } = await this.data.read('transferData', 'TRANSFER_TC', 'chargeAccount', 'destinyAccount');
    // Without a stored destination account this is false, because there is nothing to compare. A
    // charge account in PEN and a destination in USD give true.
    const isExchange = !!destinyAccount && chargeAccount?.currency.code !== destinyAccount.currency.code;
    return transfer && { transfer, rate, isExchange };
  }
}

/** The bank expects the request number without leading zeros. */
const requestOf = ({ reqNumber, idProduct }: TransferConfirmationData) =>
  HistoryDetailRequest.createFormObject(parseInt(`${reqNumber ?? ''}`, 10), idProduct);
