import { Component, input } from '@angular/core';

/**
 * A heading with a group of `qno-detail-row`, for sheets with details. It can have the focus, so that a keyboard can
 * scroll the sheet.
 */
@Component({
  selector: 'qno-detail-section',
  template: `
    <h2>{{ heading() }}</h2>
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      padding: 20px var(--qno-edge) 4px;
    }

    h2 {
      color: var(--qno-green-text);
      font-size: var(--qno-heading-3);
      line-height: var(--qno-heading-3-line);
    }
  `,
  host: { role: 'region', tabindex: '0', '[attr.aria-label]': 'heading()' },
})
export class DetailSectionComponent {
  readonly heading = input.required<string>();
}
