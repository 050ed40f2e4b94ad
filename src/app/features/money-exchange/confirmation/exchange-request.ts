import type { Company } from '@bank/customer/company';
import type { AmountSide, ExchangeForm } from '../exchange-form';

export function amountOn(side: AmountSide, form: ExchangeForm) {
  const { value } = side === 'startAmount' ? form.startCurrency : form.endCurrency;
  return { amount: form[side], currency: value.alias };
}

/** What the bank is told to exchange. It gets the typed amount: the other one follows from the reserved rate. */
export function exchangeRequest(form: ExchangeForm, companies: readonly Company[]) {
  const { chargeAccount, destinyAccount } = form;
  const { amount, currency } = amountOn(form.formControlSelected, form);
  const company = companies.find(({ id }) => id === destinyAccount?.company.id);
  return {
    chargeProduct: { idProduct: chargeAccount?.id },
    destination: { idProduct: destinyAccount?.id },
    transaction: {
      executionType: 'AUTOMATIC',
      amount,
      currency,
      chargeAmount: { total: amount, currency },
      ticketExchangeRate: '',
      frequentOperation: { name: '' },
    },
    details: {
      description: form.description,
      beneficiaryName: company?.name,
      beneficiaryDocumentType: company?.documentType,
      beneficiaryDocumentNumber: company?.documentNumber,
      reserveId: form.reserveId,
    },
  };
}
