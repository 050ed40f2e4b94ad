import { inject, Injectable } from '@angular/core';
import type { Installment } from '@bank/payment/payable-service';
import { PaymentService } from '@bank/payment/payment.service';
import type { Account } from '@bank/product/product';
import { GlobalHelper } from '@shared/helpers/global.helper';
import type { Visit } from '@ui/page/visit';
import { BillData, type Customer } from '../bill-data';
import { amountToPay, type Debt, hasValidAmount, isKnown, isWithoutData, limitOf, type PaymentLine } from '../debt';
import { isExpired, selectedOf } from './selection';

interface Choice {
  readonly debts: readonly Debt[];
  readonly description: string;
  readonly isWithoutData: boolean;
  readonly account: Account;
}

const ADMIT = 'ADMIT';

/** Loads the debts of a customer code, from the bank or from the phone, with the user's choice. */
@Injectable({ providedIn: 'root' })
export class DebtsService {
  private readonly paymentService = inject(PaymentService);
  private readonly data = inject(BillData);

  /** `undefined` when there is no payment. */
  async customer(): Promise<Customer | undefined> {
    const { frequent } = await this.data.read('frequent');
    if (frequent) {
      const { sectorCode, companyServiceCode, companyServiceName, debtorCode } = frequent;
      const company = { sectorCode, companyServiceCode, companyServiceName };
      await this.data.keep({ company, debtorCode });
      return { company, service: frequent, debtorCode, frequent };
    }
    const { company, service, debtorCode } = await this.data.read('company', 'service', 'debtorCode');
    return company && service && debtorCode ? { company, service, debtorCode } : undefined;
  }

  /**
   * Asks for today's bills, because somebody else may have paid some since the last visit. Only after the page with the
   * customer code, they are already there. Gives the service, or `undefined` when the page is left first.
   */
  async ask(customer: Customer, visit: Visit): Promise<Customer['service'] | undefined> {
    const { company, service, debtorCode, frequent } = customer;
    const { paymentsTemp } = await this.data.read('paymentsTemp');
    if (!frequent && !paymentsTemp) return service;
    const services = frequent && (await visit.ask(this.paymentService.listServicesByCompany(company)));
    if (frequent && !services) return undefined;
    const { companyServiceCode, sectorCode } = company;
    const { serviceCode } = service;
    const request = { companyServiceCode, sectorCode, serviceCode, debtorCode, productChargeId: '' };
    const answer = await visit.ask(this.paymentService.listPayments(request));
    if (!answer) return undefined;
    const { payments } = answer.data;
    await this.data.keep({ payments, paymentsTemp: payments });
    // The company may have renamed or removed the service.
    return services?.data.services.find((known) => known.serviceCode === serviceCode) ?? service;
  }

  /** The bank's list of debts, with the user's earlier choice. */
  async load(): Promise<{ readonly debts: readonly Debt[]; readonly isWithoutData: boolean }> {
    const stored = await this.data.read('payments', 'paymentsTemp', 'paymentsToPay', 'isPaymentWithoutData');
    // After the first visit, `payments` is the user's choice.
    const list = stored.paymentsTemp ?? stored.payments ?? [];
    await this.data.keep({ payments: list, paymentsTemp: list });

    const payable = list.filter(({ expirationIndicator }) => expirationIndicator !== 'N');
    const isLone = payable.length === 1;
    return {
      debts: list.map((debt, index) =>
        prepared(
          { orderNumber: index + 1, ...debt },
          isLone,
          stored.paymentsToPay?.find(({ feeId }) => feeId === debt.feeId),
        ),
      ),
      isWithoutData: payable.length > 2 ? (stored.isPaymentWithoutData ?? false) : payable.some(isWithoutData),
    };
  }

  async keepChoice({ company, service, debtorCode, frequent }: Customer, choice: Choice): Promise<void> {
    const { debts, description, account } = choice;
    const paymentsToPay = selectedOf(debts)
      .filter(isKnown)
      .map((debt): PaymentLine => ({
        companyServiceCode: company.companyServiceCode,
        debtorCode,
        feeId: debt.feeId,
        payableAmount: amountToPay(debt),
        sectorCode: service.sectorCode,
        serviceCode: service.serviceCode,
        frequentOperation: frequent ? 'S' : 'N',
      }));
    await this.data.keep({
      payments: debts,
      paymentsToPay,
      totalToPay: GlobalHelper.roundedToFixed(paymentsToPay.reduce((sum, line) => sum + line.payableAmount, 0)),
      description,
      isPaymentWithoutData: choice.isWithoutData,
      account,
      ...(frequent && { service }),
    });
  }

  async forgetChoice(): Promise<void> {
    await this.data.forget(
      'payments',
      'paymentsTemp',
      'paymentsToPay',
      'description',
      'totalToPay',
      'isPaymentWithoutData',
      'account',
    );
  }
}

/** `isLone`: there is only one debt, so it is chosen as soon as it has an amount. */
function prepared(debt: Installment & Pick<Debt, 'orderNumber'>, isLone: boolean, chosen?: PaymentLine): Debt {
  const isFirst = debt.orderNumber === 1 || isLone;
  const untouched: Debt = {
    ...debt,
    selected: false,
    canBePaid: isFirst || debt.successivePaymentIndicator === 'N',
    canBefullpaid: isFirst && debt.feePartialIndicator === ADMIT,
    isFullPayment: true,
    payableAmount: (isWithoutData(debt) ? debt.payableAmount : debt.total) ?? NaN,
  };
  if (chosen && isKnown(debt)) {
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
