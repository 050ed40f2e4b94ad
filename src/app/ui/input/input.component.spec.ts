import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import type { InputKind } from '@ui/field/text-box.directive';
import { InputComponent } from './input.component';
import { InputHarness } from './input.harness';

@Component({
  selector: 'qno-page-under-test',
  imports: [InputComponent, ReactiveFormsModule],
  template: `
    <form [formGroup]="form()">
      <qno-input
        formControlName="field"
        label="Campo"
        [type]="type()"
        [mask]="mask()"
        maxlength="20"
        (qnoChange)="edits.push($event)"
      />
    </form>
  `,
})
class PageUnderTest {
  readonly type = signal<InputKind>('text');
  readonly mask = signal('');
  readonly form = signal(page());
  readonly edits: string[] = [];
}

const page = (value: unknown = '') =>
  new FormGroup({
    field: new FormControl(value, [Validators.required, Validators.minLength(3), Validators.pattern(/^[a-z]*$/)]),
  });

async function open(value?: unknown, type: InputKind = 'text', mask = '') {
  const fixture = TestBed.createComponent(PageUnderTest);
  fixture.componentInstance.type.set(type);
  fixture.componentInstance.mask.set(mask);
  fixture.componentInstance.form.set(page(value));
  await fixture.whenStable();
  return { fixture, ...fixture.componentInstance, field: new InputHarness(fixture.nativeElement, 'Campo') };
}

it.each([
  ['currency', '', 0, ''],
  ['currency', '', '0', '0.00'],
  ['currency', '', 1234.5, '1,234.50'],
  ['currency', '', '1.005', '1.01'],
  ['currency', '', 'sin monto', 'sin monto'],
  ['tel', '000-0000000000', '2003001234567', '200-3001234567'],
  ['text', '', null, ''],
] as const)('in a field "%s" under "%s" the form shows %s as "%s"', async (type, mask, written, shown) => {
  const { field, form, edits } = await open(written, type, mask);
  expect(field.value).toBe(shown);
  expect(form().value.field).toBe(written);
  expect(edits).toEqual([]);
});

it('says what is missing when the page checks its form, and goes along with a new form', async () => {
  const { fixture, form, field } = await open();
  expect(field.error).toBe('');
  form().controls.field.markAsDirty();
  form().controls.field.updateValueAndValidity();
  await fixture.whenStable();
  expect(field.error).toBe('El campo es obligatorio');

  form.set(page('caja'));
  await fixture.whenStable();
  expect([field.value, field.error]).toEqual(['caja', '']);
  form().controls.field.disable();
  await fixture.whenStable();
  expect(fixture.nativeElement.querySelector('input').disabled).toBe(true);
});

it.each([
  ['1', 'Ingrese mínimo 3 caracteres'],
  ['123', 'El formato del valor es inválido'],
  ['abc', ''],
])('says of "%s": "%s"', async (text, error) => {
  const { fixture, field, form } = await open();
  await field.fill(text);
  await fixture.whenStable();
  expect(field.error).toBe(error);
  expect(form().value.field).toBe(text);
});

it('gives the form a complete address at once, without the blank that a keyboard adds', async () => {
  const { fixture, form, field } = await open('', 'email');
  const box: HTMLInputElement = fixture.nativeElement.querySelector('input');
  box.focus();
  box.value = 'ana@empresa.pe ';
  box.dispatchEvent(new Event('input'));
  expect(form().value.field).toBe('ana@empresa.pe');
  box.blur();
  await fixture.whenStable();
  expect(field.value).toBe('ana@empresa.pe');
});

it('keeps an amount selected when the first tap selects it', async () => {
  const { fixture } = await open(12.5, 'currency');
  const box: HTMLInputElement = fixture.nativeElement.querySelector('input');
  box.dispatchEvent(new Event('mousedown'));
  box.select();
  box.click();
  expect([box.selectionStart, box.selectionEnd]).toEqual([0, 5]);
});

it('corrects a word that the keyboard still holds only for the form, and shows it when the user leaves', async () => {
  const { fixture, form, field } = await open('');
  const box: HTMLInputElement = fixture.nativeElement.querySelector('input');
  box.focus();
  box.value = 'caja  chica de la oficina';
  box.dispatchEvent(new InputEvent('input', { isComposing: true }));
  await fixture.whenStable();
  expect([field.value, form().value.field]).toEqual(['caja  chica de la oficina', 'caja chica de la ofi']);
  box.blur();
  await fixture.whenStable();
  expect(field.value).toBe('caja chica de la ofi');
});
