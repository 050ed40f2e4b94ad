import { Component, input, output } from '@angular/core';
import { MOVEMENT_FILTER_OPTIONS } from '../movement-filter.constants';

/** Choice between the operation date (true) and the process date (false). */
@Component({
  selector: 'qno-date-kind',
  template: `
    @for (option of options; track option.value) {
      <label>
        <span class="texts">
          <b>{{ option.textPrincipal }}</b>
          <span>{{ option.textSecondary }}</span>
        </span>
        <!-- Not the change event: a tap on the selected option also counts. -->
        <input type="radio" name="date-kind" [checked]="option.value === value()" (click)="choose.emit(option.value)" />
      </label>
    }
  `,
  styleUrl: '../../../ui/radio-card/radio-card.css',
  host: { role: 'radiogroup', 'aria-label': 'Por tipo de fecha' },
})
export class DateKindComponent {
  readonly value = input.required<boolean>();
  readonly choose = output<boolean>();

  protected readonly options = MOVEMENT_FILTER_OPTIONS;
}
