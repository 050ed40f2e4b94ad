import { Component, computed, effect, ElementRef, input, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { REGEX } from '@shared/tables/regex.constants';
import { InputComponent } from '@ui/input/input.component';
import { ToggleComponent } from '@ui/toggle/toggle.component';

const LONGEST = 20;

/** The name of an operation that the user wants to repeat. A confirmation creates it in a field. */
export class FrequentName {
  readonly isWanted = new FormControl(false, { nonNullable: true });
  readonly text = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, Validators.maxLength(LONGEST), Validators.pattern(REGEX.description.regular)],
  });
  readonly hasField = toSignal(this.isWanted.valueChanges, { initialValue: false });
  private readonly status = toSignal(this.text.statusChanges, { initialValue: this.text.status });
  readonly isReady = computed(() => !this.hasField() || this.status() === 'VALID');

  /** Empty if the user doesn't save the operation. */
  get value(): string {
    return this.isWanted.value ? this.text.value.trim() : '';
  }

  reset(): void {
    this.isWanted.reset();
    this.text.reset();
  }
}

/** Switch to save an operation as a frequent one, with a field for its name. */
@Component({
  selector: 'qno-frequent-name',
  imports: [InputComponent, ReactiveFormsModule, ToggleComponent],
  template: `
    <qno-toggle [formControl]="name().isWanted" (qnoChange)="name().text.reset()">
      Guardar como operación frecuente
    </qno-toggle>
    @if (name().hasField()) {
      <qno-input
        #field
        msgRequired="Debes ingresar el nombre de la operación frecuente"
        msgMaxlength="El nombre debe tener máximo 20 caracteres"
        msgPattern="Solo puedes ingresar números y letras sin tildes"
        [formControl]="name().text"
        [placeholder]="'Nombre de ' + operation() + ' frecuente'"
        [maxlength]="longest"
        [keyboardPattern]="pattern"
      />
    }
  `,
  host: { class: 'block' },
})
export class FrequentNameComponent {
  readonly name = input.required<FrequentName>();
  readonly operation = input.required<'pago' | 'transferencia'>();

  protected readonly longest = LONGEST;
  protected readonly pattern = REGEX.description.reverse;
  private readonly field = viewChild('field', { read: ElementRef<HTMLElement> });

  constructor() {
    // The new field may be below the visible part of the page.
    effect(() => this.field()?.nativeElement.scrollIntoView({ behavior: 'smooth', block: 'center' }));
  }
}
