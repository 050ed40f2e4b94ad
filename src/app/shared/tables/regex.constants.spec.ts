/*
 * Tests the field patterns in three ways: checking whole values, trimming while typing, and
 * removing tags.
 */
import { REGEX } from './regex.constants';

// `1.5` fails because decimals come as two digits, and 15 digits without commas exceed the limit
// of 14.
it.each([
  [
    'numericC',
    ['', '1234.56', '1,234.56', '1, 234.56', '12345678901234'],
    ['1.5', '123456789012345', '1234,56', '-1.00'],
  ],
  ['numericTA', ['0.01', '10', '1,000.00'], ['0', '000', '0.0', '00,0', '0,00']],
  ['alphanumericStrict', ['X123ñ'], ['X 123', 'Á1']],
  ['alphanumericSpecialStrict', ["O'Higgins 12-A (2.)", 'a/b+c?'], ['a_b', 'José']],
  ['description', ['Pago 1.5 ñ'], ['Pago-1', 'José']],
  ['cellphone', ['01-Anexo', 'José'], ['01 2', 'Perú']],
  ['account', ['Caja José-1.'], ['Perú', 'a/b']],
] as const)('allows in %s fields only what the bank accepts', (name, accepted, refused) => {
  const { regular } = REGEX[name];
  expect(accepted.filter((value) => !regular.test(value))).toEqual([]);
  expect(refused.filter((value) => regular.test(value))).toEqual([]);
});

// The `a` stays because the match must reach the end of the text.
it('drops only the disallowed characters at the end while the user types', () => {
  expect('12a34b '.replace(REGEX.numeric.reverse, '')).toBe('12a34');
});

// The unclosed `<br` matches through the `$` alternative.
it('removes the tags from a message and keeps its words', () => {
  expect('Se <b>guardó</b> todo<br'.replace(REGEX.textWithoutHtmlTag, '')).toBe('Se guardó todo');
});
