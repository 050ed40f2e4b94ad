/** Number of a request as the caller holds it. */
type OperationNumber = string | number;

/** Detail and steps of a domestic operation. */
export const HistoryDetailRequest = {
  createFormObject: (authorizationId: OperationNumber, productChargeId: string) => ({
    productChargeId,
    authorizationId,
  }),
};
export type HistoryDetailRequest = ReturnType<typeof HistoryDetailRequest.createFormObject>;

/** Steps of a transfer abroad, asked for from the history. */
export const HistoryAbroadDetailRequest = {
  createFormObject: (transferAbroadNumber: OperationNumber, companyID: string) => ({ companyID, transferAbroadNumber }),
};
export type HistoryAbroadDetailRequest = ReturnType<typeof HistoryAbroadDetailRequest.createFormObject>;

/** Detail and steps of a transfer abroad, asked for from its receipt. */
export const TrackerTransferAbroadRequest = {
  createFormObject: (transferAbroadNumber: OperationNumber, companyID: string) => ({ transferAbroadNumber, companyID }),
};
export type TrackerTransferAbroadRequest = ReturnType<typeof TrackerTransferAbroadRequest.createFormObject>;

/** Picture of the receipt of a transfer abroad. */
export const ShareImgTransferAbroadRequest = {
  createObjectDefault: (status: string, transferAbroadNumber: OperationNumber, companyID: string) => ({
    status,
    companyID,
    transferAbroadNumber,
  }),
};
export type ShareImgTransferAbroadRequest = ReturnType<typeof ShareImgTransferAbroadRequest.createObjectDefault>;
