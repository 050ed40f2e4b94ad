interface FieldPattern {
  /** Checks the whole value. An empty text passes: only the required rule reports it. */
  readonly regular: RegExp;
  /** Finds the characters that a field removes while the user types: those not allowed, at the end. */
  readonly reverse?: RegExp;
}

/** Characters that fields accept. */
export const REGEX = {
  numeric: { regular: /^[0-9]*$/, reverse: /[^0-9]*$/ },
  /** An amount, with or without commas between thousands. */
  numericC: { regular: /^[0-9]{0,14}(,\s?[0-9]{3})*(\.[0-9]{2})*$/ },
  /** An amount that is not zero. */
  numericTA: { regular: /^(?!0+([.,]0{1,2})?$)[0-9]{0,14}(,\s?[0-9]{3})*(\.[0-9]{2})*$/ },
  alphanumericStrict: { regular: /^[a-zA-Z0-9ñÑ]*$/, reverse: /[^a-zA-Z0-9ñÑ]*$/ },
  alphanumericSpecialStrict: { regular: /^[a-zA-Z0-9ñÑ\-?(),'+\s./]*$/, reverse: /[^a-zA-Z0-9ñÑ\-?(),'+\s./]*$/ },
  description: { regular: /^[0-9a-zA-ZñÑ\s.]*$/, reverse: /[^0-9a-zA-ZñÑ\s.]*$/ },
  /** Accepts á, é, í, ó and ñ, but not ú, which the bank refuses here. */
  cellphone: { regular: /^[0-9a-zA-Zá-óÁ-Ó-]*$/, reverse: /[^0-9a-zA-Zá-óÁ-Ó-]*$/ },
  account: { regular: /^[0-9a-zA-Zá-óÁ-Ó\-\s.]*$/, reverse: /[^0-9a-zA-Zá-óÁ-Ó\-\s.]*$/ },
  text: { regular: /^[0-9a-zA-ZñÑ\s]*$/, reverse: /[^0-9a-zA-ZñÑ\s]*$/ },
  /** Finds every tag of a text, also one that is not closed. */
  textWithoutHtmlTag: /<\/?[^>]+(>|$)/g,
} as const satisfies Record<string, FieldPattern | RegExp>;
