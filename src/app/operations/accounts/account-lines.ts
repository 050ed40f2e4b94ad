import type { Product } from '@bank/product/product';

/** Texts about the account that pays, for the confirmation, the receipt and the detail. */
export const accountLines = (account?: Product | null): readonly (string | undefined)[] => [
  account?.company.name,
  account?.alias || [account?.description, account?.currency.description].filter(Boolean).join(' '),
  account?.identifier,
];
