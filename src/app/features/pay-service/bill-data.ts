import { Injectable } from '@angular/core';
import type { SavePaymentServiceRequest } from '@bank/evidence/digital-evidence';
import type { OperationTracker, SavedOperation } from '@bank/operation';
import type {
  FrequentPaymentRequest,
  Installment,
  PayableCompany,
  PayableFrequent,
  PayableService,
} from '@bank/payment/payable-service';
import type { Account } from '@bank/product/product';
import { PAYMENT_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import type { Debt, PaymentLine } from './debt';

/** Whose bills are paid. */
export interface Customer {
  readonly company: PayableCompany;
  readonly service: Pick<PayableService, 'serviceCode' | 'sectorCode' | 'serviceName'>;
  readonly debtorCode: string;
  /** The frequent payment that the user has started from. */
  readonly frequent?: PayableFrequent;
}

/** A payment that is ready to be sent. */
export interface BillPayment extends Customer {
  readonly account: Account;
  /** The debts of the customer code, with the user's choice. */
  readonly payments: readonly Debt[];
  readonly paymentsToPay: readonly PaymentLine[];
  readonly description: string;
  readonly isPaymentWithoutData: boolean;
}

interface Bill extends Omit<BillPayment, 'payments'> {
  /** The debts of the customer code. The page with the debts adds the user's choice. */
  readonly payments: readonly Installment[];
  /** The same list. It is there only after the user has seen the debts. */
  readonly paymentsTemp: readonly Installment[];
  /** All chosen debts, soles and dollars added up. */
  readonly totalToPay: number;
  /** The sent request, without the password and the code. */
  readonly constancyData: SavePaymentServiceRequest;
  /** The bank's answer. A payment that has one must not be sent again. */
  readonly sent: SavedOperation;
  /** Whether the last try has failed. */
  readonly errorConstancy: boolean;
  /** State of the payment whose details are shown. Missing when the bank doesn't know it. */
  readonly trackerDetailData: OperationTracker;
  /** How the payment has begun, for analytics. */
  readonly origin: string;
  readonly frequents: readonly Partial<FrequentPaymentRequest>[];
  /** Saving the payment under a name has failed. */
  readonly hasLostName: boolean;
}

const PAYMENT = [
  'account',
  'company',
  'service',
  'debtorCode',
  'payments',
  'paymentsToPay',
  'description',
  'isPaymentWithoutData',
  'frequent',
] as const;

/** Data of a customer code. It must be deleted before the next code, or the user could pay another customer's bills. */
const OF_CODE = [
  'paymentsTemp',
  'paymentsToPay',
  'totalToPay',
  'description',
  'isPaymentWithoutData',
  'frequent',
  'constancyData',
  'sent',
  'errorConstancy',
] as const;
const OF_CUSTOMER = [...OF_CODE, 'company', 'service', 'debtorCode', 'payments'] as const;

/** What the pages of a bill payment share. Wait for each deletion before the next page opens. */
@Injectable({ providedIn: 'root' })
export class BillData extends FlowData<Bill> {
  protected readonly keys = {
    ...PAYMENT_DATA,
    frequent: PAYMENT_DATA.paymentFrequentData,
    sent: PAYMENT_DATA.saveResponse,
    origin: PAYMENT_DATA.isFrequents,
    hasLostName: PAYMENT_DATA.frequentsError,
  };

  /** `undefined` when there is no payment. */
  async payment(): Promise<BillPayment | undefined> {
    const { account, company, service, debtorCode, paymentsToPay, ...rest } = await this.read(...PAYMENT);
    if (!account || !company || !service || !debtorCode || !paymentsToPay?.length) return undefined;
    return {
      ...rest,
      account,
      company,
      service,
      debtorCode,
      paymentsToPay,
      payments: (rest.payments ?? []) as readonly Debt[],
      description: rest.description ?? '',
      isPaymentWithoutData: rest.isPaymentWithoutData ?? false,
    };
  }

  /** Call it before storing the bills of another customer code. */
  forgetDebts(): Promise<void> {
    return this.forget(...OF_CODE);
  }

  /** Call it when a payment starts. The account that pays stays, because users mostly use the same one. */
  forgetCustomer(): Promise<void> {
    return this.forget(...OF_CUSTOMER);
  }

  /** Call it when a payment ends. */
  forgetPayment(): Promise<void> {
    return this.forget(...OF_CUSTOMER, 'account');
  }
}
