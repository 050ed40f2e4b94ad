/** The first and the last four characters of an account number. Analytics must not learn the others. */
export const maskedAccount = (number = ''): string =>
  number.slice(0, 4) + '*'.repeat(Math.max(0, number.length - 8)) + number.slice(4).slice(-4);
