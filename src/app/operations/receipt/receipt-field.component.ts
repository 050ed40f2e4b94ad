import { Component, inject, input, numberAttribute } from '@angular/core';
import { ReceiptComponent } from './receipt.component';

/** A field of a receipt: a label above its value. It shows a placeholder until the value is loaded. */
@Component({
  selector: 'qno-receipt-field',
  template: `
    <b>{{ label() }}</b>
    @if (receipt.isLoading()) {
      <span class="skeleton" [style.height.rem]="lines() * 1.5 - 0.375"></span>
    } @else {
      <div class="shown">
        @for (text of texts(); track $index) {
          <p>{{ text }}</p>
        }
        <ng-content />
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    b {
      display: block;
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      font-weight: var(--qno-regular);
      line-height: var(--qno-paragraph-2-line);
    }

    .skeleton {
      width: 60%;
      margin-block: 0.1875rem;
    }

    div {
      min-height: var(--qno-paragraph-1-line);
      font-weight: var(--qno-medium);
      overflow-wrap: anywhere;
    }
  `,
})
export class ReceiptFieldComponent {
  protected readonly receipt = inject(ReceiptComponent);
  readonly label = input.required<string>();
  /** The value's lines. Any other value is the content of the element. */
  readonly texts = input<readonly (string | undefined)[]>();
  /** Number of lines of the value. */
  readonly lines = input(1, { transform: numberAttribute });
}
