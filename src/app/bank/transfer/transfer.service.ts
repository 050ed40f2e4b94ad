/*
 * Turns typed requests into calls to the bank and shapes the answers for the screens. Reads name
 * the members they need in an outline, and some answers must also pass a condition in `onlyWhen`.
 * Yes-or-no questions, lists of frequent transfers and trackers each share a private helper, which
 * settles how gaps or failures are treated. Saves take another path, through
 * `DigitalEvidenceApiService`. The service keeps no data between calls, so an order such as
 * checking before saving is up to the caller.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, map, type Observable, of } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService, onlyWhen } from '@bank/bank-http.service';
import type { AbroadTransfer, OwnTransfer, ThirdTransfer } from '@bank/evidence/digital-evidence';
import { DigitalEvidenceApiService } from '@bank/evidence/digital-evidence-api.service';
import {
  type ComparisonRequest,
  isUsableComparison,
  isUsableQuote,
  OWN_QUOTE,
  type OwnQuote,
  type QuoteRequest,
  type RateComparison,
  type ReservedQuote,
} from '@bank/exchange/exchange-quote';
import {
  NO_TRACKER,
  OPERATION,
  type OperationTracker,
  RECEIPT_IMAGE,
  type ReceiptImage,
  type SavedOperation,
} from '@bank/operation';
import { needed } from '@bank/outline';
import type { ShareImgTransferRequest } from '@bank/share-img-transfer-request';
import { INTERMEDIARY, type SendType } from '@shared/tables/transfer-types.constants';
import type { Country, FrequentTransfer } from './frequent-transfer';
import {
  type AccountBeneficiary,
  type CommissionRequest,
  type DestinationBank,
  OTHER_BANK_COMMISSION,
  type OtherBankBeneficiary,
  type OtherBankBeneficiaryRequest,
  type OtherBankCommission,
} from './other-bank';
import type { SaveTransferTinObRequest } from './save-transfer-request';
import {
  type AbroadCurrency,
  type AbroadOperation,
  type FrequentAbroadDetail,
  type SavedAbroadTransfer,
  type ShareTransferAbroadHistoryRequest,
  TRANSFER_ABROAD_DETAIL,
  type TransferAbroadDetail,
  type TransferReason,
} from './transfer-abroad-detail';
import type {
  BcrDuplicateRequest,
  CceDuplicateRequest,
  CombinationsRequest,
  OwnDuplicateRequest,
  SignatureCombination,
  SingleSignatureRequest,
  ThirdDuplicateRequest,
} from './transfer-checks';
import {
  type ShareTransferHistoryRequest,
  TRANSFER_DETAIL,
  type TransferDetail,
  type TransferHistory,
} from './transfer-detail';
import type {
  HistoryAbroadDetailRequest,
  HistoryDetailRequest,
  ShareImgTransferAbroadRequest,
  TrackerTransferAbroadRequest,
} from './transfer-detail-request';
import type { TransferAbroadHistoryRequest, TransferHistoryRequest } from './transfer-history-request';
import { ENDPOINT_TRANSFER } from './transfer.endpoints';

/** All kinds of transfer: checks, saves, histories, receipts and frequent transfers. */
@Injectable({ providedIn: 'root' })
export class TransferService {
  private readonly bank = inject(BankHttpService);
  /**
   * Used for the four saves only. All other requests go through `bank`.
   */
  private readonly evidence = inject(DigitalEvidenceApiService);

  frequentThirdTransfers(): Observable<ApiAnswer<FrequentTransfer[]>> {
    return this.frequents(ENDPOINT_TRANSFER.third.frequents);
  }

  deletefrequentThirdTransfers(idFrequent: string): Observable<ApiAnswer<unknown>> {
    // The id travels in the address that `apiUrl` builds, so the body is null. The other two
    // deletions work the same way.
    return this.bank.send(apiUrl(ENDPOINT_TRANSFER.third.deleteFrequents, idFrequent), null);
  }

  frequentOwnTransfers(): Observable<ApiAnswer<FrequentTransfer[]>> {
    return this.frequents(ENDPOINT_TRANSFER.own.frequents);
  }

