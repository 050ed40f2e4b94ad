import { Component, input } from '@angular/core';
import type { LegalTextSection } from './legal-text.model';

/** Shows a legal document, section by section. */
@Component({
  selector: 'qno-legal-text',
  template: `
    @for (section of sections(); track $index) {
      <section>
        @if (section.title) {
          <h3>{{ section.title }}</h3>
        }
        @if (section.subtitle) {
          <h4>{{ section.subtitle }}</h4>
        }
        @if (section.content) {
          <div [innerHTML]="section.content"></div>
        }
        @if (section.list) {
          <ul>
            @for (item of section.list; track $index) {
              <li [innerHTML]="item"></li>
            }
          </ul>
        }
        @for (part of section.subcontents; track $index) {
          <div class="part">
            @if (part.subtitle) {
              <h5>{{ part.subtitle }}</h5>
            }
            @if (part.content) {
              <div [innerHTML]="part.content"></div>
            }
          </div>
        }
      </section>
    }
  `,
  styleUrl: './legal-text.component.css',
  // With a keyboard, only an element with the focus can be scrolled.
  host: { role: 'region', tabindex: '0', '[attr.aria-label]': "sections()[0]?.title ?? 'Texto legal'" },
})
export class LegalTextComponent {
  readonly sections = input.required<readonly LegalTextSection[]>();
}
