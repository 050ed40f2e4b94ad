interface FieldPattern {
  /** Validator of the whole value; the empty text passes, so that only the required rule reports it. */
  readonly regular: RegExp;
  /** Matches what a field drops while the user types: the disallowed characters at the end. */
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
  /** The ranges hold á, é, í, ó and ñ, but not ú: the bank refuses it here. */
  cellphone: { regular: /^[0-9a-zA-Zá-óÁ-Ó-]*$/, reverse: /[^0-9a-zA-Zá-óÁ-Ó-]*$/ },
  account: { regular: /^[0-9a-zA-Zá-óÁ-Ó\-\s.]*$/, reverse: /[^0-9a-zA-Zá-óÁ-Ó\-\s.]*$/ },
  text: { regular: /^[0-9a-zA-ZñÑ\s]*$/, reverse: /[^0-9a-zA-ZñÑ\s]*$/ },
  /** For `replace`: every tag of a text, one left open at its end included. */
  textWithoutHtmlTag: /<\/?[^>]+(>|$)/g,
} as const satisfies Record<string, FieldPattern | RegExp>;
