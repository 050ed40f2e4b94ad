import type { ApiAnswer } from './api-answer';
import { needed, type Outline } from './outline';

export interface Amount {
  readonly amount: string | number;
  readonly currency: string;
}

/** Amount in histories and details. */
export interface ShownAmount {
  readonly amount?: number;
  readonly currency: { readonly symbol?: string; readonly description?: string };
}

/** One operation of a history. */
export const OPERATION: Outline<ShownAmount> = { currency: {} };

/** The bank's confirmation that it received an operation. */
export interface SavedOperation {
  readonly requestNumber: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly operationDateTime: string;
  readonly operationNumber?: string;
}

/** The steps of an operation: entered, signed, completed. */
export interface OperationTracker {
  readonly step1?: { readonly operator?: string; readonly createdDate?: string };
  readonly step3?: { readonly status?: string; readonly reason?: string };
  readonly signatures?: readonly { readonly signer?: string; readonly status?: string; readonly date?: string }[];
}

/** Used when the tracker can't be loaded: a receipt is then shown without its steps. */
export const NO_TRACKER: ApiAnswer<OperationTracker> = { trackingId: '', data: [] as object };

/** Receipt as a JPEG picture in Base64. */
export interface ReceiptImage {
  readonly imgBase64: string;
}

export const RECEIPT_IMAGE: Outline<ReceiptImage> = { imgBase64: needed() };
