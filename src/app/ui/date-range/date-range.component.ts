import { Component, computed, input, output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import type { DateRange, RangeRule } from '@shared/helpers/day';
import { InputDateComponent } from '@ui/input-date/input-date.component';

/** The start and the end of a range of days. */
@Component({
  selector: 'qno-date-range',
  imports: [FormsModule, InputDateComponent],
  template: `
    <qno-input-date
      name="range-start"
      label="Desde"
      cancelText="CANCELAR"
      doneText="HECHO"
      [ngModel]="range().startDate"
      [minDate]="minDate()"
      [maxDate]="maxDate()"
      (qnoChange)="getStartDate($event)"
    />
    <qno-input-date
      name="range-end"
      label="Hasta"
      cancelText="CANCELAR"
      doneText="HECHO"
      [ngModel]="range().endDate"
      [minDate]="range().startDate"
      [maxDate]="latestEnd()"
      (qnoChange)="getEndDate($event)"
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 9rem), 1fr));
      gap: 0 12px;
    }
  `,
})
export class DateRangeComponent {
  readonly range = input.required<DateRange>();
  readonly minDate = input.required<string>();
  /** Today. */
  readonly maxDate = input.required<string>();
  readonly rule = input.required<RangeRule>();
  readonly choose = output<DateRange>();

  protected readonly latestEnd = computed(() => this.rule()(this.range(), this.maxDate()).latestEnd);

  protected getStartDate(startDate: string): void {
    const { endDate } = this.rule()({ startDate, endDate: this.range().endDate }, this.maxDate());
    this.choose.emit({ startDate, endDate });
  }

  protected getEndDate(endDate: string): void {
    this.choose.emit({ startDate: this.range().startDate, endDate });
  }
}
