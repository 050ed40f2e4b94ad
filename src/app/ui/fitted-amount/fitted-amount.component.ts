import { Component, input } from '@angular/core';

/** A large amount on one line. It is read whole: a long one is written smaller, at 0.6 em a letter. */
@Component({
  selector: 'qno-fitted-amount',
  template: '<span [style.--letters]="text().length">{{ text() }}</span>',
  styles: `
    :host {
      display: block;
      font-size: 1.875rem;
      line-height: 2.5rem;
      font-weight: var(--qno-bold);
      font-variant-numeric: tabular-nums lining-nums;
      white-space: nowrap;
      container-type: inline-size;
    }

    span {
      font-size: min(1em, calc(100cqi / (var(--letters) * 0.6)));
    }
  `,
})
export class FittedAmountComponent {
  readonly text = input.required<string>();
}
