/** A company that the user may act for. */
export interface Company {
  readonly id: string;
  readonly name?: string;
  readonly documentType?: string;
  /** Tax number (RUC). */
  readonly documentNumber?: string;
}
