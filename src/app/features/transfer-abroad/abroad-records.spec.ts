import type { FrequentAbroadDetail } from '@bank/transfer/transfer-abroad-detail';
import {
  Beneficiary,
  CompanyForm,
  isWholeBeneficiary,
  isWholeCompany,
  isWholeRecipient,
  Recipient,
} from './abroad-records';

const bank = { name: 'Banco de Valencia', cityName: 'Valencia', countryCode: 'ES', type: 'SWI', code: 'VALEESVV' };
const company = { companyID: 'C1', address: 'Av. Lima 1', emailAddress: 'a@b.pe' };
const supplier = { name: 'Telas', address: 'Calle 2', cityName: 'Valencia', countryCode: 'ES' };

it.each<[string, object, object, object, object | undefined, string]>([
  ['nothing', {}, {}, {}, undefined, ''],
  ['the IBAN', {}, {}, { iban: undefined }, undefined, 'beneficiary'],
  ['the SWIFT code', {}, {}, {}, { ...bank, code: undefined }, 'recipient'],
  ['the bank’s name', {}, {}, {}, { ...bank, name: undefined }, 'recipient'],
  ['the kind of bank code', {}, {}, {}, { ...bank, type: undefined }, 'recipient'],
  ['the bank’s city', {}, {}, {}, { ...bank, cityName: undefined }, 'recipient'],
  ['the supplier’s address', {}, { address: undefined }, {}, undefined, 'beneficiary'],
  ['the supplier’s country', {}, { countryCode: undefined }, {}, undefined, 'beneficiary'],
  ['the company’s address', { address: undefined }, {}, {}, undefined, 'company'],
  ['all data of the bank between', {}, {}, { intermediaryBank: { name: '', code: null } }, undefined, ''],
  [
    'the city of the bank between',
    {},
    {},
    { intermediaryBank: { ...bank, cityName: undefined } },
    undefined,
    'recipient',
  ],
])('asks for what the bank leaves out of a frequent transfer: %s', (_what, payer, payee, others, target, form) => {
  const detail = {
    chargeProductID: 'P1',
    details: { chargeCompany: { ...company, ...payer }, beneficiary: { ...supplier, ...payee } },
    destination: { iban: 'ES91', bank: target ?? bank, ...others },
  } as FrequentAbroadDetail;
  const whole = {
    company: isWholeCompany(CompanyForm.createFormObject(detail)),
    beneficiary: isWholeBeneficiary(Beneficiary.createFormObject(detail, { idFrequent: 'F1' })),
    recipient: isWholeRecipient(Recipient.createFormObject(detail, () => undefined)),
  };
  const open = Object.entries(whole).filter(([, isWhole]) => !isWhole);
  expect(open.map(([name]) => name).join()).toBe(form);
});

it('pays from the company of its account when the bank leaves out the company', () => {
  const detail = { details: { chargeCompany: {}, beneficiary: {} }, destination: { bank: {} } };
  const charge = { id: 'P1', currency: {}, company: { id: 'C2' } };
  expect(CompanyForm.createFormObject(detail, charge).company).toBe('C2');
});
