import { rateDialog } from './rate-dialog';

it.each([
  ['BETTER', /VENTA: <b>3.712<\/b>/],
  ['WORST', /VENTA: <b>3.712<\/b>/],
  ['SAME', /5 minutos más/],
] as const)('offers a %s rate and the way back', (comparison, message) => {
  expect(rateDialog(comparison, { operation: 'VENTA', rate: 3.712 }, 'No, volver')).toMatchObject({
    message: expect.stringMatching(message),
    buttonSecondShow: true,
    buttonSecondLabel: 'No, volver',
  });
});
