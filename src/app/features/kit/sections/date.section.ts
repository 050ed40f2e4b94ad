import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { InputDateComponent } from '@ui/input-date/input-date.component';

@Component({
  selector: 'qno-date-section',
  imports: [InputDateComponent, ReactiveFormsModule],
  styles: '.range { display: grid; grid-template-columns: 1fr 1fr; gap: 12px; }',
  template: `
    <div class="range">
      <qno-input-date
        [formControl]="start"
        name="startDate"
        label="Desde"
        minDate="2026-01-05"
        maxDate="2026-12-20"
        doneText="HECHO"
        cancelText="CANCELAR"
      />
      <qno-input-date
        [formControl]="end"
        name="endDate"
        label="Hasta"
        [minDate]="start.value"
        doneText="HECHO"
        cancelText="CANCELAR"
      />
    </div>
    <qno-input-date [formControl]="birth" label="Fecha de constitución" required placeholder="Selecciona una fecha" />
    <output>{{ start.value }}</output>
  `,
})
export default class DateSection {
  protected readonly start = new FormControl('2026-12-01', { nonNullable: true });
  protected readonly end = new FormControl('2026-12-20');
  protected readonly birth = new FormControl('');
}
