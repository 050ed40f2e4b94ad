/** One option of a picker. Two options are the same when their `value` is. */
export interface SelectOption<Value = unknown, Item = unknown> {
  readonly label: string;
  readonly value: Value;
  /** The record behind the option, such as the account. Its `alias` is shown instead of the label. */
  readonly object?: Item;
  /** A further line, such as the balance. */
  readonly detail?: string;
  readonly disabled?: boolean;
  /**
   * The picker took its only option by itself, and the form already held it. The page may load what depends on the
   * option, but must not reset fields that the user has filled.
   */
  readonly restored?: true;
}
