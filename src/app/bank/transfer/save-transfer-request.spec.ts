import {
  SaveTransferOwnCamRequest,
  SaveTransferRequest,
  SaveTransferRequestOwn,
  SaveTransferTinObRequest,
  type TransferToSave,
} from './save-transfer-request';

const transfer: TransferToSave = {
  idProduct: 'P1',
  amount: 150.5,
  currency: 'PEN',
  // In the other currency of an exchange.
  total: 40,
  description: 'Alquiler',
  beneficiaryName: 'Andina S.A.',
  beneficiaryDocumentType: 'RUC',
  beneficiaryDocumentNumber: '20100000001',
  servicePointName: 'Lima',
  nameFreqOp: '',
  password: 'secret',
  token: '123456',
  tokenType: 'D',
};
const monitor = 'risk';
const device = { deviceType: 'Acme', deviceModel: null };

const beneficiary = {
  description: 'Alquiler',
  beneficiaryName: 'Andina S.A.',
  beneficiaryDocumentType: 'RUC',
  beneficiaryDocumentNumber: '20100000001',
};
const client = { operativeSystem: '', browser: '', location: '', ipAddress: '' };
const thirdTransaction = {
  deferredDate: null,
  executionType: 'AUTOMATIC',
  amount: 150.5,
  currency: 'PEN',
  ticketExchangeRate: 'T1',
  frequentOperation: { name: '' },
};
const thirdApproval = {
  authorization: { idCombination: '' },
  credentials: { password: 'secret', keyboard: null, token: '123456' },
  clientData: { ...client, monitor, csid: null },
  tokenType: 'D',
  evidenceData: device,
};
const own = (rate: object) => ({
  chargeProduct: { idProduct: 'P1' },
  destination: { idProduct: 'P2' },
  transaction: {
    executionType: 'AUTOMATIC',
    amount: 150.5,
    currency: 'PEN',
    chargeAmount: { total: 150.5, currency: 'PEN' },
    ticketExchangeRate: 'T1',
    frequentOperation: { name: '' },
  },
  details: { ...beneficiary, servicePointName: 'Lima', ...rate },
  authorization: { idCombination: '' },
  credentials: { password: 'secret', keyboard: null },
  clientData: { ...client, csid: null, monitor },
  evidenceData: device,
});
const otherBank = (details: object) => ({
  chargeProduct: { idProduct: 'P1' },
  destination: { companyIDSelected: 'C1', cci: '00219300123456789012', owner: false },
  transaction: thirdTransaction,
  details,
  ...thirdApproval,
});

const createOwn = SaveTransferRequestOwn.createFormObjectOwn;
const createOwnCam = SaveTransferOwnCamRequest.createFormObjectOwn;
const createThird = SaveTransferRequest.createFormObject;
const createOtherBank = SaveTransferTinObRequest.createFormObject;
const toOtherBank = { companyID: 'C1', destinyAccount: '00219300123456789012', owner: false };

// The bank checks the signature of the JSON text, so the order of the members matters.
it.each([
  ['own accounts, one currency', createOwn, { destIdProduct: 'P2' }, own({})],
  [
    'own accounts, dollars bought at a reserved rate',
    createOwn,
    { destIdProduct: 'P2', useCVD: true, reserveId: 'R1' },
    own({ useCVD: true, reserveId: 'R1' }),
  ],
  ['own accounts, simple pages', createOwnCam, { destIdProduct: 'P2', useCVD: true, reserveId: 'R1' }, own({})],
  [
    'same bank',
    createThird,
    { accountType: 'SAVINGS', accountTypeCurrency: ' USD ', destinyAccount: '0011' },
    {
      chargeProduct: { idProduct: 'P1' },
      destination: { accountType: 'SAVINGS', currency: 'USD', accountNumber: '0011' },
      transaction: thirdTransaction,
      details: { ...beneficiary, servicePointName: 'Lima' },
      ...thirdApproval,
    },
  ],
  [
    'other bank through the clearing house',
    createOtherBank,
    { ...toOtherBank, operationNumber: 'O1', commissionCCE: 1, commissionQNO: 2, movementType: 'M' },
    otherBank({
      ...beneficiary,
      operationNumber: 'O1',
      commissionCCE: 1,
      commissionQNO: 2,
      movementType: 'M',
      servicePointName: 'Lima',
    }),
  ],
  [
    'other bank through the central bank, beneficiary without a document',
    createOtherBank,
    { ...toOtherBank, beneficiaryDocumentType: '' },
    otherBank({ ...beneficiary, beneficiaryDocumentType: 'UNDEFINED', servicePointName: 'Lima' }),
  ],
])('builds the request that the bank expects: %s', (_name, create, data: Partial<TransferToSave>, expected) => {
  const request = create({ ...transfer, ...data }, monitor, 'T1', null, device);
  expect(JSON.stringify(request)).toBe(JSON.stringify(expected));
});

it('takes the currency of the transfer when the account type has none', () => {
  expect(createThird(transfer, monitor, '', null, device).destination.currency).toBe('PEN');
});
