import { Component, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { map } from 'rxjs';
import { InputKeyboardComponent, type KeypadAction } from '@ui/input-keyboard/input-keyboard.component';
import type { KeypadKey } from '@ui/input-keyboard/keypad-key';

const DRAWN = `<svg viewBox="0 0 20 28"><path d="M3 5h14L8 25" fill="none" stroke="#1b2a34" stroke-width="3"/></svg>`;

/** Ten keys in random order, with random codes. */
const newLayout = (order: string): KeypadKey[] =>
  [...order].map((face, place) => ({ key: `${order.charAt(0)}${place}`, value: face === '7' ? DRAWN : face }));

@Component({
  selector: 'qno-input-keyboard-section',
  imports: [InputKeyboardComponent, ReactiveFormsModule],
  template: `
    <qno-input-keyboard
      [formControl]="password"
      label="Contraseña"
      placeholder="Ingresa tu contraseña"
      maxlength="4"
      msgRequired="Debes ingresar una contraseña"
      msgMinlength="La contraseña debe tener 4 caracteres"
      [keys]="keys()"
      (qnoAction)="onAction($event)"
    />
    <p>
      El banco recibe: <output>{{ codes() }}</output>
    </p>
    <qno-input-keyboard [formControl]="closed" label="Sin teclado del banco" placeholder="Ingresa tu contraseña" />
  `,
})
export default class InputKeyboardSection {
  protected readonly password = new FormControl<KeypadKey[]>([], [Validators.required, Validators.minLength(4)]);
  protected readonly keys = signal(newLayout('4071829563'));

  protected readonly closed = new FormControl([]);
  protected readonly codes = toSignal(
    this.password.valueChanges.pipe(map((keys) => keys?.map(({ key }) => key).join(' '))),
  );

  protected onAction({ role }: KeypadAction): void {
    if (role === 'refresh') this.keys.set(newLayout('9382610754'));
  }
}
