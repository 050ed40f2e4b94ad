import { booleanAttribute, Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/** A row of a menu, with an icon. The content is the text. It has an arrow when it opens another page. */
@Component({
  selector: 'qno-menu-row',
  imports: [IonIcon],
  template: `
    <button type="button" class="card" (click)="clicked.emit()">
      <ion-icon [src]="iconSrc() || 'assets/icon/' + icon() + '.svg'" aria-hidden="true" />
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
  readonly icon = input('');
  /** The whole path of the icon, if the menu has it. */
  readonly iconSrc = input('');
  readonly leadsOn = input(true, { transform: booleanAttribute });
  readonly clicked = output();
}
