/** One option of a picker. Pickers tell options apart by the identity of `value`. */
export interface SelectOption<Value = unknown, Item = unknown> {
  readonly label: string;
  readonly value: Value;
  /** The record behind the option, such as the account. Its `alias` takes the place of the label. */
  readonly object?: Item;
  /** A further line, such as the balance. */
  readonly detail?: string;
  readonly disabled?: boolean;
  /**
   * Set on an only option that a picker took by itself although the form held it already. The page may still load
   * what hangs on it, but must not reset fields that the user has filled.
   */
  readonly restored?: true;
}
