/*
 * Shows a heading, the caller's text, one address field and a button. The form control holds the
 * address: the `email` input fills it, its status enables the button, and a click hands its value
 * to the parent. Sending is left to the parent.
 */
import { Component, effect, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { FormHelper } from '@shared/helpers/form.helper';
import { ButtonComponent } from '@ui/button/button.component';
import { InputComponent } from '@ui/input/input.component';

/** Asks for an e-mail address to which the bank sends something. */
@Component({
  selector: 'qno-email-box',
  imports: [ButtonComponent, InputComponent, ReactiveFormsModule],
  template: `
    <h2>{{ heading() }}</h2>
    <p><ng-content /></p>
    <qno-input type="email" aria-label="Correo electrónico" [formControl]="address" />
    <qno-button [label]="action()" [disabled]="status() !== 'VALID'" (clicked)="send.emit(address.value)" />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 16px;
      padding: 32px var(--qno-edge) 24px;
      overflow-y: auto;
    }

    h2 {
      font-size: var(--qno-heading-3);
      line-height: var(--qno-heading-3-line);
      text-align: center;
      text-wrap: balance;
    }

    p {
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
    }
  `,
})
export class EmailBoxComponent {
  readonly heading = input.required<string>();
  readonly action = input.required<string>();
  /** The address that is in the field at first. */
  readonly email = input('');
  readonly send = output<string>();

  /**
   * `nonNullable` keeps the value a string, as `send` needs, also after a reset.
   */
  protected readonly address = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, FormHelper.emailValidator()],
  });
  /**
   * `statusChanges` reports only later changes, so the first status is given here. The empty field
   * starts as invalid, with the button disabled.
   */
  protected readonly status = toSignal(this.address.statusChanges, { initialValue: this.address.status });

  constructor() {
    // Inputs have no values yet in the constructor, so an effect copies the address. It runs again
    // when `email` changes, and then replaces what the user has typed.
    effect(() => this.address.setValue(this.email()));
  }
}
