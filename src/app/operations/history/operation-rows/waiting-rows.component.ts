/*
 * Draws grey lines in the place of the rows until they arrive. It is hidden from screen readers,
 * as it holds no content.
 */
import { Component, computed, input } from '@angular/core';

/** Placeholder for `qno-operation-rows` while the data loads. */
@Component({
  selector: 'qno-waiting-rows',
  template: `
    @for (place of places(); track place) {
      <div><span class="skeleton"></span><span class="skeleton"></span></div>
    }
  `,
  styles: `
    :host {
      display: block;
      border-radius: var(--qno-corner-card);
      background: var(--qno-card);
      box-shadow: var(--qno-shadow);
    }

    div {
      display: flex;
      align-items: center;
      justify-content: space-between;
      height: 64px;
      padding-inline: 16px;
    }

    div + div {
      border-top: 1px solid var(--qno-line);
    }

    .skeleton {
      width: 88px;
      height: 14px;
    }

    .skeleton:first-child {
      width: 45%;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class WaitingRowsComponent {
  /**
   * Number of placeholder lines, whatever the number of rows that will follow.
   */
  readonly count = input(8);

  protected readonly places = computed(() => Array.from({ length: this.count() }, (_, place) => place));
}
