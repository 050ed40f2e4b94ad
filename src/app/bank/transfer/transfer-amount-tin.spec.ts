/*
 * Checks that the amount step's result takes its symbol from the currency and its total from the
 * amount and the fee.
 */
import { TransferAmountTin } from './transfer-amount-tin';

const accountSelected = { id: 'P1', identifier: '0011-22', shortDescription: 'Corriente' };
const commission = {
  commissionCce: { amount: 7.5, currencySymbol: 'S/' },
  commissionBcr: { amount: 20, currencySymbol: 'S/' },
};

it('adds the fee to the typed amount', () => {
  const form = { currency: 'USD', amount: '100.00', description: 'Pago' };
  // 100 + 7.5: the fee of 20 in `commissionBcr` doesn't count here.
  expect(TransferAmountTin.createObject({ accountSelected, form, commission })).toMatchObject({
    symbol: '$',
    amount: '100.00',
    total: 107.5,
  });
  expect(TransferAmountTin.createObject({ accountSelected, form, commission: 0 }).total).toBe(100);
});
