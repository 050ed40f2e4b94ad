import { Component } from '@angular/core';

/** Shown instead of an amount when there is no charge. */
@Component({
  selector: 'qno-free-badge',
  template: 'GRATIS',
  styles: `
    :host {
      display: inline-block;
      padding: 2px 10px;
      border-radius: 999px;
      background: var(--qno-green);
      color: var(--qno-white);
      font-size: var(--qno-paragraph-3);
      line-height: 1.25rem;
      font-weight: var(--qno-medium);
      letter-spacing: 0.03em;
    }
  `,
})
export class FreeBadgeComponent {}
