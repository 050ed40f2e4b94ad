/*
 * Pins down how both masks treat short, missing and oddly shaped input: a number of four
 * characters or fewer stays readable, and text without an "@" is still half hidden.
 */
import { ofuscarDocument, ofuscarEmail } from './ofuscar';

it.each([
  ['40000001', '****0001'],
  ['900001001', '*****1001'],
  ['1234', '1234'],
  ['123', '123'],
  [undefined, ''],
])('hides part of the number %s', (value, shown) => {
  expect(ofuscarDocument(value)).toBe(shown);
});

it.each([
  ['a@andina.pe', '*@andina.pe'],
  ['rosa1@andina.pe', 'ro***@andina.pe'],
  ['gustav@andina.pe', 'gus***@andina.pe'],
  ['@andina.pe', '@andina.pe'],
  ['no address', 'no ad*****'],
  [undefined, ''],
])('hides part of the address %s', (value, shown) => {
  expect(ofuscarEmail(value)).toBe(shown);
});
