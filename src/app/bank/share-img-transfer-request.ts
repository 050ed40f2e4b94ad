/** Asks for the picture of a domestic transfer's receipt. */
export const ShareImgTransferRequest = {
  createFormObject: ({ authorizationID, productId }: ShareImgTransferRequest): ShareImgTransferRequest => ({
    authorizationID,
    productId,
  }),
};

export interface ShareImgTransferRequest {
  readonly authorizationID: string | number;
  readonly productId: string;
}
