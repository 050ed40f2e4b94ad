/** A failure, in the form that monitoring expects. */
export interface ErrorReport {
  readonly name: string;
  /** The text or the failure itself. */
  readonly message: unknown;
  /** Empty when there is none. */
  readonly stack: string;
}
