import { Component, input } from '@angular/core';

/** One value of a record under its caption. */
export interface Fact {
  readonly label: string;
  readonly value: string;
  /** What the user can do with the value, beside it. */
  readonly link?: { readonly text: string; readonly href: string };
}

/** What a record says, to be read from top to bottom. */
@Component({
  selector: 'qno-facts',
  template: `
    <dl>
      @for (fact of facts(); track fact.label) {
        <div>
          <dt>{{ fact.label }}</dt>
          <!-- A long e-mail address goes on in the next line behind its "@". -->
          @let end = fact.value.indexOf('@') + 1;
          <dd>{{ fact.value.slice(0, end) }}<wbr />{{ fact.value.slice(end) }}</dd>
          @if (fact.link; as link) {
            <dd class="link">
              <a [href]="link.href" [attr.aria-label]="link.text + ': ' + fact.value">{{ link.text }}</a>
            </dd>
          }
        </div>
      }
    </dl>
  `,
  styleUrl: './facts.component.css',
})
export class FactsComponent {
  readonly facts = input.required<readonly Fact[]>();
}
