import type { Product } from '@bank/product/product';

interface Commission {
  readonly amount: number;
  readonly currencySymbol: string;
}

/** Price of a transfer by either way to another bank. */
export interface TransferCommission {
  readonly commissionCce: Commission;
  readonly commissionBcr: Commission;
}

interface AmountStep {
  readonly accountSelected: Pick<Product, 'id' | 'identifier' | 'shortDescription'>;
  readonly form: { readonly currency: string; readonly amount: string; readonly description: string };
  /** 0 when the transfer costs nothing. */
  readonly commission: TransferCommission | 0;
}

/** What the amount step hands to the later steps of a domestic transfer. */
export const TransferAmountTin = {
  createObject: ({ accountSelected, form, commission }: AmountStep) => ({
    chargeAccountName: accountSelected.shortDescription,
    chargeAccount: accountSelected.identifier,
    idProduct: accountSelected.id,
    symbol: form.currency === 'PEN' ? 'S/' : '$',
    currency: form.currency,
    amount: form.amount,
    commission,
    // The price through CCE counts here for BCR too; the step after this one puts its own total in place.
    total: Number(form.amount) + (commission ? commission.commissionCce.amount : 0),
    description: form.description,
    reqNumber: 0,
    opDateTime: '0',
    constancy: false,
  }),
};
export type TransferAmountTin = ReturnType<typeof TransferAmountTin.createObject>;
