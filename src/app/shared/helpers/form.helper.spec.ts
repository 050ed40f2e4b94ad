import { FormControl } from '@angular/forms';
import { FormHelper } from './form.helper';

it.each([
  ['ana.perez+caja@empresa.com.pe', true],
  ['ana@empresa', true],
  ['', true],
  [null, true],
  ['ana@empresa@com', false],
  ['ana', false],
  ['@empresa.com', false],
  ['ana@mi-empresa.com', false],
  ['ana@empresa.c', false],
  ['ana@empresa.com.', false],
  ['ana@', false],
  ['ana perez@empresa.com', false],
  ['ana@empresa.com ', false],
  ['añá@empresa.com', false],
])('e-mail address %s: %s', (address, valid) => {
  expect(FormHelper.emailValidator()(new FormControl(address))).toEqual(valid ? null : { emailCustom: true });
});
