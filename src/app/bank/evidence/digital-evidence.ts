/*
 * The signed data of each operation. It is built from the save request and not sent: the bank builds the same data from
 * the request that it receives. So the names, the order and the missing members must be exactly these.
 */

type Value = string | number | null | undefined;

/**
 * The part that every operation signs. `charge` needs no more than this, so requests that aren't
 * `Money` can use it too.
 */
interface Charge {
  readonly chargeProduct: { readonly idProduct: Value };
}

interface Money extends Charge {
  readonly transaction: { readonly executionType: string; readonly amount: string | number; readonly currency: string };
}

interface Beneficiary {
  readonly description?: Value;
  readonly beneficiaryName?: Value;
  readonly beneficiaryDocumentType?: Value;
  readonly beneficiaryDocumentNumber?: Value;
}

interface TransferDetails extends Beneficiary {
  readonly servicePointName?: Value;
}

export interface OwnTransfer extends Money {
  readonly destination: { readonly idProduct?: Value };
  readonly details?: TransferDetails;
}

/**
 * `details` is an object even when the request has none. Its members are then undefined, which
 * JSON leaves out, so `{}` is signed.
 */
export function convertOwnToHMAC(request: OwnTransfer) {
  return {
    chargeProduct: charge(request),
    destination: { idProduct: request.destination.idProduct },
    transaction: money(request),
    details: { ...filledBeneficiary(request.details), servicePointName: filled(request.details?.servicePointName) },
  };
}

export interface ThirdTransfer extends Money {
  readonly destination: { readonly accountNumber?: Value; readonly accountType?: Value };
  /**
   * Required, unlike for own accounts: `givenBeneficiary` reads it without a check and fails when
   * it is missing.
   */
  readonly details: TransferDetails;
}

/**
 * Copies two members of the destination by name, so a currency in it isn't signed. A request
 * without a destination fails here, before there is anything to sign.
 */
export function convertThirdToHMAC(request: ThirdTransfer) {
  const { accountNumber, accountType } = request.destination;
  return {
    chargeProduct: charge(request),
    destination: { accountNumber, accountType },
    transaction: money(request),
    details: givenBeneficiary(request.details),
  };
}

interface OtherBankTransfer extends Money {
  /**
   * `owner` is copied without `filled`, which would turn false into a missing member.
   */
  readonly destination: { readonly cci?: Value; readonly owner?: boolean; readonly companyIDSelected?: Value };
}

export interface CceTransfer extends OtherBankTransfer {
  readonly details?: TransferDetails & { readonly movementType?: Value; readonly operationNumber?: Value };
}

/**
 * Takes the first three members from `otherBank` and puts `details` behind them. The movement type
 * and the operation number follow the service point; an empty one is left out.
 */
export function convertCCEToHmac(request: CceTransfer) {
  const { details } = request;
  return {
    ...otherBank(request),
    details: {
      ...filledBeneficiary(details),
      servicePointName: filled(details?.servicePointName),
      movementType: filled(details?.movementType),
      operationNumber: filled(details?.operationNumber),
    },
  };
}

export interface BcrTransfer extends OtherBankTransfer {
  readonly details: TransferDetails;
}

/**
 * The same as for the clearing house up to `details`. An empty beneficiary name is kept here, and
 * an operation number or movement type in the request isn't signed.
 */
export function convertBcrToHMAC(request: BcrTransfer) {
  return { ...otherBank(request), details: givenBeneficiary(request.details) };
}

export interface AbroadTransfer extends Money {
  readonly destination: { readonly iban: Value; readonly bank: { readonly name: Value; readonly code: Value } };
  readonly details: {
    readonly chargeCompany: { readonly address: Value };
    readonly beneficiary: { readonly name: Value; readonly address: Value; readonly countryCode: Value };
  };
}

/**
 * Nothing here goes through `filled`, so empty texts stay in the signed data. The nested objects
 * are rebuilt because a request may list their members in another order, such as `code` before
 * `name`.
 */
export function convertAbroadToHMAC(request: AbroadTransfer) {
  const { iban, bank } = request.destination;
  const { chargeCompany, beneficiary } = request.details;
  return {
    chargeProduct: charge(request),
    destination: { iban, bank: { name: bank.name, code: bank.code } },
    transaction: money(request),
    details: {
      chargeCompany: { address: chargeCompany.address },
      beneficiary: {
        name: beneficiary.name,
        address: beneficiary.address,
        countryCode: beneficiary.countryCode,
      },
    },
  };
}

export interface SaveMoneyExchangeRequest extends Money {
  readonly destination: { readonly idProduct: Value };
  readonly details?: Beneficiary & { readonly reserveId?: Value };
}

/** An exchange without details has no `details`, unlike a transfer between own accounts. */
export function convertMoneyExchangeToHMAC(request: SaveMoneyExchangeRequest) {
  // `filled` turns empty texts into undefined, so one remaining value is enough to keep `details`:
  // with just the reserve "R1" it is signed as `{"reserveId":"R1"}`.
  const details = { ...filledBeneficiary(request.details), reserveId: filled(request.details?.reserveId) };
  return {
    chargeProduct: charge(request),
    destination: { idProduct: request.destination.idProduct },
    transaction: money(request),
    details: Object.values(details).some(Boolean) ? details : undefined,
  };
}

export interface SavePaymentServiceRequest extends Charge {
  readonly destination: {
    readonly paymentList: readonly {
      readonly feeId: Value;
      readonly payableAmount: string | number;
      readonly sectorCode: Value;
      readonly companyServiceCode: Value;
      readonly serviceCode: Value;
      readonly debtorCode: Value;
      readonly frequentOperation: Value;
    }[];
  };
  readonly transaction: { readonly executionType: string };
  readonly details?: { readonly requestName?: Value };
}

