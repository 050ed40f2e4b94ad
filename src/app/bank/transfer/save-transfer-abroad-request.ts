import { type DeviceEvidence, EMPTY_AUTHORIZATION, EMPTY_CLIENT } from '@bank/save-operation';
import { ValidateHelper } from '@shared/helpers/validate.helper';

interface Option {
  readonly value: string;
}

/** Data of the transfer abroad that the user confirms. */
export interface TransferAbroadToSave {
  readonly company: { readonly address: string; readonly email: string; readonly cellphone?: string | number | null };
  readonly beneficiary: {
    readonly name: string;
    readonly account: string;
    readonly address: string;
    readonly city: string;
    readonly country: Option | null;
  };
  readonly recipient: {
    readonly bankName: string;
    readonly city: string;
    readonly country: Option | null;
    readonly codeType: Option | null;
    readonly code: string;
    /** Only with an intermediary bank. */
    readonly intermediaryBank?: string;
    readonly intermediaryCity?: string;
    readonly intermediaryCountry?: Option | null;
    readonly intermediaryCodeType?: Option | null;
    readonly intermediaryCode?: string;
  };
  /** Ticket for a better exchange rate, which the bank has accepted. */
  readonly numticket?: string | null;
  readonly formAmount: {
    readonly chargeAccount: string;
    readonly amount: string | number;
    /** Who pays the other banks' charges: "OUR" or "SHA". */
    readonly commission: string;
    readonly reason: string;
    readonly paymentDetail: string;
    readonly nameFreqOp?: string;
  };
  readonly currencySymbol: Option;
  readonly tokenType?: string;
}

type SaveArguments = [
  data: TransferAbroadToSave,
  form: { readonly password: string; readonly token: string },
  monitor: unknown,
  deviceInfo: DeviceEvidence,
];

export const SaveTransferAbroadRequest = {
  createFormObject: (...save: SaveArguments) => transferAbroad(save, {}),
};
export type SaveTransferAbroadRequest = ReturnType<typeof SaveTransferAbroadRequest.createFormObject>;

/** The same transfer through an intermediary bank. */
export const SaveTransferAbroadRequestInterm = {
  createFormObjectIntermediary: (...save: SaveArguments) => {
    const [{ recipient }] = save;
    return transferAbroad(save, {
      intermediaryBank: {
        name: recipient.intermediaryBank,
        type: recipient.intermediaryCodeType?.value,
        code: recipient.intermediaryCode,
        countryCode: recipient.intermediaryCountry?.value,
        cityName: recipient.intermediaryCity,
      },
    });
  },
};
export type SaveTransferAbroadRequestInterm = ReturnType<
  typeof SaveTransferAbroadRequestInterm.createFormObjectIntermediary
>;

function transferAbroad<Intermediary extends object>(
  [data, form, monitor, device]: SaveArguments,
  intermediary: Intermediary,
) {
  const { company, beneficiary, recipient, formAmount, currencySymbol } = data;
  return {
    chargeProduct: { idProduct: formAmount.chargeAccount },
    destination: {
      currency: ValidateHelper.toString(currencySymbol.value),
      iban: ValidateHelper.toString(beneficiary.account),
      bank: {
        name: recipient.bankName,
        countryCode: recipient.country?.value,
        cityName: recipient.city,
        type: recipient.codeType?.value,
        code: recipient.code,
      },
      ...intermediary,
    },
    transaction: {
      amount: ValidateHelper.toNumber(formAmount.amount, 0),
      currency: currencySymbol.value,
      deferredDate: '',
      executionType: 'AUTOMATIC',
      frequentOperation: { name: formAmount.nameFreqOp },
      ticketExchangeRate: ValidateHelper.toString(data.numticket),
    },
    details: {
      chargeCompany: {
        address: company.address,
        emailAddress: company.email,
        phoneNumber: ValidateHelper.toString(company.cellphone),
      },
      beneficiary: {
        name: beneficiary.name,
        address: beneficiary.address,
        countryCode: beneficiary.country?.value,
        cityName: beneficiary.city,
        phoneNumber: '',
      },
      correspondentExpenses: { code: formAmount.commission },
      reason: { code: formAmount.reason, detail: formAmount.paymentDetail },
    },
    authorization: EMPTY_AUTHORIZATION,
    credentials: { password: form.password, keyboard: null, token: form.token },
    clientData: { ...EMPTY_CLIENT, monitor },
    tokenType: data.tokenType,
    evidenceData: { ...device },
  };
}
