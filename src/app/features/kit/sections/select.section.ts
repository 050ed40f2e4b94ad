import { Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { SelectComponent } from '@ui/select/select.component';

const account = (id: number, alias?: string) => ({
  label: `Cuenta Corriente ${id}`,
  value: { id: `${id}` },
  object: { alias, identifier: `200-${3001234000 + id}` },
  detail: `Saldo: S/ ${id * 1200}.50`,
});

@Component({
  selector: 'qno-select-section',
  imports: [ReactiveFormsModule, SelectComponent],
  template: `
    <qno-select
      [formControl]="company"
      isAlignCenter
      placeholder="Selecciona una empresa"
      header="Selecciona una empresa"
      [options]="companies"
    />
    <qno-select
      [formControl]="charge"
      label="Cuenta de cargo"
      required
      placeholder="Selecciona una cuenta"
      header="Selecciona la cuenta de cargo"
      [actionText]="charge.value ? 'Cambiar' : 'Elegir'"
      [options]="accounts"
      (qnoSelectOption)="chosen.set($event.object.identifier)"
    />
    <output>{{ chosen() }}</output>
    <qno-select
      [formControl]="all"
      label="Cuentas"
      type="check"
      checkboxAll
      placeholder="Seleccionar Cuentas"
      header="Selecciona una o varias cuentas"
      [options]="many"
      (qnoSelectOption)="count.set($event.length)"
    />
    <output>{{ count() }}</output>
    <qno-select [formControl]="one" label="Una de muchas" header="Selecciona una cuenta" [options]="many" />
    <qno-select [formControl]="reason" label="Motivo" [disabled]="true" placeholder="Seleccionar motivo" />
  `,
})
export default class SelectSection {
  protected readonly companies = [
    { label: 'Inversiones y Servicios Generales del Altiplano Sociedad Anónima Cerrada', value: 1 },
    { label: 'Comercial Andina SAC', value: 2 },
  ];
  protected readonly accounts = [
    account(1, 'Planilla'),
    account(2, 'Proveedores de materiales de construcción del norte'),
    account(3),
  ];
  protected readonly many = Array.from({ length: 200 }, (_, index) => account(index + 1));
  protected readonly company = new FormControl(2);
  protected readonly charge = new FormControl('');
  protected readonly all = new FormControl([]);
  protected readonly one = new FormControl(this.many[149]?.value);
  protected readonly reason = new FormControl('');
  protected readonly chosen = signal('');
  protected readonly count = signal(0);
}
