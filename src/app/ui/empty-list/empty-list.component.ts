import { Component } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/** Shown instead of an empty list. The content is the text. */
@Component({
  selector: 'qno-empty-list',
  imports: [IonIcon],
  template: `
    <span><ion-icon src="assets/icon/any_movement.svg" aria-hidden="true" /></span>
    <p><ng-content /></p>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      gap: 12px;
      padding: 32px var(--qno-edge);
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
      text-align: center;
      text-wrap: balance;
    }

    span {
      display: flex;
      padding: 20px;
      border-radius: 50%;
      background: var(--qno-line);
    }

    ion-icon {
      font-size: 32px;
    }
  `,
})
export class EmptyListComponent {}
