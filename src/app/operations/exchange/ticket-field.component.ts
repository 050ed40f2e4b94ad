import { Component, computed, input, model, output } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { plainText } from '@shared/helpers/plain-text';
import { REGEX } from '@shared/tables/regex.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { controlValue } from '@ui/field/control-value';
import { InputComponent } from '@ui/input/input.component';

/** Field for a ticket: a number from the bank that gives the company a better rate. */
@Component({
  selector: 'qno-ticket-field',
  imports: [ButtonComponent, InputComponent, ReactiveFormsModule],
  template: `
    <h3 class="quiet-heading mb-2">Ingresa el Ticket de TC</h3>
    <div>
      <qno-input
        type="tel"
        aria-label="Ingresa el Ticket de TC"
        maxlength="7"
        errorPosition="left"
        msgPattern="Debes ingresar solo números"
        [formControl]="ticket()"
        [keyboardPattern]="digits"
        [msgCustomError]="errorText()"
        (qnoFocus)="$event || error.set('')"
      />
      <qno-button type="circle" label="Validar" [disabled]="number()?.length !== 7" (clicked)="validate.emit()" />
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    div {
      display: flex;
      flex-wrap: wrap;
      gap: 0 12px;
      margin-bottom: 8px;
    }

    qno-input {
      flex: 1 1 10rem;
    }
  `,
})
export class TicketFieldComponent {
  readonly ticket = input.required<FormControl<string>>();
  /** The bank's answer to a wrong number. It disappears when the user returns to the field. */
  readonly error = model('');
  readonly validate = output();

  protected readonly errorText = computed(() => plainText(this.error()));
  protected readonly number = controlValue(this.ticket);
  protected readonly digits = REGEX.numeric.reverse;
}
