/*
 * Decides whether a transfer to another bank may leave the page with the ways of sending. It first
 * has the shared checks run the requests for duplicates and signers, then, except for BCR, asks
 * the other bank who holds the destination account and stores the answer. For an immediate
 * transfer to someone else, that holder is compared with the data entered by the user. A refusal
 * can also open an earlier page, so after false the caller must not navigate itself.
 */
import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { tap } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { onlyWhen } from '@bank/bank-http.service';
import type { OtherBankBeneficiary } from '@bank/transfer/other-bank';
import { holderNamed } from '@bank/transfer/transfer-confirmation-data';
import { TransferService } from '@bank/transfer/transfer.service';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { CompanyData } from '@session/company-data';
import { amountText } from '@shared/helpers/amount-text';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { type SendType, TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { AlertType, type MessageEntry } from '@shared/texts/alert.types';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_TRANSFER } from '@shared/texts/message-transfer.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { TransferChecksService } from '../amount/transfer-checks.service';
import { stepsToConfirm } from '../confirmation/confirmation-data';
import { RefusalService } from '@session/errors/refusal.service';
import { TransferData } from '../transfer-data';

/** Values of the earlier steps of a transfer to another bank. */
export type OtherBankSteps = Partial<TransferSteps> &
  Pick<TransferSteps, 'transferAmount' | 'commission' | 'chargeAccount' | 'destinationForm'>;

const { path, destination, amountTin } = transferRoutesConst;
/**
 * The destination page is shared by all transfers to third parties and lies under "third", while
 * the amount page has the segment of its own type, "other".
 */
const DESTINATION = `${path}/third${destination.fullPath}`;
const AMOUNT = `${path}/other${amountTin.fullPath}`;

/** Errors that the user can solve only with another destination account. */
const WRONG_ACCOUNT: readonly (string | undefined)[] = [
  CODE_ERROR.destinationAccountClosed,
  CODE_ERROR.targetAccountBlocked,
  CODE_ERROR.destinationAccountNotExist,
  CODE_ERROR.invalidAccountType,
];

