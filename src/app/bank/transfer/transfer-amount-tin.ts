import type { Product } from '@bank/product/product';
import { findCurrency } from '@shared/helpers/find-currency';

interface Commission {
  readonly amount?: number;
  readonly currencySymbol?: string;
}

/** Fees of the ways to another bank. */
export interface TransferCommission {
  readonly commissionCce: Commission;
  readonly commissionBcr: Commission;
}

interface AmountStep {
  readonly accountSelected: Pick<Product, 'id' | 'identifier' | 'shortDescription'>;
  readonly form: { readonly currency: string; readonly amount: string; readonly description: string };
  /** 0 when the transfer is free. */
  readonly commission: TransferCommission | 0;
}

/** The amount step's result, which the later steps of a domestic transfer need. */
export const TransferAmountTin = {
  createObject: ({ accountSelected, form, commission }: AmountStep) => ({
    chargeAccountName: accountSelected.shortDescription,
    chargeAccount: accountSelected.identifier,
    idProduct: accountSelected.id,
    symbol: findCurrency(form.currency)?.code ?? '',
    currency: form.currency,
    amount: form.amount,
    commission,
    // Only a first guess for another bank: the next step replaces it.
    total: Number(form.amount) + ((commission && commission.commissionCce.amount) || 0),
    description: form.description,
    reqNumber: 0,
    opDateTime: '0',
    constancy: false,
  }),
};
export type TransferAmountTin = ReturnType<typeof TransferAmountTin.createObject>;
