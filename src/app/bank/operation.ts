import type { ApiAnswer } from './api-answer';

export interface Amount {
  readonly amount: string | number;
  readonly currency: string;
}

/** Amount as histories and details show it. */
export interface ShownAmount {
  readonly amount: number;
  readonly currency: { readonly symbol: string; readonly description?: string };
}

/** The bank's note of an operation that it has taken in. */
export interface SavedOperation {
  readonly requestNumber: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly operationDateTime: string;
  readonly operationNumber?: string;
}

/** Where an operation stands: entered, signed, carried out. */
export interface OperationTracker {
  readonly step1?: { readonly operator: string; readonly createdDate: string };
  readonly step3?: { readonly status: string; readonly reason?: string | null };
  readonly signatures?: readonly { readonly signer: string; readonly status: string; readonly date?: string | null }[];
}

/** Stands in for a tracker that could not be read: a receipt shows without its steps rather than not at all. */
export const NO_TRACKER: ApiAnswer<OperationTracker> = { trackingId: '', data: [] as object };

/** Receipt as a JPEG picture in Base64. */
export interface ReceiptImage {
  readonly imgBase64: string;
}
