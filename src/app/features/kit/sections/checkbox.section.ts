import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';

@Component({
  selector: 'qno-checkbox-section',
  imports: [CheckboxComponent, ReactiveFormsModule],
  template: `
    <qno-checkbox [formControl]="remember">Recordar mi documento de identidad</qno-checkbox>
    <qno-checkbox [formControl]="terms" customClass="items-start">
      He leído y acepto los <a href="#checkbox">términos y condiciones</a> del Token digital, y autorizo a que la clave
      se genere solo en este celular.
    </qno-checkbox>
    <qno-checkbox activateClickEvent>Seleccionar todos</qno-checkbox>
    <qno-checkbox disabled value="true">Cuota en proceso</qno-checkbox>
  `,
})
export default class CheckboxSection {
  protected readonly remember = new FormControl(true);
  protected readonly terms = new FormControl(false);
}
