/*
 * Tests the select field inside a small form, watching the control's value, the emitted options
 * and the text shown. Each test sets the options, waits for the field to settle and then compares.
 * Choices are made by the field itself, through the harness or, in the last test, through a
 * replaced sheet opener.
 */
import { Component, signal } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { provideIonicAngular } from '@ionic/angular/provide';
import type { SelectOption } from '@shared/tables/select-option';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
import { SelectComponent } from './select.component';
import { SelectHarness } from './select.harness';

/**
 * Only this account has an alias, so the field shows "Planilla" for it but the label for the
 * other.
 */
const PAYROLL = { label: 'Cuenta Corriente 1', value: 'a1', object: { alias: 'Planilla', identifier: '200-1' } };
const SUPPLIERS = { label: 'Cuenta Corriente 2', value: 'a2', object: { identifier: '200-2' } };

@Component({
  selector: 'qno-account-form',
  imports: [ReactiveFormsModule, SelectComponent],
  template: `
    <qno-select
      [formControl]="account"
      [type]="type()"
      [options]="options()"
      placeholder="Selecciona una cuenta"
      (qnoSelectOption)="heard.push($event)"
    />
  `,
})
class AccountForm {
  readonly account = new FormControl<unknown>('');
  readonly type = signal<'radio' | 'form' | 'check'>('radio');
  readonly options = signal<readonly SelectOption[]>([]);
  readonly heard: unknown[] = [];
  /**
   * Values that the control reports through `valueChanges`, while `heard` holds what the field
   * emits.
   */
  readonly writes: unknown[] = [];
}

let fixture: ComponentFixture<AccountForm>;
let form: AccountForm;
const shown = () => new SelectHarness(fixture, 'Selecciona una cuenta').text;
/**
 * The field takes an only option in a timeout. The first wait lets its effect start that timeout,
 * the timeout here ends after it, and the last wait draws the result.
 */
const settle = async () => {
  await fixture.whenStable();
  await new Promise((resolve) => setTimeout(resolve));
  await fixture.whenStable();
};

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideIonicAngular()] });
  fixture = TestBed.createComponent(AccountForm);
  form = fixture.componentInstance;
  form.account.valueChanges.subscribe((value) => form.writes.push(value));
});

// The same account reaches the form as its value, as the identifier of its record or as a list of
// one value.
it.each([
  ['radio', 'a1', PAYROLL, 'Planilla'],
  ['form', '200-1', PAYROLL, 'Planilla'],
  ['check', ['a1'], [PAYROLL], 'Cuenta seleccionada'],
] as const)('chooses the only account and emits it (%s)', async (type, value, choice, text) => {
  form.type.set(type);
  form.options.set([PAYROLL]);
  await settle();
  expect(form.account.value).toEqual(value);
  expect(form.heard).toEqual([choice]);
  expect(shown()).toBe(text);
});

it('does not change a restored form whose account is the only one', async () => {
  // Without an event this write stays out of `writes`, so an entry there could only come from the
  // field.
  form.account.setValue('a1', { emitEvent: false });
  form.options.set([PAYROLL]);
  await settle();
  expect(form.writes).toEqual([]);
  // The value already matches, so the field only emits a marked copy of the option.
  expect(form.heard).toEqual([{ ...PAYROLL, restored: true }]);
});

it('gives the form the chosen accounts in the order of the list', async () => {
  form.type.set('check');
  form.options.set([PAYROLL, SUPPLIERS]);
  await settle();
  // Named in reverse on purpose: the harness filters the options, so the result is still `a1`,
  // `a2`.
  new SelectHarness(fixture, 'Selecciona una cuenta').choose(SUPPLIERS.label, PAYROLL.label);
  await settle();
  expect(form.account.value).toEqual(['a1', 'a2']);
  expect(shown()).toBe('Cuentas seleccionadas');
});

it('replaces the account when the next company has only one', async () => {
  form.options.set([PAYROLL]);
  await settle();
  // `a2` differs from the held `a1`, so this counts as a new choice and not as a restored one.
  form.options.set([SUPPLIERS]);
  await settle();
  expect(form.account.value).toBe('a2');
  expect(shown()).toBe('Cuenta Corriente 2');
});

it('shows the placeholder when the account is no longer among the options', async () => {
  form.account.setValue('a1');
  form.options.set([PAYROLL, SUPPLIERS]);
  await settle();
  expect(shown()).toBe('Planilla');
  // Two options again, so the field chooses none by itself and finds no text for `a1`.
  form.options.set([SUPPLIERS, { label: 'Cuenta Corriente 3', value: 'a3' }]);
  await settle();
  expect(shown()).toBe('Selecciona una cuenta');
});

it('takes no choice while "Continuar" holds its page', async () => {
  // Stands for a sheet that has already closed with a choice, so no real one is opened.
  const closing = Promise.resolve({ data: { action: 'selected', item: SUPPLIERS } });
  vi.spyOn(TestBed.inject(SheetOpenerService), 'open').mockResolvedValue({ closing } as never);
  form.options.set([PAYROLL, SUPPLIERS]);
  await settle();
  const content = document.createElement('ion-content');
  // The field looks for a held `ion-content` among its ancestors, so the fixture is moved into
  // one.
  fixture.nativeElement.replaceWith(content);
  content.append(fixture.nativeElement);
  // Held comes first: the control must still be empty then, which a choice made earlier would
  // hide.
  for (const [isHeld, chosen] of [
    [true, ''],
    [false, 'a2'],
  ] as const) {
    content.toggleAttribute('inert', isHeld);
    fixture.nativeElement.querySelector('[role=combobox]').click();
    await settle();
    expect(form.account.value).toBe(chosen);
  }
  // The test put this element into the document itself, so it also takes it out.
  content.remove();
});
