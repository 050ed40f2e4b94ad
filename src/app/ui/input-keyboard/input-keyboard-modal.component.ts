import { Component, computed, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonRippleEffect } from '@ionic/angular/ion-ripple-effect';
import { keyFace, type KeypadKey } from './keypad-key';

/** The bank's ten keys, a key for another layout and a key that deletes the last character. */
@Component({
  selector: 'qno-keyboard-modal',
  imports: [IonIcon, IonRippleEffect],
  template: `
    @for (cell of cells(); track $index) {
      @if ($last) {
        <button type="button" class="ion-activatable" aria-label="Cambiar teclado" (click)="refreshed.emit()">
          <ion-icon src="assets/icon/refresh.svg" aria-hidden="true" />
          <ion-ripple-effect />
        </button>
      }
      <button type="button" class="ion-activatable" (click)="selected.emit(cell.key)">
        @if (cell.picture) {
          <img [src]="cell.picture" [alt]="cell.text || 'Tecla ' + ($index + 1)" />
        } @else {
          {{ cell.text }}
        }
        <ion-ripple-effect />
      </button>
    }
    <button type="button" class="ion-activatable" aria-label="Borrar" (click)="deleted.emit()">
      <ion-icon src="assets/icon/delete.svg" aria-hidden="true" />
      <ion-ripple-effect />
    </button>
  `,
  styleUrl: './input-keyboard-modal.component.css',
})
export class InputKeyboardModalComponent {
  readonly keys = input.required<readonly KeypadKey[]>();
  readonly selected = output<KeypadKey>();
  readonly refreshed = output();
  readonly deleted = output();

  protected readonly cells = computed(() => this.keys().map((key) => ({ key, ...keyFace(key.value) })));
}
