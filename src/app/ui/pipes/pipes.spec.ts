import { SecurityContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DomSanitizer } from '@angular/platform-browser';
import { FormatAccountPipe } from './format-account.pipe';
import { FormatDatePipe } from './format-date.pipe';
import { MaskPipe } from './mask.pipe';
import { MoneyOptions, MoneyPipe } from './money.pipe';
import { ObfuscateAccountPipe } from './obfuscate-account.pipe';
import { ProductTypePipe } from './product-type.pipe';
import { SafePipe } from './safe.pipe';
import { TitleCasePipe } from './title-case.pipe';

const GREEN = { positiveClass: 'green', negativeClass: 'red', html: true };

it.each<[number | string | null | undefined, MoneyOptions | undefined, string]>([
  [1234.5, undefined, 'S/ 1,234.50'],
  ['1234.5', undefined, 'S/ 1,234.50'],
  [-1234.5, undefined, '-S/ 1,234.50'],
  [1234.5, { currency: '$', decimal: undefined }, '$ 1,234.50'],
  [1234.5, { currency: '' }, ' 1,234.50'],
  [-5, { currency: '' }, '-5.00'],
  [1234567.891, undefined, 'S/ 1,234,567.89'],
  [3.7455, { decimal: 3 }, 'S/ 3.746'],
  [1234.5, { decimal: 0 }, 'S/ 1,235'],
  [1.005, undefined, 'S/ 1.01'],
  [2.675, undefined, 'S/ 2.68'],
  [999.995, undefined, 'S/ 1,000.00'],
  [-0.001, undefined, '-S/ 0.00'],
  ['', undefined, 'S/ 0.00'],
  ['0', undefined, 'S/ 0.00'],
  [undefined, undefined, '-'],
  [1234.5, { currency: undefined }, '-'],
  [150.25, GREEN, '<span class="green">S/ 150.25</span>'],
  [-20, GREEN, '<span class="red">-S/ 20.00</span>'],
  [0, GREEN, '<span class="green">S/ 0.00</span>'],
])('money: %s with %o reads "%s"', (value, options, text) => {
  expect(new MoneyPipe().transform(value, options)).toBe(text);
});

it.each([
  ['2024-03-05T14:07:09', undefined, '05/03/2024 - 2:07:09 pm'],
  ['2024-03-05', '', '05/03/2024 - 12:00:00 am'],
  ['2024-03-05T14:07:09', 'DD/MM/YYYY - h:mm A', '05/03/2024 - 2:07 PM'],
  ['hoy', undefined, '-'],
  [undefined, undefined, '-'],
])('date: %s by "%s" reads "%s"', (value, format, text) => {
  expect(new FormatDatePipe().transform(value, format)).toBe(text);
});

it.each([
  ['00312345678901234567', '003-123-456789012345-67', '003-*******567'],
  ['2003001234567', '200-3001234567', '200-*******567'],
  ['0031234567890123456', '0031234567890123456', '003-*******456'],
  ['12345', '12345', '123-*******345'],
  ['-', '-', '-'],
  ['', '', undefined],
  [undefined, undefined, undefined],
])('account %s: shown as "%s", masked as "%s"', (value, written, hidden) => {
  expect(new FormatAccountPipe().transform(value)).toBe(written);
  expect(new ObfuscateAccountPipe().transform(value)).toBe(hidden);
});

it.each([
  ['IMPACS', undefined, 'Cuenta Corriente'],
  ['SAVINGS', 'imgCard', './assets/icon/saving-account-card.svg'],
  ['ACCOUNT', undefined, ''],
] as const)('product %s: its %s is "%s"', (value, field, text) => {
  expect(new ProductTypePipe().transform(value, field)).toBe(text);
});

it.each([
  ['TEXTILES ÑUÑOA-SUR S.A.C.', 'Textiles Ñuñoa-Sur S.A.C.'],
  [undefined, ''],
])('title case: %s reads "%s"', (value, text) => {
  expect(new TitleCasePipe().transform(value)).toBe(text);
});

it('masks a stored account code', () => {
  const pipe = TestBed.inject(MaskPipe);
  expect(pipe.transform('00212300012345678912', '000-000-000000000000-00')).toBe('002-123-000123456789-12');
});

it('cleans the markup of a key, but not what the screen adds to it', () => {
  TestBed.configureTestingModule({ providers: [SafePipe] });
  const pipe = TestBed.inject(SafePipe);
  const face = pipe.transform('<b onclick="steal()">7</b><script>steal()</script>', 'html', '<x-ripple></x-ripple>');
  expect(TestBed.inject(DomSanitizer).sanitize(SecurityContext.HTML, face)).toBe('<b>7</b><x-ripple></x-ripple>');
  expect(() => pipe.transform('7', 'style')).toThrow('Invalid safe type specified: style');
});
