/** A failure as monitoring wants to hear of it. */
export interface ErrorReport {
  readonly name: string;
  /** The text or the failure itself. */
  readonly message: unknown;
  /** Empty when there is none. */
  readonly stack: string;
}
