import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { InputHarness } from '@ui/input/input.harness';
import { SecretFieldsComponent, secretsForm } from './secret-fields.component';

it('takes only a whole code once the phone is no longer the token', async () => {
  TestBed.configureTestingModule({ providers: [{ provide: ModalController, useValue: {} }] });
  const form = secretsForm();
  const fixture = TestBed.createComponent(SecretFieldsComponent);
  const inputs = { form, needsToken: true, hasDigitalToken: true, msgInvalidPassword: signal('') };
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  form.controls.password.setValue('Empresa1*');
  expect(form.valid).toBe(true);

  fixture.componentRef.setInput('hasDigitalToken', false);
  await fixture.whenStable();
  for (const [code, isValid] of [
    ['', false],
    ['12', false],
    ['123456', true],
  ] as const) {
    await new InputHarness(fixture.nativeElement, 'clave Token').fill(code);
    expect(form.valid).toBe(isValid);
  }
});
