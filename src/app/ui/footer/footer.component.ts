import { Component, input } from '@angular/core';

/** The bottom of a page, with the main button. It doesn't scroll. */
@Component({
  selector: 'qno-footer',
  template: `
    <footer [class]="bgClass()">
      <div [class]="bottomClass()"><ng-content /></div>
    </footer>
  `,
  styles: `
    :host {
      display: block;
      flex: none;
      z-index: 10;
    }

    footer {
      padding: 12px var(--qno-edge) var(--ion-safe-area-bottom, 0px);
      box-shadow: 0 -1px var(--qno-line);
    }

    div {
      display: flex;
      flex-direction: column;
      gap: 8px;
    }
  `,
})
export class FooterComponent {
  /** Class for the background. */
  readonly bgClass = input('bg-white');
  /** Class for the space below the content. */
  readonly bottomClass = input('pb-4');
}
