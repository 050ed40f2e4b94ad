import type { Product } from '@bank/product/product';

/** The account that pays, as the confirmation, the receipt and the detail show it. */
export const accountLines = (account?: Product | null): readonly (string | undefined)[] => [
  account?.company.name,
  account?.alias || [account?.description, account?.currency.description].filter(Boolean).join(' '),
  account?.identifier,
];
