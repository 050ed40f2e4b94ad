/** Number of an operation. */
type OperationNumber = string | number;

/** Asks for the detail and the steps of a domestic operation. */
export const HistoryDetailRequest = {
  createFormObject: (authorizationId: OperationNumber, productChargeId: string) => ({
    productChargeId,
    authorizationId,
  }),
};
export type HistoryDetailRequest = ReturnType<typeof HistoryDetailRequest.createFormObject>;

/** Asks for the steps of a transfer abroad from the history. */
export const HistoryAbroadDetailRequest = {
  createFormObject: (transferAbroadNumber: OperationNumber, companyID: string) => ({ companyID, transferAbroadNumber }),
};
export type HistoryAbroadDetailRequest = ReturnType<typeof HistoryAbroadDetailRequest.createFormObject>;

/** Asks for the detail and the steps of a transfer abroad from its receipt. */
export const TrackerTransferAbroadRequest = {
  createFormObject: (transferAbroadNumber: OperationNumber, companyID: string) => ({ transferAbroadNumber, companyID }),
};
export type TrackerTransferAbroadRequest = ReturnType<typeof TrackerTransferAbroadRequest.createFormObject>;

/** Asks for the picture of a transfer abroad's receipt. */
export const ShareImgTransferAbroadRequest = {
  createObjectDefault: (status: string, transferAbroadNumber: OperationNumber, companyID: string) => ({
    status,
    companyID,
    transferAbroadNumber,
  }),
};
export type ShareImgTransferAbroadRequest = ReturnType<typeof ShareImgTransferAbroadRequest.createObjectDefault>;
