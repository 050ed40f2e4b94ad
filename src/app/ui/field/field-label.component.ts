import { Component, input } from '@angular/core';

/** The label of a field, with a star when the field is required. */
@Component({
  selector: 'qno-field-label',
  template: `
    @if (text()) {
      <label class="label" [for]="for()">
        {{ text() }}
        @if (required()) {
          <span class="star" aria-hidden="true">*</span>
        }
      </label>
    }
  `,
  styleUrl: './field.css',
})
export class FieldLabelComponent {
  readonly text = input<string>();
  readonly for = input.required<string>();
  readonly required = input(false);
}
