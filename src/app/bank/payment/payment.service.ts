import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import type { SavePaymentServiceRequest } from '@bank/evidence/digital-evidence';
import { DigitalEvidenceApiService } from '@bank/evidence/digital-evidence-api.service';
import { RECEIPT_IMAGE, type ReceiptImage, type SavedOperation } from '@bank/operation';
import { asSent, needed } from '@bank/outline';
import { withSymbol } from '@bank/with-symbol';
import type {
  DebtRequest,
  FrequentPayment,
  FrequentPaymentRequest,
  Installment,
  PayableCompany,
  PayableService,
} from './payable-service';
import {
  PAYMENT_DETAIL,
  type PaymentDetail,
  type PaymentOperation,
  type SharePaymentHistoryRequest,
} from './payment-detail';
import type { PaymentHistoryBatchRequest, ShareImgRequest } from './payment-request';
import { ENDPOINT_PAYMENT } from './payment.endpoints';

/** Without its own sector, a service belongs to that of its company. */
type ListedService = Omit<PayableService, 'sectorCode'> & Partial<Pick<PayableService, 'sectorCode'>>;

/** Payment of services and bills. */
@Injectable({ providedIn: 'root' })
export class PaymentService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceApiService);

  listCompanies(): Observable<ApiAnswer<{ companyServices: Required<PayableCompany>[] }>> {
    return this.bank.read(apiUrl(ENDPOINT_PAYMENT.companies), null, {
      companyServices: [asSent({ companyServiceCode: needed(), sectorCode: needed(), companyServiceName: needed() })],
    });
  }

  listServicesByCompany(company: PayableCompany): Observable<ApiAnswer<{ services: PayableService[] }>> {
    const url = apiUrl(ENDPOINT_PAYMENT.servicesByCompany);
    const outline = { services: [{ serviceCode: needed() }] } as const;
    return this.bank.read<{ services: ListedService[] }>(url, company, outline).pipe(
      map((answer) => ({
        ...answer,
        data: {
          services: answer.data.services.map((service) => ({
            ...service,
            sectorCode: service.sectorCode || company.sectorCode,
          })),
        },
      })),
    );
  }

  listPayments(request: DebtRequest): Observable<ApiAnswer<{ payments: Installment[] }>> {
    return this.bank
      .read<{ payments: Installment[] }>(apiUrl(ENDPOINT_PAYMENT.payments), request, {
        payments: needed([{ currency: {} }]),
      })
      .pipe(map((answer) => ({ ...answer, data: { ...answer.data, payments: answer.data.payments.map(withSymbol) } })));
  }

  listFrequents(): Observable<ApiAnswer<{ frequentPaymentListResponse: FrequentPayment[] }>> {
    return this.bank.read(apiUrl(ENDPOINT_PAYMENT.frequents), null, {
      frequentPaymentListResponse: [{}],
    });
  }

  deletefrequentPayment(frequentId: string): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_PAYMENT.deleteFrequents, frequentId), null);
  }

  saveFrequent(payment: FrequentPaymentRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_PAYMENT.saveFrequent), payment);
  }

  saveHmac(payment: SavePaymentServiceRequest): Observable<ApiAnswer<SavedOperation>> {
    return this.evidence.processPaymentService(apiUrl(ENDPOINT_PAYMENT.savePayment), payment);
  }

  historyBatch(
    request: PaymentHistoryBatchRequest,
  ): Observable<ApiAnswer<{ historicalPaymentBillResponse: PaymentOperation[] }>> {
    return this.bank.read(apiUrl(ENDPOINT_PAYMENT.historyBatch), request, {
      historicalPaymentBillResponse: needed([{}]),
    });
  }

  historyDetail(request: ShareImgRequest): Observable<ApiAnswer<PaymentDetail>> {
    return this.bank.read(apiUrl(ENDPOINT_PAYMENT.historyDetail), request, PAYMENT_DETAIL);
  }

  sharePayment(report: SharePaymentHistoryRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_PAYMENT.sharePayment), report);
  }

  shareImageTransfer(request: ShareImgRequest): Observable<ApiAnswer<ReceiptImage>> {
    return this.bank.read(apiUrl(ENDPOINT_PAYMENT.shareImg), request, RECEIPT_IMAGE);
  }
}