/**
 * The payments keep the order of the request, and an empty list is signed as `[]`. The amounts
 * become texts, so 80.5 and "80.5" give the same data, but "80.50" doesn't. The transaction's own
 * amount isn't signed.
 */
export function convertPaymentToHmac(request: SavePaymentServiceRequest) {
  // Undefined for an empty name; `details` is then undefined too and missing in the JSON.
  const requestName = filled(request.details?.requestName);
  return {
    chargeProduct: charge(request),
    destination: {
      paymentList: request.destination.paymentList.map((payment) => ({
        feeId: payment.feeId,
        payableAmount: text(payment.payableAmount),
        sectorCode: payment.sectorCode,
        companyServiceCode: payment.companyServiceCode,
        serviceCode: payment.serviceCode,
        debtorCode: payment.debtorCode,
        frequentOperation: payment.frequentOperation,
      })),
    },
    transaction: { executionType: request.transaction.executionType },
    details: requestName && { requestName },
  };
}

export interface TaxPayment extends Money {
  /**
   * The transaction type is signed between the execution type and the amount, so `money` can't
   * build this part.
   */
  readonly transaction: Money['transaction'] & { readonly transactionType: string };
  readonly details: {
    readonly documentType: Value;
    readonly documentNumber: Value;
    readonly businessName: Value;
    /**
     * Signed under another spelling, `codeNps`.
     */
    readonly codeNPS: Value;
    readonly description?: Value;
  };
  readonly credentials: { readonly password: Value; readonly token: Value };
}

/** Only here the credentials are part of the signed data. */
export function convertSunatPaymentToHmac({ chargeProduct, transaction, details, credentials }: TaxPayment) {
  return {
    chargeProduct: charge({ chargeProduct }),
    transaction: {
      executionType: transaction.executionType,
      transactionType: transaction.transactionType,
      amount: text(transaction.amount),
      currency: transaction.currency,
    },
    details: {
      documentType: details.documentType,
      documentNumber: details.documentNumber,
      businessName: details.businessName,
      codeNps: details.codeNPS,
      description: filled(details.description),
    },
    credentials: { password: credentials.password, token: credentials.token },
  };
}

export interface CreditPayment extends Charge {
  readonly chargeCompany: { readonly idCompany: Value };
  readonly detailQuotas: readonly {
    readonly amortization: string | number;
    readonly interest: string | number;
    readonly dueDate: Value;
  }[];
  readonly details: { readonly amountCapital: string | number; readonly creditNumber: Value };
  readonly transaction: { readonly amount: string | number; readonly currency: string };
}

/**
 * The company comes before the product here, and the transaction comes last, without an execution
 * type. Further members of a quota, such as its number, aren't signed. A missing amount in one
 * quota fails the whole conversion.
 */
export function convertBpePaymentToHmac(request: CreditPayment) {
  const { chargeCompany, detailQuotas, details, transaction } = request;
  return {
    chargeCompany: { idCompany: chargeCompany.idCompany },
    chargeProduct: charge(request),
    detailQuotas: detailQuotas.map(({ amortization, interest, dueDate }) => ({
      amortization: text(amortization),
      interest: text(interest),
      dueDate,
    })),
    details: { amountCapital: text(details.amountCapital), creditNumber: details.creditNumber },
    transaction: { amount: text(transaction.amount), currency: transaction.currency },
  };
}

/**
 * Builds a new object, so that further members of the product don't get into the signed data.
 */
function charge({ chargeProduct }: Charge) {
  return { idProduct: chargeProduct.idProduct };
}

function money({ transaction }: Money) {
  return {
    executionType: transaction.executionType,
    amount: text(transaction.amount),
    currency: transaction.currency,
  };
}

/**
 * Has no `details`, because its two callers treat empty beneficiary texts differently. They spread
 * it first, which keeps `details` at the end.
 */
function otherBank(request: OtherBankTransfer) {
  const { cci, owner, companyIDSelected } = request.destination;
  return {
    chargeProduct: charge(request),
    destination: { cci, owner, companyIDSelected },
    transaction: money(request),
  };
}

/**
 * Missing details give four undefined members, which JSON leaves out. Callers put their own
 * members behind these.
 */
function filledBeneficiary(details?: Beneficiary) {
  return {
    description: filled(details?.description),
    beneficiaryName: filled(details?.beneficiaryName),
    beneficiaryDocumentType: filled(details?.beneficiaryDocumentType),
    beneficiaryDocumentNumber: filled(details?.beneficiaryDocumentNumber),
  };
}

/** An empty beneficiary is part of the signed data, an empty description isn't. */
function givenBeneficiary(details: TransferDetails) {
  // The beneficiary's values are copied as they are: null is signed as null and "" as "", while an
  // absent one is left out.
  return {
    description: filled(details.description),
    beneficiaryName: details.beneficiaryName,
    beneficiaryDocumentType: details.beneficiaryDocumentType,
    beneficiaryDocumentNumber: details.beneficiaryDocumentNumber,
    servicePointName: filled(details.servicePointName),
  };
}

/**
 * Null and 0 also become undefined, like an empty text; "-" and "0" stay.
 */
function filled(value: Value): Value {
  return value || undefined;
}

/** Fails when the amount is missing, so that no operation is signed without one. */
function text(amount: string | number): string {
  // A number has no trailing zeros: 80.50 becomes "80.5", while the text "80.50" stays as it is.
  // Null and undefined have no `toString`, which makes this throw.
  return amount.toString();
}
