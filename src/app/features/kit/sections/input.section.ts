import { Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { MASK_CCI } from '@shared/tables/mask.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { InputComponent } from '@ui/input/input.component';

@Component({
  selector: 'qno-input-section',
  imports: [InputComponent, ReactiveFormsModule],
  styles: ':host { display: grid; gap: 8px; }',
  template: `
    <qno-input
      [formControl]="description"
      label="Ingresa una descripción"
      required
      maxlength="20"
      [keyboardPattern]="regex.description.reverse"
      msgPattern="Solo puedes ingresar números y letras sin tildes"
    />
    <qno-input
      [formControl]="password"
      type="password"
      label="Clave web"
      placeholder="Ingresa tu clave web"
      maxlength="25"
      msgRequired="Debes ingresar una contraseña"
      msgMinlength="La contraseña debe tener mínimo 8 caracteres"
      [msgCustomError]="wrongPassword()"
      (qnoFocus)="wrongPassword.set('')"
    />
    <qno-input [formControl]="search" type="search" placeholder="Buscar empresa o institución" />
    <qno-input
      [formControl]="token"
      type="tel"
      label="Clave Token"
      maxlength="6"
      [keyboardPattern]="regex.numeric.reverse"
      msgMinlength="La clave Token debe tener 6 dígitos"
    />
    <qno-input
      [formControl]="account"
      type="tel"
      mask="000-0000000000"
      maxlength="14"
      appearance="line"
      textSize="text-heading-1"
      placeholder="Número de cuenta"
      errorPosition="left"
      msgMinlength="El número de cuenta debe tener 13 dígitos"
    />
    <qno-input
      [formControl]="cci"
      type="tel"
      [mask]="maskCci"
      maxlength="23"
      appearance="line"
      textSize="text-heading-1"
      placeholder="Código interbancario (CCI)"
      imageSrc="assets/images/bank-bbva.png"
      errorPosition="left"
    />
    <qno-input [formControl]="closed" label="Correo electrónico" />
  `,
})
export default class InputSection {
  protected readonly regex = REGEX;
  protected readonly maskCci = MASK_CCI;
  protected readonly description = new FormControl('', Validators.pattern(REGEX.description.regular));
  protected readonly password = new FormControl('', [Validators.required, Validators.minLength(8)]);
  protected readonly wrongPassword = signal('La contraseña ingresada es incorrecta');
  protected readonly search = new FormControl('');
  protected readonly token = new FormControl('', Validators.minLength(6));
  protected readonly account = new FormControl('', Validators.minLength(13));
  protected readonly cci = new FormControl('00219300123456789012');
  protected readonly closed = new FormControl({ value: 'tesoreria@andina.com.pe', disabled: true });
}
