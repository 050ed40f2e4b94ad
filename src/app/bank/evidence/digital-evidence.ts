/*
 * What the bank checks of an operation: a record made anew from the save request, signed and never sent.
 * The bank makes the same record from what it receives, so names, order and absent members are part of the contract.
 */

type Value = string | number | null | undefined;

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
  readonly details: TransferDetails;
}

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
  readonly destination: { readonly cci?: Value; readonly owner?: boolean; readonly companyIDSelected?: Value };
}

export interface CceTransfer extends OtherBankTransfer {
  readonly details?: TransferDetails & { readonly movementType?: Value; readonly operationNumber?: Value };
}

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

export function convertBcrToHMAC(request: OtherBankTransfer & { readonly details: TransferDetails }) {
  return { ...otherBank(request), details: givenBeneficiary(request.details) };
}

export interface AbroadTransfer extends Money {
  readonly destination: { readonly iban: Value; readonly bank: { readonly name: Value; readonly code: Value } };
  readonly details: {
    readonly chargeCompany: { readonly address: Value };
    readonly beneficiary: { readonly name: Value; readonly address: Value; readonly countryCode: Value };
  };
}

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

export interface MoneyExchange extends Money {
  readonly destination: { readonly idProduct: Value };
  readonly details?: Beneficiary & { readonly reserveId?: Value };
}

/** Unlike a transfer between own accounts, an exchange without details has no `details` at all. */
export function convertMoneyExchangeToHMAC(request: MoneyExchange) {
  const details = { ...filledBeneficiary(request.details), reserveId: filled(request.details?.reserveId) };
  return {
    chargeProduct: charge(request),
    destination: { idProduct: request.destination.idProduct },
    transaction: money(request),
    details: Object.values(details).some(Boolean) ? details : undefined,
  };
}

export interface ServicePayment extends Charge {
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

export function convertPaymentToHmac(request: ServicePayment) {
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
  readonly transaction: Money['transaction'] & { readonly transactionType: string };
  readonly details: {
    readonly documentType: Value;
    readonly documentNumber: Value;
    readonly businessName: Value;
    readonly codeNPS: Value;
    readonly description?: Value;
  };
  readonly credentials: { readonly password: Value; readonly token: Value };
}

/** The only record that signs the credentials. */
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

function otherBank(request: OtherBankTransfer) {
  const { cci, owner, companyIDSelected } = request.destination;
  return {
    chargeProduct: charge(request),
    destination: { cci, owner, companyIDSelected },
    transaction: money(request),
  };
}

function filledBeneficiary(details?: Beneficiary) {
  return {
    description: filled(details?.description),
    beneficiaryName: filled(details?.beneficiaryName),
    beneficiaryDocumentType: filled(details?.beneficiaryDocumentType),
    beneficiaryDocumentNumber: filled(details?.beneficiaryDocumentNumber),
  };
}

/** An empty beneficiary is signed as it is, an empty description not at all. */
function givenBeneficiary(details: TransferDetails) {
  return {
    description: filled(details.description),
    beneficiaryName: details.beneficiaryName,
    beneficiaryDocumentType: details.beneficiaryDocumentType,
    beneficiaryDocumentNumber: details.beneficiaryDocumentNumber,
    servicePointName: filled(details.servicePointName),
  };
}

function filled(value: Value): Value {
  return value || undefined;
}

/** Fails on a missing amount, so that nothing goes out under a signature of no amount. */
function text(amount: string | number): string {
  return amount.toString();
}
