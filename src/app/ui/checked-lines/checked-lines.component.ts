import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/** A list of texts with check marks. */
@Component({
  selector: 'qno-checked-lines',
  imports: [IonIcon],
  template: `
    <ul>
      @for (line of lines(); track $index) {
        <li><ion-icon src="assets/icon/lineal_check.svg" aria-hidden="true" />{{ line }}</li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
    }

    ul {
      display: grid;
      gap: 4px;
      padding: 0;
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
      list-style: none;
    }

    li {
      display: flex;
      gap: 8px;
      overflow-wrap: anywhere;
    }

    ion-icon {
      flex: none;
      margin-top: 2px;
      color: var(--qno-green-text);
      font-size: 16px;
    }
  `,
})
export class CheckedLinesComponent {
  readonly lines = input.required<readonly string[]>();
}
