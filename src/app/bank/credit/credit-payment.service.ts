import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import type { CreditPayment } from '@bank/evidence/digital-evidence';
import { DigitalEvidenceApiService } from '@bank/evidence/digital-evidence-api.service';
import type { ReceiptImage } from '@bank/operation';
import {
  CREDIT_DETAIL,
  CREDIT_LIST,
  type CreditDetail,
  type CreditList,
  type CreditReceiptRequest,
  QUOTA_DETAIL,
  type QuotaDetail,
  type QuotaDetailRequest,
  type QuotaEmailRequest,
  type SavedCreditPayment,
} from './credit';
import type { ICreditPaymentCreditDetailRequest, ICreditPaymentInquiryRequest } from './credit-payment-request';
import { ENDPOINT_CONSULT_CREDIT_PAYMENT, ENDPOINT_CREDIT_PAYMENT } from './credit-payment.endpoints';

type ConsultRequest = ICreditPaymentInquiryRequest & { readonly state?: string; readonly includeCanceled?: boolean };

type CreditDetailRequest = ICreditPaymentCreditDetailRequest & { readonly creditNumber: string };

/** Credits of a company. The operations with `Consult` are for looking at all credits, the others for paying. */
@Injectable({ providedIn: 'root' })
export class CreditPaymentService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceApiService);

  /** Whether the bank accepts payments at this time. */
  validateSchedule(): Observable<ApiAnswer<{ ok: boolean }>> {
    return this.bank.post(apiUrl(ENDPOINT_CREDIT_PAYMENT.validateSchedules), null);
  }

  inquiry(request: ICreditPaymentInquiryRequest): Observable<ApiAnswer<CreditList>> {
    return this.bank.read(apiUrl(ENDPOINT_CREDIT_PAYMENT.inquiry), request, CREDIT_LIST);
  }

  inquiryConsult(request: ConsultRequest): Observable<ApiAnswer<CreditList>> {
    return this.bank.read(apiUrl(ENDPOINT_CONSULT_CREDIT_PAYMENT.inquiry), request, CREDIT_LIST);
  }

  creditDetail(request: CreditDetailRequest): Observable<ApiAnswer<CreditDetail>> {
    return this.detail(apiUrl(ENDPOINT_CREDIT_PAYMENT.detail), request);
  }

  creditConsultDetail(request: CreditDetailRequest): Observable<ApiAnswer<CreditDetail>> {
    return this.detail(apiUrl(ENDPOINT_CONSULT_CREDIT_PAYMENT.detail), request);
  }

  quotaDetail(request: QuotaDetailRequest): Observable<ApiAnswer<QuotaDetail>> {
    return this.bank.read(apiUrl(ENDPOINT_CREDIT_PAYMENT.quotaDetail), request, QUOTA_DETAIL);
  }

  quotaConsultDetail(request: QuotaDetailRequest): Observable<ApiAnswer<QuotaDetail>> {
    return this.bank.read(apiUrl(ENDPOINT_CONSULT_CREDIT_PAYMENT.quotaDetail), request, QUOTA_DETAIL);
  }

  /** `creditValid` is false while an earlier payment of the credit is in progress. */
  validatePaymentInProcess(creditNumber: string): Observable<ApiAnswer<{ creditValid: boolean }>> {
    return this.bank.post(apiUrl(ENDPOINT_CREDIT_PAYMENT.validatePaymentInProcess), { creditNumber });
  }

  creditPaymentSaveHmac(payment: CreditPayment): Observable<ApiAnswer<SavedCreditPayment>> {
    return this.evidence.processBpePaymentService(apiUrl(ENDPOINT_CREDIT_PAYMENT.creditPaymentSave), payment);
  }

  shareImageCredit(request: CreditReceiptRequest): Observable<ApiAnswer<ReceiptImage>> {
    return this.bank.post(apiUrl(ENDPOINT_CREDIT_PAYMENT.downloadConstancy), request);
  }

  sendQuotaEmail(request: QuotaEmailRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_CONSULT_CREDIT_PAYMENT.report), request);
  }

  /** The answer may leave out the number, which later requests need. */
  private detail(url: string, request: CreditDetailRequest): Observable<ApiAnswer<CreditDetail>> {
    const { creditNumber } = request;
    return this.bank
      .read<Omit<CreditDetail, 'creditNumber'>>(url, request, CREDIT_DETAIL)
      .pipe(map((answer) => ({ ...answer, data: { ...answer.data, creditNumber } })));
  }

  /** The current terms of a request. */
  detailTyC(request: unknown): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_CREDIT_PAYMENT.detailTyC), request);
  }

  /** `process` is "BPE-CCP" to pay off a credit, or "BPE-ACP" to pay part of it early. */
  acceptTyC(request: { readonly process: string; readonly companyId: string }): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_CREDIT_PAYMENT.acceptTyC), request);
  }
}
