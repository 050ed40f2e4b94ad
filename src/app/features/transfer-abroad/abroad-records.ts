import type { AbroadCurrency, FrequentAbroadDetail, TransferReason } from '@bank/transfer/transfer-abroad-detail';
import type { Country, FrequentTransfer } from '@bank/transfer/frequent-transfer';
import type { Account, Product } from '@bank/product/product';
import type { SelectOption } from '@shared/tables/select-option';
import { TRANSFER_ABROAD_CODETYPES } from './transfer-abroad.constants';

export type CountryOption = SelectOption<string, Country>;
export type CurrencyOption = SelectOption<string, AbroadCurrency>;
export type ReasonOption = SelectOption<string, TransferReason>;

/** A country or a kind of bank code. In a frequent transfer, a country may have only its code. */
interface Choice<Item = unknown> {
  readonly value: string;
  readonly label?: string;
  readonly object?: Item;
}

/** Data of the company that sends the money. */
export interface CompanyForm {
  /** Empty for a user with only one company. */
  readonly company: string;
  readonly address: string;
  readonly email: string;
  readonly cellphone?: string;
}

export interface Beneficiary {
  readonly name: string;
  readonly address: string;
  readonly account: string;
  readonly country: Choice<Country> | null;
  readonly city: string;
}

/** The beneficiary's bank. The members with "intermediary" are missing without an intermediary bank. */
export interface Recipient {
  readonly bankName: string;
  readonly city: string;
  readonly country: Choice<Country> | null;
  readonly codeType: Choice | null;
  readonly code: string;
  readonly intermediaryBankCheck: boolean;
  readonly intermediaryBank?: string;
  readonly intermediaryCity?: string;
  readonly intermediaryCountry?: Choice<Country> | null;
  readonly intermediaryCodeType?: Choice | null;
  readonly intermediaryCode?: string;
}

/** What the user has entered on the page with the amount. */
export interface AmountForm {
  readonly chargeAccount: string;
  readonly currency: string;
  readonly amount: string;
  readonly commission: string;
  readonly ticket: string;
  readonly reason: string;
  readonly paymentDetail: string;
  readonly freqOp: boolean;
  readonly nameFreqOp?: string;
}

/** A complete transfer abroad, before it is sent. */
export interface AbroadTransferData {
  readonly company: CompanyForm;
  readonly beneficiary: Beneficiary;
  readonly recipient: Recipient;
  /** Ticket that the bank has accepted. */
  readonly numticket?: string;
  readonly formAmount: AmountForm;
  readonly currencySymbol: SelectOption<string, AbroadCurrency>;
  /** What leaves the account at the current rate, without fees. Missing if there is no exchange. */
  readonly totalAmount?: number;
  readonly symbol?: string;
  readonly chargeAmount: Account;
  /** Rates of the exchange. */
  readonly arbitration?: number;
  readonly currencyValue?: number;
  readonly reasons?: TransferReason;
}

const { swift, aba } = TRANSFER_ABROAD_CODETYPES;

const countryOf = (
  code: string | undefined,
  findCountry: (code: string) => CountryOption | undefined,
): Choice<Country> | null => (code ? { value: code, ...findCountry(code) } : null);
const codeTypeOf = (type: string | undefined): Choice | null =>
  type ? { value: type, label: (type === swift.value ? swift : aba).label } : null;

/** Banks may send a record without any data when there is no bank between. */
export const intermediaryOf = <Bank extends object>(destination: { readonly intermediaryBank?: Bank | null }) =>
  Object.values(destination.intermediaryBank ?? {}).some(Boolean) ? destination.intermediaryBank : undefined;

/* Each function fills one form with the data of a frequent transfer. What the bank has left out stays empty there. */

export const CompanyForm = {
  /** Without its company, the transfer belongs to that of the account which pays it. */
  createFormObject: ({ details: { chargeCompany } }: FrequentAbroadDetail, charge?: Product): CompanyForm => ({
    company: chargeCompany.companyID || charge?.company.id || '',
    address: chargeCompany.address ?? '',
    email: chargeCompany.emailAddress ?? '',
  }),
};

export const Beneficiary = {
  createFormObject: (
    { details: { beneficiary }, destination }: FrequentAbroadDetail,
    { foreignBeneficiary }: FrequentTransfer,
  ): Beneficiary => {
    const country = foreignBeneficiary?.countryCode || beneficiary.countryCode;
    return {
      name: beneficiary.name ?? '',
      address: beneficiary.address ?? '',
      city: beneficiary.cityName ?? '',
      account: destination.iban ?? '',
      country: country ? { label: foreignBeneficiary?.countryName, value: country } : null,
    };
  },
};

export const Recipient = {
  createFormObject: (
    { destination }: FrequentAbroadDetail,
    findCountry: (code: string) => CountryOption | undefined,
  ): Recipient => {
    const { bank } = destination;
    const between = intermediaryOf(destination);
    return {
      bankName: bank.name ?? '',
      city: bank.cityName ?? '',
      country: countryOf(bank.countryCode, findCountry),
      codeType: codeTypeOf(bank.type),
      code: bank.code ?? '',
      intermediaryBankCheck: !!between,
      ...(between && {
        intermediaryBank: between.name,
        intermediaryCountry: countryOf(between.countryCode, findCountry),
        intermediaryCity: between.cityName,
        intermediaryCodeType: codeTypeOf(between.type),
        intermediaryCode: between.code,
      }),
    };
  },
};

/* Whether a form from a frequent transfer has all that its page asks for. The bank may have left something out. */

export const isWholeCompany = ({ address, email }: CompanyForm): boolean => !!(address && email);

export const isWholeBeneficiary = ({ name, address, account, country, city }: Beneficiary): boolean =>
  !!(name && address && account && country?.value && city);

export const isWholeRecipient = (form: Recipient): boolean => {
  const { bankName, city, country, codeType, code, intermediaryBankCheck } = form;
  const { intermediaryBank, intermediaryCity, intermediaryCountry, intermediaryCodeType, intermediaryCode } = form;
  const own = [bankName, city, country, codeType, code];
  const between = [intermediaryBank, intermediaryCity, intermediaryCountry, intermediaryCodeType, intermediaryCode];
  return [...own, ...(intermediaryBankCheck ? between : [])].every(Boolean);
};
