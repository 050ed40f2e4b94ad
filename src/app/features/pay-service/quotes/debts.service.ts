import { inject, Injectable } from '@angular/core';
import type { FrequentPayment, Installment, PayableCompany, PayableService } from '@bank/payment/payable-service';
import { PaymentService } from '@bank/payment/payment.service';
import type { ProductWithBalances } from '@bank/product/product';
import { PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SessionService } from '@session/session.service';
import { GlobalHelper } from '@shared/helpers/global.helper';
import type { Visit } from '@ui/page/visit';
import {
  amountToPay,
  type Debt,
  hasAmount,
  hasValidAmount,
  isWithoutData,
  limitOf,
  type PaymentLine,
  totalsOf,
} from '../debt';
import { isExpired, selectedOf } from './selection';

/** The customer of the bills. */
export interface Customer {
  readonly company: PayableCompany;
  readonly service?: Pick<PayableService, 'serviceCode' | 'serviceName' | 'sectorCode'> | null;
  readonly debtorCode: string;
  /** The frequent payment that the user has started from. */
  readonly frequent?: FrequentPayment | null;
}

interface Choice {
  readonly debts: readonly Debt[];
  readonly description: string;
  readonly isWithoutData: boolean;
  readonly account: ProductWithBalances;
}

const ADMIT = 'ADMIT';

/** Loads the debts of a customer code, from the bank or from the phone, with the user's choice. */
@Injectable({ providedIn: 'root' })
export class DebtsService {
  private readonly paymentService = inject(PaymentService);
  private readonly storage = inject(StorageService);
  private readonly session = inject(SessionService);

  /** `undefined` when there is no payment. */
  async customer(): Promise<Customer | undefined> {
    const frequent = await this.storage.get<FrequentPayment>(PAYMENT_DATA.paymentFrequentData);
    if (frequent) {
      const { sectorCode, companyServiceCode, companyServiceName, debtorCode } = frequent;
      const company = { sectorCode, companyServiceCode, companyServiceName };
      await this.session.keep({ [PAYMENT_DATA.company]: company, [PAYMENT_DATA.debtorCode]: debtorCode });
      return { company, debtorCode, frequent };
    }
    const company = await this.storage.get<PayableCompany>(PAYMENT_DATA.company);
    const service = await this.storage.get<PayableService>(PAYMENT_DATA.service);
    const debtorCode = await this.storage.get<string>(PAYMENT_DATA.debtorCode);
    return company ? { company, service, debtorCode: debtorCode ?? '' } : undefined;
  }

  /**
   * Asks for today's bills, because somebody else may have paid some since the last visit. Only after the page with the
   * customer code, they are already there. Gives the service, or `undefined` when the page is left first.
   */
  async ask({ company, service, debtorCode, frequent }: Customer, visit: Visit): Promise<Customer['service']> {
    const isBack = await this.storage.exists(PAYMENT_DATA.paymentsTemp);
    if (!frequent && !isBack) return service;
    const services = frequent && (await visit.ask(this.paymentService.listServicesByCompany(company)));
    if (frequent && !services) return undefined;
    const { companyServiceCode, sectorCode } = company;
    const { serviceCode = '' } = frequent ?? service ?? {};
    const request = { companyServiceCode, sectorCode, serviceCode, debtorCode, productChargeId: '' };
    const answer = await visit.ask(this.paymentService.listPayments(request));
    if (!answer) return undefined;
    const { payments, paymentsTemp } = PAYMENT_DATA;
    await this.session.keep({ [payments]: answer.data.payments, [paymentsTemp]: answer.data.payments });
    // The company may have renamed or removed the service.
    return services?.data.services.find((known) => known.serviceCode === serviceCode) ?? frequent ?? service;
  }

  /** The bank's list of debts, with the user's earlier choice. */
  async load(): Promise<{ readonly debts: readonly Debt[]; readonly isWithoutData: boolean }> {
    // After the first visit, the stored list is the user's choice.
    const stored =
      (await this.storage.get<Installment[]>(PAYMENT_DATA.paymentsTemp)) ??
      (await this.storage.get<Installment[]>(PAYMENT_DATA.payments)) ??
      [];
    const list = stored.filter(hasAmount);
    await this.session.keep({ [PAYMENT_DATA.payments]: list, [PAYMENT_DATA.paymentsTemp]: list });
    const chosen = (await this.storage.get<PaymentLine[]>(PAYMENT_DATA.paymentsToPay)) ?? [];
    const isStored = (await this.storage.get<boolean>(PAYMENT_DATA.isPaymentWithoutData)) ?? false;

    const payable = list.filter(({ expirationIndicator }) => expirationIndicator !== 'N');
    const isLone = payable.length === 1;
    return {
      debts: list.map((debt) =>
        prepared(
          debt,
          isLone,
          chosen.find(({ feeId }) => feeId === debt.feeId),
        ),
      ),
      isWithoutData: payable.length > 2 ? isStored : payable.some(isWithoutData),
    };
  }

  async keepChoice({ company, service, debtorCode, frequent }: Customer, choice: Choice): Promise<void> {
    const { debts, description, account } = choice;
    const { pen, usd } = totalsOf(debts);
    const lines = selectedOf(debts).map((debt): PaymentLine => ({
      companyServiceCode: company.companyServiceCode,
      debtorCode,
      feeId: debt.feeId,
      payableAmount: amountToPay(debt),
      sectorCode: service?.sectorCode ?? company.sectorCode,
      serviceCode: service?.serviceCode ?? '',
      frequentOperation: frequent ? 'S' : 'N',
    }));
    await this.session.keep({
      [PAYMENT_DATA.payments]: debts,
      [PAYMENT_DATA.paymentsToPay]: lines,
      [PAYMENT_DATA.description]: description,
      [PAYMENT_DATA.totalToPay]: GlobalHelper.roundedToFixed(pen + usd),
      [PAYMENT_DATA.isPaymentWithoutData]: choice.isWithoutData,
      [PAYMENT_DATA.account]: account,
      ...(frequent && { [PAYMENT_DATA.service]: service }),
    });
  }

  async forgetChoice(): Promise<void> {
    const { payments, paymentsTemp, paymentsToPay, description, totalToPay, isPaymentWithoutData, account } =
      PAYMENT_DATA;
    const keys = [payments, paymentsTemp, paymentsToPay, description, totalToPay, isPaymentWithoutData, account];
    await Promise.all(keys.map((key) => this.storage.remove(key)));
  }
}

/** `isLone`: there is only one debt, so it is chosen as soon as it has an amount. */
function prepared(debt: Installment, isLone: boolean, chosen?: PaymentLine): Debt {
  const isFirst = debt.orderNumber === 1 || isLone;
  const untouched: Debt = {
    ...debt,
    selected: false,
    canBePaid: isFirst || debt.successivePaymentIndicator === 'N',
    canBefullpaid: isFirst && debt.feePartialIndicator === ADMIT,
    isFullPayment: true,
    payableAmount: isWithoutData(debt) ? debt.payableAmount : debt.total,
  };
  if (chosen) {
    const { payableAmount } = chosen;
    // The bank may have changed the bill since then. The earlier amount counts only as a part that can still be paid.
    const isPart = debt.feePartialIndicator === ADMIT && payableAmount < limitOf(debt);
    const choice = { ...untouched, selected: true, canBePaid: true };
    return isPart || isWithoutData(debt)
      ? { ...choice, payableAmount, isFullPayment: payableAmount === debt.total }
      : choice;
  }
  const isChosen = isLone && isWithoutData(debt) && !isExpired(untouched) && hasValidAmount(untouched);
  return { ...untouched, selected: isChosen };
}
