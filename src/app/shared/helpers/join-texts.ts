/** The texts that are there, with a space between them: "Cuenta Corriente Soles". */
export const joinTexts = (...texts: readonly (string | number | null | undefined)[]): string =>
  texts.filter(Boolean).join(' ');
