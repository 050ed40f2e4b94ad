import type { Product } from '@bank/product/product';
import { joinTexts } from '@shared/helpers/join-texts';

/** The name that the user gave to an account, or else its kind. */
export const accountName = ({ alias, shortDescription }: Pick<Product, 'alias' | 'shortDescription'>): string =>
  alias || joinTexts('Cuenta', shortDescription);

/** Name and number of an account. */
export const accountTexts = (account?: Product): readonly (string | undefined)[] =>
  account ? [accountName(account), account.identifier] : [];

/** The same below the name of its company. */
export const companyAccountTexts = (account?: Product): readonly (string | undefined)[] | undefined =>
  account && [account.company.name, ...accountTexts(account)];
