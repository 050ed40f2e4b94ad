/*
 * Posts the credit requests of a company to the bank and passes the answers on as typed
 * observables. Looking and paying use separate endpoint tables but mostly the same request types,
 * so the URL is often the only difference between two operations. Answers that the app reads go
 * through `read` with an outline of their shape, and others through `send`. Detail answers then
 * get the requested number merged back in. Nothing is kept between calls, so the caller supplies
 * the company and credit each time.
 */
import { inject, Injectable } from '@angular/core';
import { map, type Observable, type OperatorFunction } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import type { CreditPayment } from '@bank/evidence/digital-evidence';
import { DigitalEvidenceApiService } from '@bank/evidence/digital-evidence-api.service';
import type { ReceiptImage } from '@bank/operation';
import { needed } from '@bank/outline';
import {
  CREDIT_DETAIL,
  CREDIT_LIST,
  type CreditDetail,
  type CreditList,
  type CreditReceiptRequest,
  PAYABLE_CREDIT,
  type PayableCredit,
  QUOTA_DETAIL,
  type QuotaDetail,
  type QuotaDetailRequest,
  type QuotaEmailRequest,
  type SavedCreditPayment,
} from './credit';
import type { ICreditPaymentCreditDetailRequest, ICreditPaymentInquiryRequest } from './credit-payment-request';
import { ENDPOINT_CONSULT_CREDIT_PAYMENT, ENDPOINT_CREDIT_PAYMENT } from './credit-payment.endpoints';

/**
 * Both added members are optional, so the default inquiry request can be passed as it is.
 */
type ConsultRequest = ICreditPaymentInquiryRequest & { readonly state?: string; readonly includeCanceled?: boolean };

/**
 * The default request allows an undefined `creditNumber`. The intersection narrows it to a string,
 * because that number is copied into the answer.
 */
type CreditDetailRequest = ICreditPaymentCreditDetailRequest & { readonly creditNumber: string };

/** The answer gets back what the request has named: the bank may leave it out, and later requests need it. */
const withAsked = <T, Asked>(asked: Asked): OperatorFunction<ApiAnswer<T>, ApiAnswer<T & Asked>> =>
  map((answer) => ({ ...answer, data: { ...answer.data, ...asked } }));

/** Credits of a company. The operations with `Consult` are for looking at all credits, the others for paying. */
@Injectable({ providedIn: 'root' })
export class CreditPaymentService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceApiService);

  /** Whether the bank accepts payments at this time. */
  validateSchedule(): Observable<ApiAnswer<{ readonly ok?: boolean }>> {
    // `ok` is optional and the outline is empty, so callers have to handle an answer without it.
    return this.bank.read<{ ok?: boolean }>(apiUrl(ENDPOINT_CREDIT_PAYMENT.validateSchedules), null, {});
  }

  inquiry(request: ICreditPaymentInquiryRequest): Observable<ApiAnswer<CreditList>> {
    return this.bank.read(apiUrl(ENDPOINT_CREDIT_PAYMENT.inquiry), request, CREDIT_LIST);
  }

  inquiryConsult(request: ConsultRequest): Observable<ApiAnswer<CreditList>> {
    return this.bank.read(apiUrl(ENDPOINT_CONSULT_CREDIT_PAYMENT.inquiry), request, CREDIT_LIST);
  }

  /**
   * The number from the request is spread last and wins over one in the answer: asking for "123"
   * gives `data.creditNumber` "123" whatever came back. `Omit` keeps the outline from having to
   * describe a member that is filled in here.
   */
  creditDetail(request: CreditDetailRequest): Observable<ApiAnswer<PayableCredit>> {
    const { creditNumber } = request;
    return this.bank
      .read<Omit<PayableCredit, 'creditNumber'>>(apiUrl(ENDPOINT_CREDIT_PAYMENT.detail), request, PAYABLE_CREDIT)
      .pipe(withAsked({ creditNumber }));
  }

  /**
   * Works like `creditDetail`, but `CREDIT_DETAIL` doesn't list the quotas, so `details` may be
   * undefined here while a payable credit has to have it.
   */
  creditConsultDetail(request: CreditDetailRequest): Observable<ApiAnswer<CreditDetail>> {
    const { creditNumber } = request;
    return this.bank
      .read<Omit<CreditDetail, 'creditNumber'>>(apiUrl(ENDPOINT_CONSULT_CREDIT_PAYMENT.detail), request, CREDIT_DETAIL)
      .pipe(withAsked({ creditNumber }));
  }

  quotaDetail(request: QuotaDetailRequest): Observable<ApiAnswer<QuotaDetail>> {
    return this.quota(apiUrl(ENDPOINT_CREDIT_PAYMENT.quotaDetail), request);
  }

  quotaConsultDetail(request: QuotaDetailRequest): Observable<ApiAnswer<QuotaDetail>> {
    return this.quota(apiUrl(ENDPOINT_CONSULT_CREDIT_PAYMENT.quotaDetail), request);
  }

  /** `creditValid` is false while an earlier payment of the credit is in progress. */
  validatePaymentInProcess(creditNumber: string): Observable<ApiAnswer<{ readonly creditValid?: boolean }>> {
    const url = apiUrl(ENDPOINT_CREDIT_PAYMENT.validatePaymentInProcess);
    return this.bank.read<{ creditValid?: boolean }>(url, { creditNumber }, {});
  }

  /**
   * The payment goes to the evidence service together with its URL, not to `bank` like the other
   * operations.
   */
  creditPaymentSaveHmac(payment: CreditPayment): Observable<ApiAnswer<SavedCreditPayment>> {
    return this.evidence.processBpePaymentService(apiUrl(ENDPOINT_CREDIT_PAYMENT.creditPaymentSave), payment);
  }

  /**
   * The image is the whole point of this answer, so the outline marks `imgBase64` as needed.
   */
  shareImageCredit(request: CreditReceiptRequest): Observable<ApiAnswer<ReceiptImage>> {
    return this.bank.read(apiUrl(ENDPOINT_CREDIT_PAYMENT.downloadConstancy), request, { imgBase64: needed() });
  }

  sendQuotaEmail(request: QuotaEmailRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_CONSULT_CREDIT_PAYMENT.report), request);
  }

  /** The current terms of a request. */
  detailTyC(request: unknown): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_CREDIT_PAYMENT.detailTyC), request);
  }

  /** `process` is "BPE-CCP" to pay off a credit, or "BPE-ACP" to pay part of it early. */
  acceptTyC(request: { readonly process: string; readonly companyId: string | null }): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_CREDIT_PAYMENT.acceptTyC), request);
  }

  /**
   * Shared by both quota operations, which differ only in the URL. Only `quotaNumber` is copied
   * into the answer; a caller that needs the credit's number later has to keep it from its own
   * request.
   */
  private quota(url: string, request: QuotaDetailRequest): Observable<ApiAnswer<QuotaDetail>> {
    const { quotaNumber } = request;
    return this.bank
      .read<Omit<QuotaDetail, 'quotaNumber'>>(url, request, QUOTA_DETAIL)
      .pipe(withAsked({ quotaNumber }));
  }
}
