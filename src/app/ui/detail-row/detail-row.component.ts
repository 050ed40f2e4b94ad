import { booleanAttribute, Component, computed, input } from '@angular/core';
import { EmailTextComponent } from '../email-text/email-text.component';

type Line = string | number | null | undefined;

/**
 * A label in small capitals with its value, more lines in grey, and a line below. Content with the attribute `beside`
 * is shown next to the value.
 */
@Component({
  selector: 'qno-detail-row',
  imports: [EmailTextComponent],
  template: `
    <dl [class.equal]="equal()">
      <dt>{{ label() }}</dt>
      @if (lines().length) {
        <dd><qno-email-text [text]="first()" />&ngsp;<ng-content select="[beside]" /></dd>
      }
      @for (line of lines().slice(1); track $index) {
        <dd>{{ line }}</dd>
      }
      <dd class="content"><ng-content /></dd>
    </dl>
  `,
  styles: `
    :host {
      display: block;
      padding: 12px 0;
      border-bottom: 1px solid var(--qno-line);
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
      font-variant-numeric: tabular-nums;
      overflow-wrap: anywhere;
    }

    dl {
      margin: 0;
    }

    dt {
      font-size: var(--qno-paragraph-3);
      line-height: var(--qno-paragraph-3-line);
      letter-spacing: 0.03em;
    }

    .content:empty {
      display: none;
    }

    dt + .content {
      margin-top: 4px;
    }

    /* A missing value keeps its space. */
    dd {
      min-height: var(--qno-paragraph-2-line);
    }

    dt + dd:not(.content),
    .equal dd {
      min-height: var(--qno-paragraph-1-line);
      color: var(--qno-ink);
      font-size: var(--qno-paragraph-1);
      line-height: var(--qno-paragraph-1-line);
      font-weight: var(--qno-medium);
    }
  `,
})
export class DetailRowComponent {
  readonly label = input.required<string>();
  /** A missing value reads "-". Leave it out for a row that has only content. */
  readonly value = input<Line | readonly Line[]>([]);
  /** Shows all lines like the first one, for amounts in two currencies. */
  readonly equal = input(false, { transform: booleanAttribute });

  protected readonly lines = computed(() => [this.value()].flat());
  protected readonly first = computed(() => `${this.lines()[0] ?? ''}` || '-');
}
