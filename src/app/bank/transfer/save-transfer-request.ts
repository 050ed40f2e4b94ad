import { type DeviceEvidence, EMPTY_AUTHORIZATION, EMPTY_CLIENT } from '@bank/save-operation';
import { ValidateHelper } from '@shared/helpers/validate.helper';

/** Data of the domestic transfer that the user confirms. */
export interface TransferToSave {
  readonly idProduct: string;
  readonly amount: number;
  readonly currency: string;
  /** Missing if the fee of another bank is unknown. */
  readonly total?: number;
  readonly description: string;
  readonly beneficiaryName: string;
  readonly beneficiaryDocumentType: string;
  readonly beneficiaryDocumentNumber: string;
  readonly servicePointName: string;
  /** Empty when the transfer isn't saved as a frequent one. */
  readonly nameFreqOp?: string;
  readonly password?: string;
  readonly token?: string;
  /** "D" for the digital token of this phone, "F" for a physical token. */
  readonly tokenType?: string;

  /** Own accounts. With `useCVD` the transfer exchanges currency at a reserved rate. */
  readonly destIdProduct?: string;
  readonly useCVD?: boolean;
  readonly reserveId?: string | number;
  readonly exchangeRate?: string | number;

  /** Same bank: account number; other bank: CCI. */
  readonly destinyAccount?: string;
  readonly accountType?: string;
  readonly accountTypeCurrency?: string;

  /** Other bank. The last four are missing when the transfer goes through the central bank (BCR). */
  readonly companyID?: string;
  readonly owner?: boolean;
  readonly operationNumber?: string | number;
  readonly commissionCCE?: string | number;
  readonly commissionQNO?: string | number;
  readonly movementType?: string | number;
}

/** `monitor` is the device-risk data, `csid` the id of the collector's session. */
type SaveArguments = [
  data: TransferToSave,
  monitor: unknown,
  ticket: string,
  csid: string | null,
  deviceInfo: DeviceEvidence,
];

/** Transfer between own accounts, with or without a reserved rate. */
export const SaveTransferRequestOwn = {
  createFormObjectOwn: (...save: SaveArguments) => {
    const [{ useCVD, reserveId, exchangeRate }] = save;
    return ownTransfer(save, { useCVD, reserveId, exchangeRate });
  },
};
export type SaveTransferRequestOwn = ReturnType<typeof SaveTransferRequestOwn.createFormObjectOwn>;

/** Transfer between own accounts from the simple pages, which have no reserved rate. */
export const SaveTransferOwnCamRequest = {
  createFormObjectOwn: (...save: SaveArguments) => ownTransfer(save, {}),
};
export type SaveTransferOwnCamRequest = ReturnType<typeof SaveTransferOwnCamRequest.createFormObjectOwn>;

/** Transfer to a third party at this bank. */
export const SaveTransferRequest = {
  createFormObject: (...[data, monitor, ticket, csid, device]: SaveArguments) => ({
    chargeProduct: { idProduct: data.idProduct },
    destination: {
      accountType: data.accountType,
      currency: ValidateHelper.toString(data.accountTypeCurrency, data.currency),
      accountNumber: data.destinyAccount,
    },
    transaction: thirdTransaction(data, ticket),
    details: { ...beneficiary(data), servicePointName: data.servicePointName },
    ...thirdApproval(data, monitor, csid, device),
  }),
};
export type SaveTransferRequest = ReturnType<typeof SaveTransferRequest.createFormObject>;

/** Transfer to another bank in Peru. */
export const SaveTransferTinObRequest = {
  createFormObject: (...[data, monitor, ticket, csid, device]: SaveArguments) => ({
    chargeProduct: { idProduct: data.idProduct },
    destination: { companyIDSelected: data.companyID, cci: data.destinyAccount, owner: data.owner },
    transaction: thirdTransaction(data, ticket),
    details: {
      ...beneficiary({ ...data, beneficiaryDocumentType: data.beneficiaryDocumentType || 'UNDEFINED' }),
      operationNumber: data.operationNumber,
      commissionCCE: data.commissionCCE,
      commissionQNO: data.commissionQNO,
      movementType: data.movementType,
      servicePointName: data.servicePointName,
    },
    ...thirdApproval(data, monitor, csid, device),
  }),
};
export type SaveTransferTinObRequest = ReturnType<typeof SaveTransferTinObRequest.createFormObject>;

/** The same requests for the simple pages. */
export const SaveTransferCamRequest = SaveTransferRequest;
export const SaveTransferCamObRequest = SaveTransferTinObRequest;

function ownTransfer<Rate extends object>([data, monitor, ticket, csid, device]: SaveArguments, reservedRate: Rate) {
  return {
    chargeProduct: { idProduct: data.idProduct },
    destination: { idProduct: data.destIdProduct },
    transaction: {
      executionType: 'AUTOMATIC',
      amount: data.amount,
      currency: data.currency,
      // Not the record's total: for an exchange, that is in the other currency.
      chargeAmount: { total: data.amount, currency: data.currency },
      ticketExchangeRate: ticket,
      frequentOperation: { name: data.nameFreqOp },
    },
    details: { ...beneficiary(data), servicePointName: data.servicePointName, ...reservedRate },
    authorization: EMPTY_AUTHORIZATION,
    credentials: { password: data.password, keyboard: null },
    clientData: { ...EMPTY_CLIENT, csid, monitor },
    evidenceData: { ...device },
  };
}

function beneficiary(data: TransferToSave) {
  const { description, beneficiaryName, beneficiaryDocumentType, beneficiaryDocumentNumber } = data;
  return { description, beneficiaryName, beneficiaryDocumentType, beneficiaryDocumentNumber };
}

function thirdTransaction(data: TransferToSave, ticket: string) {
  return {
    deferredDate: null,
    executionType: 'AUTOMATIC',
    amount: data.amount,
    currency: data.currency,
    ticketExchangeRate: ticket,
    frequentOperation: { name: data.nameFreqOp },
  };
}

/** Transfers to other people need a token code as well as the password. */
function thirdApproval(data: TransferToSave, monitor: unknown, csid: string | null, device: DeviceEvidence) {
  return {
    authorization: EMPTY_AUTHORIZATION,
    credentials: { password: data.password, keyboard: null, token: data.token },
    clientData: { ...EMPTY_CLIENT, monitor, csid },
    tokenType: data.tokenType,
    evidenceData: { ...device },
  };
}
