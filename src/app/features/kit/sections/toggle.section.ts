import { Component } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ToggleComponent } from '@ui/toggle/toggle.component';

@Component({
  selector: 'qno-toggle-section',
  imports: [ReactiveFormsModule, ToggleComponent],
  template: `
    <qno-toggle [formControl]="frequent">Guardar como operación frecuente</qno-toggle>
    <qno-toggle [formControl]="total" position="left">Pago total</qno-toggle>
    <qno-toggle [formControl]="owner" isDisabled>
      Mi empresa es titular de la cuenta de destino en el banco del exterior
    </qno-toggle>
    <output>{{ held() }}</output>
  `,
})
export default class ToggleSection {
  protected readonly frequent = new FormControl(false);
  protected readonly held = toSignal(this.frequent.valueChanges);
  protected readonly total = new FormControl(true);
  protected readonly owner = new FormControl(true);
}
