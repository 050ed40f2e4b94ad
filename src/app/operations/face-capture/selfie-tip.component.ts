import { Component, input } from '@angular/core';

/** Advice for a good selfie, with a picture. The content is the text. */
@Component({
  selector: 'qno-selfie-tip',
  template: `
    <img [src]="picture()" width="44" height="44" alt="" />
    <span><ng-content /></span>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 16px;
    }

    img {
      flex: none;
    }

    span {
      min-width: 0;
    }
  `,
})
export class SelfieTipComponent {
  readonly picture = input.required<string>();
}
