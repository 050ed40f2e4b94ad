/** Groups the 20 digits of a CCI, the number that an account has for other banks. */
export const MASK_CCI = '000-000-000000000000-00';
