import { Component, input } from '@angular/core';

/** The foot of a page, under the scrolling content: the main button stands here. */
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
  /** Class of the background; some lists pass the light ground of the page. */
  readonly bgClass = input('bg-white');
  /** Class of the space under the content. */
  readonly bottomClass = input('pb-4');
}
