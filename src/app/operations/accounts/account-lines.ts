import type { Product } from '@bank/product/product';
import { joinTexts } from '@shared/helpers/join-texts';

/** Texts about the account that pays, for the confirmation, the receipt and the detail. */
export const accountLines = (account?: Product | null): readonly (string | undefined)[] => [
  account?.company.name,
  account?.alias || joinTexts(account?.description, account?.currency.description),
  account?.identifier,
];
