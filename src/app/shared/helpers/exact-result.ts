/** Removes the error of binary numbers: 1.15 × 3.9 is 4.484999999999999 here, and would lose a cent when shown. */
export const exactResult = (result: number): number => Number(result.toPrecision(15));
