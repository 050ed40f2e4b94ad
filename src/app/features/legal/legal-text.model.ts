/** A block below a section, such as "6.1.". */
export interface LegalTextSubsection {
  readonly subtitle?: string;
  readonly content?: string;
}

/**
 * One section of a legal document. `content` and the items of `list` are simple markup. A section without `subtitle`
 * continues the one before it.
 */
export interface LegalTextSection {
  readonly title?: string;
  readonly subtitle?: string;
  readonly content?: string;
  readonly list?: readonly string[];
  readonly subcontents?: readonly LegalTextSubsection[];
}
