import { booleanAttribute, Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/** A row of a menu: a card with an icon, its text as content and, when another page follows, an arrow. */
@Component({
  selector: 'qno-menu-row',
  imports: [IonIcon],
  template: `
    <button type="button" (click)="clicked.emit()">
      <ion-icon src="assets/icon/{{ icon() }}.svg" aria-hidden="true" />
      <ng-content />
      @if (leadsOn()) {
        <ion-icon class="arrow" src="assets/icon/arrow_right.svg" aria-hidden="true" />
      }
    </button>
  `,
  styleUrl: './menu-row.component.css',
})
export class MenuRowComponent {
  /** File name under assets/icon. */
  readonly icon = input.required<string>();
  readonly leadsOn = input(true, { transform: booleanAttribute });
  readonly clicked = output();
}