/** Checks a transfer to another bank with both banks, and asks the user to confirm doubtful data. */
@Injectable({ providedIn: 'root' })
export class OtherBankChecksService {
  private readonly alertService = inject(AlertService);
  private readonly checks = inject(TransferChecksService);
  private readonly company = inject(CompanyData);
  private readonly collector = inject(CollectorPluginService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly refusals = inject(RefusalService);
  private readonly data = inject(TransferData);
  private readonly transferService = inject(TransferService);

  /** False if the transfer can't continue. Opens the page with the data to correct, if any. */
  async mayGoOn(visit: Visit, steps: OtherBankSteps, sendType: SendType): Promise<boolean> {
    // Without stored companies the list is empty, and the holder is built from the steps alone.
    const { companies = [] } = await this.company.read('companies');
    const holder = holderNamed(stepsToConfirm(steps, companies));
    if (!(await this.checks.mayGoOn(visit, this.duplicate(steps, sendType, holder), this.signers(steps)))) return false;
    // Sent once the shared checks have passed, but before the other bank answers, so a transfer
    // that this bank then refuses has sent it too.
    this.collector.sendContext(sendType === 'BCR' ? 'ZOVA_TRANSFER_BCR' : 'ZOVA_TRANSFER_CCE');
    if (sendType === 'BCR') return true;
    const found = await this.askOtherBank(visit, steps, sendType);
    if (!found) return false;
    // Stored before the comparison, so it is there whatever the user answers below. A BCR transfer
    // never gets here and stores no beneficiary.
    await this.data.keep({ transferBeneficiary: found });
    // A deferred transfer, or one to an account of the company itself, goes on without comparing
    // the holder.
    const isChecked = sendType === 'CCEI' && !steps.destinationForm.companyIsOwner;
    // Type and number must both match; a different name alone raises no question.
    const isSame =
      found.beneficiaryDocumentTypeWord === holder.beneficiaryDocumentType &&
      found.beneficiaryDocumentNumber === holder.beneficiaryDocumentNumber;
    return !isChecked || isSame || this.wantsOtherHolder();
  }

  /** What the charge account pays, in its own currency. */
  private charged({ transferAmount, chargeAccount, TRANSFER_TC: rate }: OtherBankSteps) {
    // With an exchange rate, its total is already converted. For 100 dollars from an account in
    // soles and a total of 375.5, the result is 375.5 with the code of the charge account; without
    // a rate, the amount and currency stay as entered.
    const { amount, currency } = transferAmount;
    return rate ? { amount: amountText(rate.total), currency: chargeAccount.currency.code } : { amount, currency };
  }

  private signers(steps: OtherBankSteps) {
    // An empty or missing list of combinations becomes an error of the same shape as a failed
    // request, so whoever subscribes handles both in one way.
    return this.transferService
      .combinations({
        amounts: [this.charged(steps)],
        idChargeProduct: steps.chargeAccount.id,
        ticketExchangeRate: '',
        transactionType: TRANSFER_TYPES.third.transferHistory,
      })
      .pipe(
        onlyWhen(Array.isArray),
        tap(({ data }) => {
          // Nobody in the company may sign this amount.
          if (!data?.length) throw { error: { errorCode: CODE_ERROR.errorExceedsTransactionalLimits } } as ApiFailure;
        }),
      );
  }

  /**
   * BCR has its own request, which also needs the holder. A missing or empty number or name is
   * sent as "0".
   */
  private duplicate(steps: OtherBankSteps, sendType: SendType, holder: ReturnType<typeof holderNamed>) {
    const transfer = {
      chargeProduct: { idProduct: steps.chargeAccount.id },
      destination: { cci: steps.destinationForm.cciNumber ?? '' },
      transaction: this.charged(steps),
    };
    if (sendType !== 'BCR') return this.transferService.duplicateQNOCce(transfer);
    return this.transferService.duplicateQNoBcr({
      ...transfer,
      transaction: { ...transfer.transaction, deferredDate: null, executionType: 'AUTOMATIC' },
      details: {
        beneficiaryDocumentNumber: holder.beneficiaryDocumentNumber || '0',
        beneficiaryDocumentType: holder.beneficiaryDocumentType,
        beneficiaryName: holder.beneficiaryName || '0',
      },
    });
  }

  private async askOtherBank(
    visit: Visit,
    { transferAmount, chargeAccount, destinationForm }: OtherBankSteps,
    sendType: SendType,
  ): Promise<OtherBankBeneficiary | undefined> {
    // Unlike the checks before, this sends the amount and currency that the user entered, not what
    // the charge account pays. BCR has returned earlier, so "B" here means CCE.
    const request = {
      productChargeId: chargeAccount.id,
      amount: transferAmount.amount,
      currencyCode: transferAmount.currency,
      cci: destinationForm.cciNumber ?? '',
      operationType: sendType === 'CCEI' ? ('O' as const) : ('B' as const),
    };
    try {
      return (await visit.ask(this.transferService.beneficiary(request)))?.data;
    } catch (failure) {
      // Awaited, so the dialog and any change of page are done before the caller learns that there
      // is no beneficiary.
      await this.refuse(failure as ApiFailure);
      return undefined;
    }
  }

  /**
   * This first error is only shown, and the user stays on the page. For the others, the page
   * changes only if `tell` gives a true result: a wrong currency leads back to the amount, a wrong
   * account to the destination.
   */
  private async refuse(failure: ApiFailure): Promise<void> {
    const errorCode = failure.error?.errorCode;
    if (errorCode === CODE_ERROR.beneficiaryErrorBCP) {
      await this.alertService.dialogShow({ ...MESSAGE_TRANSFER.beneficiaryErrorBCP, type: AlertType.warning });
      return;
    }
    if (!(await this.refusals.tell(failure))) return;
    if (errorCode === CODE_ERROR.currencyTypeNotMatch) await this.nav.navigateBack(AMOUNT);
    if (!WRONG_ACCOUNT.includes(errorCode)) return;
    // Deleted before the page opens, so that it doesn't start with the refused account. The amount
    // goes too, since it is entered after the destination.
    await this.data.forget('amountForm', 'destinationForm', 'bank');
    await this.nav.navigateBack(DESTINATION);
  }

  /**
   * Only the primary button continues; closing the dialog in another way counts as a no. Then the
   * destination opens with its stored form, which the user can correct.
   */
  private async wantsOtherHolder(): Promise<boolean> {
    const question: MessageEntry = { ...MESSAGE_TRANSFER.incorrectRecipientData, type: AlertType.warning };
    const { role } = await this.alertService.dialogShow(question);
    if (role === 'primary') {
      // The caller still has to store the step, and dismisses the loading indicator itself
      // afterwards.
      await this.loading.show();
      return true;
    }
    await this.nav.navigateBack(DESTINATION);
    return false;
  }
}
