import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { FormHelper } from './form.helper';

it('shows the errors of empty required fields only', () => {
  const empty = () => new FormControl('', Validators.required);
  const form = new FormGroup({
    name: empty(),
    ticket: new FormControl('abc', Validators.pattern(/^\d+$/)),
    address: new FormGroup({ city: empty() }),
    phones: new FormArray([empty()]),
  });

  expect(FormHelper.validateAllFormFields(form)).toBe(form);

  const { name, ticket, address, phones } = form.controls;
  const shown = [name, ticket, address.controls.city, phones.at(0)].map(({ touched, dirty }) => touched && dirty);
  expect(shown).toEqual([true, false, true, false]);
  expect(form.touched || form.dirty || address.touched).toBe(false);
});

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