  deletefrequentOwnTransfers(idFrequent: string): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_TRANSFER.own.deleteFrequents, idFrequent), null);
  }

  frequentTransferAbroad(): Observable<ApiAnswer<FrequentTransfer[]>> {
    return this.frequents(ENDPOINT_TRANSFER.abroad.frequent);
  }

  deletefrequentTransferAbroad(idFrequent: string): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_TRANSFER.abroad.deleteFrequent, idFrequent), null);
  }

  frequentDetailTransferAbroad(idFrequent: string): Observable<ApiAnswer<FrequentAbroadDetail>> {
    // The outline names the nested objects that readers of the detail go through, but marks no
    // single member as needed.
    return this.bank.read(apiUrl(ENDPOINT_TRANSFER.abroad.detailFrequent, idFrequent), null, {
      details: { chargeCompany: {}, beneficiary: {} },
      destination: { bank: {} },
    });
  }

  history(request: TransferHistoryRequest): Observable<ApiAnswer<TransferHistory>> {
    // The list itself is marked as needed, and `OPERATION` describes each of its entries.
    return this.bank.read(apiUrl(ENDPOINT_TRANSFER.history), request, {
      historicalTransferResponse: needed([OPERATION]),
    });
  }

  shareHistory(report: ShareTransferHistoryRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_TRANSFER.shareHistory), report);
  }

  historyDetail(request: HistoryDetailRequest): Observable<ApiAnswer<TransferDetail>> {
    return this.bank.read(apiUrl(ENDPOINT_TRANSFER.historyDetail), request, TRANSFER_DETAIL);
  }

  /** Never fails. When the tracker can't be loaded, `trackingId` is empty. The same holds for transfers abroad. */
  trackerDetail(request: HistoryDetailRequest): Observable<ApiAnswer<OperationTracker>> {
    return this.tracker(ENDPOINT_TRANSFER.trackerDetail, request);
  }

  historyAbroad(request: TransferAbroadHistoryRequest): Observable<ApiAnswer<AbroadOperation[]>> {
    // The answer's data is the list itself here, while the domestic history wraps it in
    // `historicalTransferResponse`.
    return this.bank.list(apiUrl(ENDPOINT_TRANSFER.abroad.history), request, OPERATION);
  }

  shareAbroadHistory(report: ShareTransferAbroadHistoryRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_TRANSFER.abroad.share), report);
  }

  historyAbroadDetail(request: HistoryAbroadDetailRequest): Observable<ApiAnswer<TransferAbroadDetail>> {
    return this.bank.read(apiUrl(ENDPOINT_TRANSFER.abroad.detail), request, TRANSFER_ABROAD_DETAIL);
  }

  /** The same for the receipt. */
  historyTransferAbroadDetail(request: TrackerTransferAbroadRequest): Observable<ApiAnswer<TransferAbroadDetail>> {
    // Both request types have the same two members, so one can stand in for the other. A change to
    // `historyAbroadDetail` therefore also affects the receipt.
    return this.historyAbroadDetail(request);
  }

  trackerAbroadDetail(request: HistoryAbroadDetailRequest): Observable<ApiAnswer<OperationTracker>> {
    return this.tracker(ENDPOINT_TRANSFER.abroad.tracker, request);
  }

  trackerTransferAbroad(request: TrackerTransferAbroadRequest): Observable<ApiAnswer<OperationTracker>> {
    // Goes through `trackerAbroadDetail` and so also gets the empty tracker on failure.
    return this.trackerAbroadDetail(request);
  }

  duplicateThirdQno(transfer: ThirdDuplicateRequest): Observable<ApiAnswer<{ duplicate: boolean }>> {
    // An answer without a clear `duplicate` counts as false. A failed request is not turned into
    // false: `check` catches no errors, so the caller has to handle them. This holds for all four
    // duplicate checks.
    return this.check(ENDPOINT_TRANSFER.third.duplicateThirdQno, transfer, 'duplicate');
  }

  duplicateOwn(transfer: OwnDuplicateRequest): Observable<ApiAnswer<{ duplicate: boolean }>> {
    // The path for own transfers is listed under `third`, together with the other duplicate
    // checks.
    return this.check(ENDPOINT_TRANSFER.third.duplicateOwn, transfer, 'duplicate');
  }

  duplicateQNoBcr(transfer: BcrDuplicateRequest): Observable<ApiAnswer<{ duplicate: boolean }>> {
    return this.check(ENDPOINT_TRANSFER.third.duplicateBcr, transfer, 'duplicate');
  }

  duplicateQNOCce(transfer: CceDuplicateRequest): Observable<ApiAnswer<{ duplicate: boolean }>> {
    return this.check(ENDPOINT_TRANSFER.third.duplicateCce, transfer, 'duplicate');
  }

  /** Most flows only need to know that the bank agrees, whatever its answer contains. */
  combinations(request: CombinationsRequest): Observable<ApiAnswer<readonly SignatureCombination[] | null>> {
    // `send` is used without an outline, so `data` may be null. A caller that needs the
    // combinations has to check for that.
    return this.bank.send(apiUrl(ENDPOINT_TRANSFER.combinations), request);
  }

  /** Whether the user can exchange money without another signature. */
  singleSignature(request: SingleSignatureRequest): Observable<ApiAnswer<{ ok: boolean }>> {
    // False covers both a clear no and an answer without `ok`, so the caller can't tell them
    // apart.
    return this.check(ENDPOINT_TRANSFER.singleSignature, request, 'ok');
  }

  /** Whether the user can transfer between own accounts without another signature. */
  checkSingleSignatureThird(request: SingleSignatureRequest): Observable<ApiAnswer<{ ok: boolean }>> {
    return this.check(ENDPOINT_TRANSFER.own.checkSingleSignatureThird, request, 'ok');
  }

  getNewComission(request: CommissionRequest): Observable<ApiAnswer<OtherBankCommission>> {
    return this.bank.read(apiUrl(ENDPOINT_TRANSFER.newComission), request, OTHER_BANK_COMMISSION);
  }

  /** The holder of an account at this bank. What the answer lacks comes from `known`, the record of a frequent transfer. */
  getBeneficiary(
    accountNumber: string,
    known: FrequentTransfer['destinationAccountThird'] = {},
  ): Observable<ApiAnswer<AccountBeneficiary>> {
    const { accountBeneficiary } = ENDPOINT_TRANSFER.third;
    // The outline is empty and the type partial on purpose: an incomplete answer has to get as far
    // as `map`, where `known` can complete it.
    return this.bank.read<Partial<AccountBeneficiary>>(apiUrl(accountBeneficiary), { accountNumber }, {}).pipe(
      map(({ data, ...answer }) => {
        // `||` also replaces an empty string, which `??` would keep. With '' from the bank and
        // 'USD' in `known`, the result is 'USD'. If both lack the code, it becomes '' and the
        // condition below isn't met.
        const currencyCode = data.currencyCode || known.currencyCode || '';
        const subProductCode = data.subProductCode || known.productCode || '';
        // These three may stay undefined. The condition below looks only at the currency and the
        // product code.
        const holder = {
          beneficiaryName: data.beneficiaryName || known.beneficiaryName,
          documentType: data.documentType || known.documentType,
          documentNumber: data.documentNumber || known.documentNumber,
        };
        // `data` has to be spread first. After the merged members, its empty values would
        // overwrite them. The condition comes after this step for a similar reason: it must judge
        // the completed record, not the bank's bare answer.
        return { ...answer, data: { ...data, ...holder, currencyCode, subProductCode } };
      }),
      onlyWhen<AccountBeneficiary>(({ currencyCode, subProductCode }) => !!currencyCode && !!subProductCode),
    );
  }

  /** The holder of an account at another bank. Only an immediate transfer is sent with the holder of this answer. */
  beneficiary(request: OtherBankBeneficiaryRequest): Observable<ApiAnswer<OtherBankBeneficiary>> {
    // With `operationType` 'B' any answer meets the condition, even one without a holder.
    // Otherwise a name or a document number is enough: an empty name with a number passes, but
    // both empty don't.
    return this.bank
      .read<OtherBankBeneficiary>(apiUrl(ENDPOINT_TRANSFER.third.beneficiary), request, {})
      .pipe(
        onlyWhen(
          ({ beneficiaryName, beneficiaryDocumentNumber }) =>
            request.operationType === 'B' || Boolean(beneficiaryName || beneficiaryDocumentNumber),
        ),
      );
  }

  getBank(cci: string): Observable<ApiAnswer<DestinationBank>> {
    // The outline marks nothing as needed, so the members of the bank's record may be missing.
    return this.bank.read(apiUrl(ENDPOINT_TRANSFER.third.bank), { cci }, {});
  }

  saveOwnTransferHmac(transfer: OwnTransfer): Observable<ApiAnswer<SavedOperation>> {
    // Each save has its own method in the evidence service, which gets the full address and the
    // transfer. The pair must match: this path belongs with `processOwn`.
    return this.evidence.processOwn(apiUrl(ENDPOINT_TRANSFER.own.qno), transfer);
  }

  saveTransferHmac(transfer: ThirdTransfer): Observable<ApiAnswer<SavedOperation>> {
    return this.evidence.processThird(apiUrl(ENDPOINT_TRANSFER.third.save), transfer);
  }

  saveTransferTinOBHmac(
    transfer: SaveTransferTinObRequest,
    sendType: SendType | '' | undefined,
  ): Observable<ApiAnswer<SavedOperation>> {
    const { bcr, cceNew } = ENDPOINT_TRANSFER.otherBanks;
    // Only the code of `BCR` selects the first way. Every other value, including '' and undefined,
    // goes to `cceNew`, so a caller has to pass the chosen way for a BCR transfer.
    return sendType === INTERMEDIARY.BCR.code
      ? this.evidence.processBcr(apiUrl(bcr), transfer)
      : this.evidence.processCCE(apiUrl(cceNew), transfer);
  }

  saveTransferAbroadHmac(transfer: AbroadTransfer): Observable<ApiAnswer<SavedAbroadTransfer>> {
    return this.evidence.processAbroad(apiUrl(ENDPOINT_TRANSFER.abroad.save), transfer);
  }

  shareImageTransfer(request: ShareImgTransferRequest): Observable<ApiAnswer<ReceiptImage>> {
    return this.bank.read(apiUrl(ENDPOINT_TRANSFER.third.shareImg), request, RECEIPT_IMAGE);
  }

  shareImageTransferAbroad(request: ShareImgTransferAbroadRequest): Observable<ApiAnswer<ReceiptImage>> {
    return this.bank.read(apiUrl(ENDPOINT_TRANSFER.abroad.shareImg), request, RECEIPT_IMAGE);
  }

  getReasons(): Observable<ApiAnswer<TransferReason[]>> {
    // Each reason needs a `code`. The same rule holds for the currencies and countries below.
    return this.bank.list(apiUrl(ENDPOINT_TRANSFER.abroad.reasons), {}, { code: needed() });
  }

  getCurrency(): Observable<ApiAnswer<AbroadCurrency[]>> {
    return this.bank.list(apiUrl(ENDPOINT_TRANSFER.abroad.currencies), {}, { code: needed() });
  }

  getCountries(): Observable<ApiAnswer<Country[]>> {
    return this.bank.list(apiUrl(ENDPOINT_TRANSFER.abroad.countries), {}, { code: needed() });
  }

  /** Rate of an exchange between own accounts. */
  exchangeRate(request: QuoteRequest): Observable<ApiAnswer<OwnQuote>> {
    // The outline checks which members are there, and `isUsableQuote` then judges the quote as a
    // whole.
    return this.bank
      .read<OwnQuote>(apiUrl(ENDPOINT_TRANSFER.own.cvdExchangeRate), request, OWN_QUOTE)
      .pipe(onlyWhen(isUsableQuote));
  }

  reserve(request: QuoteRequest): Observable<ApiAnswer<ReservedQuote>> {
    // A reservation is a quote plus its id. The id is marked as needed because the transfer refers
    // to the reserved rate by `reserveId`, while `isUsableQuote` is the same test as for a plain
    // quote.
    return this.bank
      .read<ReservedQuote>(apiUrl(ENDPOINT_TRANSFER.own.cvdReserve), request, { ...OWN_QUOTE, reserveId: needed() })
      .pipe(onlyWhen<ReservedQuote>(isUsableQuote));
  }

  compare(request: ComparisonRequest): Observable<ApiAnswer<RateComparison>> {
    // `result` must be present before `isUsableComparison` judges the answer.
    return this.bank
      .read<RateComparison>(apiUrl(ENDPOINT_TRANSFER.own.cvdCompare), request, { result: needed() })
      .pipe(onlyWhen(isUsableComparison));
  }

  /** Asks a question with yes or no. An answer that leaves it open means no. */
  private check<Flag extends string>(path: string, request: object, flag: Flag) {
    // Only the boolean true counts as yes: "true", 1, null and a missing member all give false.
    // `?.` covers an answer without data. The rest of the answer is kept, but `data` is replaced
    // by an object with just the flag. The cast is needed because TypeScript doesn't keep the
    // literal type of a computed key.
    return this.bank
      .send<Record<string, unknown>>(apiUrl(path), request)
      .pipe(map((answer) => ({ ...answer, data: { [flag]: answer.data?.[flag] === true } as Record<Flag, boolean> })));
  }

  private frequents(path: string): Observable<ApiAnswer<FrequentTransfer[]>> {
    // The outline stands for a list whose entries have no needed members, so code that shows a
    // frequent transfer must cope with gaps.
    return this.bank.read(apiUrl(path), null, [{}]);
  }

  private tracker(path: string, request: object): Observable<ApiAnswer<OperationTracker>> {
    // `catchError` comes last, so it also covers errors raised while the answer is read. The
    // subscriber then gets `NO_TRACKER` as a normal value, followed by completion. That object is
    // shared by all failed calls, so callers mustn't change it.
    return this.bank.read<OperationTracker>(apiUrl(path), request, {}).pipe(catchError(() => of(NO_TRACKER)));
  }
}
