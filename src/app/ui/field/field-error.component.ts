import { Component, input } from '@angular/core';

/** The error text under a field. Screen readers read it when it appears. Its space is kept while it is empty. */
@Component({
  selector: 'qno-field-error',
  template: `{{ texts().join(' ') }}`,
  styles: `
    :host {
      display: block;
      margin-top: 4px;
      color: var(--qno-watermelon-text);
      font-size: var(--qno-paragraph-3);
      font-weight: var(--qno-medium);
      line-height: 0.875rem;
    }

    :host(:empty) {
      margin-top: 0;
    }

    :host(.room) {
      min-height: 14px;
      margin-top: 4px;
    }
  `,
  host: { 'aria-live': 'polite', '[class.room]': 'room()', '[style.text-align]': 'position()' },
})
export class FieldErrorComponent {
  readonly texts = input.required<readonly string[]>();
  readonly position = input('right');
  readonly room = input(true);
}
