import { maskedEmail } from './masked-email';

it.each([
  ['gerencia@example.com', 'ger****@example.com'],
  ['julio@example.com', 'jul*@example.com'],
  ['ana@example.com', 'ana*@example.com'],
  ['ana', ''],
  [undefined, ''],
])('hides a part of %s', (address, shown) => {
  expect(maskedEmail(address)).toBe(shown);
});
