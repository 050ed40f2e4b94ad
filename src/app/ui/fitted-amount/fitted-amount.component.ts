import { Component, input } from '@angular/core';

/** A large amount on one line. A long amount gets smaller so that it fits; a character is about 0.6 em wide. */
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
