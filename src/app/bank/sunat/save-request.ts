/*
 * Builds the body with which a tax payment is saved, out of the user's form, the bank's earlier
 * answer about the tax, the user's credentials and the phone's data. The amount, currency and
 * payer's document come from the bank's answer, while the account, company and description come
 * from the form.
 */
import { type DeviceEvidence, EMPTY_AUTHORIZATION } from '@bank/save-operation';
import { CURRENCY } from '@shared/tables/currency.constants';

/**
 * The history request filters by this same value, so a change here affects both saving and
 * searching.
 */
export const SUNAT_TRANSACTION = 'EXTERNAL_PAYMENT_SUNAT';

/** Data of the tax payment that the user confirms. */
export interface SunatPaymentToSave {
  readonly dataForm: {
    /** The company that pays. */
    readonly economicGroup: string;
    /**
     * Only the id of the account is sent.
     */
    readonly chargeAccount: { readonly id: string };
    readonly description?: string | null;
  };
  /** SUNAT's number for the payment. */
  readonly nps: string;
  /** The bank's answer with the amount to pay. */
  readonly sunatValidate: {
    /**
     * The `data` member of the bank's answer; `createObject` unpacks it directly, so it must be
     * present.
     */
    readonly data: {
      readonly amount: string | number;
      readonly currency?: string;
      readonly companyName?: string;
      readonly identityDocument: { readonly documentType?: string; readonly numberDocument?: string };
    };
  };
}

/** A tax is in soles, unless the bank says otherwise. */
export const taxCurrency = (tax: { readonly currency?: string } | undefined): string =>
  tax?.currency || CURRENCY.pen.value;

/**
 * The amount is passed on as it came, as text or number, and goes into `amount` together with its
 * currency; `amountPEN` and `amountUSD` stay 0. An answer of 150 without a currency gives `amount`
 * 150 and the code for soles. The device's data is copied into a new object.
 */
export const SaveRequest = {
  createObject: (
    { dataForm, nps, sunatValidate: { data } }: SunatPaymentToSave,
    { password, token }: { readonly password: string; readonly token: string },
    device: DeviceEvidence,
  ) => ({
    authorization: EMPTY_AUTHORIZATION,
    chargeCompany: { idCompany: dataForm.economicGroup },
    chargeProduct: { idProduct: dataForm.chargeAccount.id },
    credentials: { password, token, pinBlock: '', serialNumber: '', keyboard: '' },
    details: {
      codeNPS: nps,
      description: dataForm.description,
      businessName: data.companyName,
      documentNumber: data.identityDocument.numberDocument,
      documentType: data.identityDocument.documentType,
    },
    transaction: {
      amount: data.amount,
      amountPEN: 0,
      amountUSD: 0,
      commissionExpected: 0,
      currency: taxCurrency(data),
      deferredDate: null,
      executionType: 'AUTOMATIC',
      transactionType: SUNAT_TRANSACTION,
    },
    evidenceData: { ...device },
  }),
};
/**
 * Derived from the builder, so a member added there changes this type as well.
 */
export type SaveRequest = ReturnType<typeof SaveRequest.createObject>;
