import type { Company } from '@bank/customer/company';
import type { RateForm } from '@operations/exchange/transfer-rate';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { calculatedAmount, type ConfirmationInput, confirmationData } from './confirmation-data';

const company = (id: string) => ({ id, name: `Empresa ${id}`, documentType: 'RUC', documentNumber: `2099${id}` });
const companies = [company('C1'), company('C2')] as unknown as readonly Company[];
const chargeAccount = { company: company('C2'), currency: { code: 'PEN' }, identifier: '200-1' };
const transferAmount = {
  amount: '100.00',
  currency: 'PEN',
  symbol: 'S/',
  total: 104,
  idProduct: 'P1',
  chargeAccount: '200-1',
  chargeAccountName: 'Corriente Soles',
  commission: { commissionCce: { currencySymbol: 'S/' }, commissionBcr: { amount: 16, currencySymbol: '$' } },
};

function confirm(steps: object, others: Partial<ConfirmationInput> = {}) {
  const all = { transferAmount, chargeAccount, amountForm: {}, ...steps } as unknown as ConfirmationInput['steps'];
  return confirmationData({ steps: all, companies, ...others });
}

const OWN = {
  transferType: 'OWN',
  destinationForm: { accountType: 1 },
  destinyAccount: { id: 'P2', identifier: '200-2', company: company('C1') },
};
const QUENORA = {
  transferType: 'THIRD',
  thirdTransferType: 'QNO',
  destinationForm: { accountNumber: '2004001000017' },
  beneficiary: {
    data: {
      beneficiaryName: 'Hilados',
      documentType: 'RUC',
      documentNumber: '20990000511',
      currencyCode: 'USD',
      // Not in the app's list.
      subProductCode: 'CTS',
    },
  },
};
const other = (sendType: string, destinationForm: object, more: Partial<TransferSteps> = {}) => ({
  transferType: 'THIRD',
  thirdTransferType: 'OTHER',
  destinationForm: { cciNumber: '002193', ...destinationForm },
  sendtype: { sendType, totalSendType: 116, description: '' },
  transferBeneficiary: {
    beneficiaryName: 'Según la cámara',
    beneficiaryDocumentType: '5',
    beneficiaryDocumentNumber: '20990000612',
    amountCommissionTotal: 0,
    movementType: '',
  },
  ...more,
});
const TYPED = { documentType: 2, documentNumber: '20990000700', socialName: 'Según el usuario' };

it.each([
  ['own', OWN, { destIdProduct: 'P2', destinyAccount: '200-2', beneficiaryName: 'Empresa C1', commission: 0 }],
  [
    'to Quenora',
    QUENORA,
    { destinyAccount: '2004001000017', beneficiaryName: 'Hilados', total: 104, accountTypeCurrency: 'USD' },
  ],
  [
    'immediate',
    other('CCEI', TYPED),
    { transferTypeSaved: 'OTHER', beneficiaryName: 'Según la cámara', commission: 0, total: 116, owner: false },
  ],
  [
    'deferred, also if the clearing house doesn’t say so',
    other('CCE', TYPED),
    { beneficiaryName: 'Según el usuario', description: '-', movementType: 'B' },
  ],
  ['by the central bank', other('BCR', TYPED), { commission: 16, symbolCom: '$', beneficiaryDocumentType: 'RUC' }],
  [
    'for an unknown fee, never without it',
    other('CCE', TYPED, { sendtype: { sendType: 'CCE', totalSendType: null, description: '' } }),
    { total: undefined },
  ],
  [
    'to another account of the company that pays, not of the one last looked at',
    other('BCR', { companyIsOwner: true }),
    { owner: true, beneficiaryName: 'Empresa C2', beneficiaryDocumentNumber: '2099C2' },
  ],
  [
    'to the own account of another company, which has saved it as a frequent one',
    other('CCE', { companyIsOwner: true }, { frequent: { chargeAccount: { idChargeCompany: 'C1' } } } as object),
    { owner: false, beneficiaryName: 'Empresa C1', beneficiaryDocumentNumber: '2099C1' },
  ],
  [
    'to a frequent account',
    other('CCE', {}, { frequent: { destinationAccountThird: { beneficiaryName: 'Frecuente' } } } as object),
    { beneficiaryName: 'Frecuente' },
  ],
])('tells destination and fees: %s', (_kind, steps, expected) => {
  expect(confirm(steps)).toMatchObject(expected);
});

it('uses the current rate: reserved, or only as a reference if others have to sign', () => {
  const rate = {
    reserveId: 'R2',
    exchangeRate: 3.7,
    transactionAmount: 100,
    transactionCurrency: 'USD',
    totalAmount: 370,
    totalCurrency: 'PEN',
  } as RateForm;
  const charged = { amount: 100, symbolAmount: '$', total: 370, symbolTotal: 'S/', useCVD: true };
  const alone = confirm(OWN, { exchange: { rate, isSingleSignature: true } });
  expect(alone).toMatchObject({ ...charged, reserveId: 'R2' });
  expect(alone).not.toHaveProperty('exchangeRate');
  const others = confirm(OWN, { exchange: { rate, isSingleSignature: false } });
  expect(others).toMatchObject({ ...charged, exchangeRate: 3.7 });
  expect(others).not.toHaveProperty('reserveId');
});

it('finds the amount that the user did not type, also without a reserved rate', () => {
  const calculated = (TRANSFER_TC: object | undefined, exchange?: object) =>
    calculatedAmount({ steps: { TRANSFER_TC }, exchange } as unknown as ConfirmationInput);
  expect(calculated({ total: 375.8, currencySymbol: 'S/' })).toEqual({ amount: 375.8, currency: 'PEN' });
  expect(calculated({ currencyValue: 3.7 }, { rate: { totalAmount: 100, totalCurrency: 'USD' } })).toEqual({
    amount: 100,
    currency: 'USD',
  });
  expect(calculated(undefined)).toBeUndefined();
});
