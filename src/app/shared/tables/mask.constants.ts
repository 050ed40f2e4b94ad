/** The CCI, the 20 digits that name an account at any bank, as people read it. */
export const MASK_CCI = '000-000-000000000000-00';
