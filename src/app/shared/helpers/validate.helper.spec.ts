import { ValidateHelper } from './validate.helper';

it('treats a missing flag differently from an empty one', () => {
  expect([undefined, null, 'no'].map((value) => ValidateHelper.toBoolean(value, true))).toEqual([false, true, 'no']);
  expect([false, 'x', null].map((value) => ValidateHelper.boolToZeroOrOne(value))).toEqual(['0', '1', '0']);
  expect(ValidateHelper.boolToZeroOrOne(null, '-')).toBe('-');
});

it.each([
  [' abc ', 'abc'],
  ['\u00a0 ', '-'],
  [0, '0'],
  [1.5, '1.5'],
  [true, '-'],
  [null, '-'],
  [{}, '-'],
])('reads %j as the text "%s"', (value, text) => {
  expect(ValidateHelper.toString(value, '-')).toBe(text);
});

it.each([
  ['0', 0],
  [-0, 0],
  ['0.00', null],
  [' 12.50 ', 12.5],
  ['1e3', 1000],
  ['0x1A', 26],
  ['1,5', null],
  ['', null],
  [true, 1],
  [false, null],
  [[5], 5],
  [{}, null],
  [undefined, null],
])('reads %j as the number %s', (value, number) => {
  expect(ValidateHelper.toNumber(value)).toBe(number);
});

it('gives the default for a value that is no list or number', () => {
  const list = [1];
  expect(ValidateHelper.toArray(list)).toBe(list);
  expect(ValidateHelper.toArray({ length: 1 })).toEqual([]);
  expect(ValidateHelper.toNumber('0.00', 0)).toBe(0);
});

it.each([
  ['Hola 👋🏽  mundo ✅', 'Hola mundo '],
  ['1️⃣', ''],
  ['© ©\uFE0F', '© '],
  ['“Pago” — 5 €, "ñandú"', 'Pago 5 , "ñandú"'],
  ['⭐\uFE0F❤\uFE0F', '\uFE0F\uFE0F'],
  [' a \t\n b ', ' a b '],
])('removes the emoji from %j', (text, plain) => {
  expect(ValidateHelper.replaceEmoji(text)).toBe(plain);
});
