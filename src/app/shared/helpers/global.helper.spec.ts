import { GlobalHelper } from './global.helper';

it.each([
  ['ALFA BETA', 0, ' ', 'ALFA'],
  ['ALFA BETA', 1, ' ', 'BETA'],
  ['ALFA BETA', 2, ' ', ''],
  [' ALFA', 0, ' ', ''],
  ['ALFA/BETA', 1, '/', 'BETA'],
  [undefined, 0, ' ', ''],
])('cuts %s: block %i at "%s" is "%s"', (text, block, separator, piece) => {
  expect(GlobalHelper.truncateString(text, block, separator)).toBe(piece);
});

it.each([
  [0.125, 2, 0.13],
  [1.005, 2, 1],
  [-2.5, 0, -2],
  [322 / 844 + 0.02, 4, 0.4015],
  [NaN, 2, 0],
  [undefined, 2, 0],
])('rounds %d to %i decimals', (value, decimals, rounded) => {
  expect(GlobalHelper.roundedToFixed(value, decimals)).toBe(rounded);
});

it('gives an empty list for anything that is not a list', () => {
  const accounts = ['a'];
  expect(GlobalHelper.toArray(accounts)).toBe(accounts);
  expect([undefined, { 0: 'a', length: 1 }, 'a'].map((value) => GlobalHelper.toArray(value))).toEqual([[], [], []]);
});
