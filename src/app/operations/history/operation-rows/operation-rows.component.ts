import { Component, input, output } from '@angular/core';
import { DayPipe } from '@ui/pipes/day.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';

/** One movement or operation in a list. */
export interface OperationRow {
  /** The title and the number are shown as they are, for example "Trans. A Terceros" and "Nº Sol: 300219". */
  readonly title: string;
  readonly number: string;
  /** "YYYY-MM-DD" */
  readonly day?: string;
  /** One for each currency. Negative amounts are money that left the account. The others are green, unless they are missing. */
  readonly amounts: readonly { readonly amount?: number | null; readonly symbol?: string }[];
}

/** A list of movements or operations on a white card. */
@Component({
  selector: 'qno-operation-rows',
  imports: [DayPipe, MoneyPipe, TitleCasePipe],
  template: `
    <ul>
      @for (row of rows(); track $index) {
        <li>
          <button type="button" (click)="choose.emit(row)">
            <span class="texts">
              <span class="title">{{ row.title }}</span>
              <span class="amounts">
                @for (money of row.amounts; track money.symbol) {
                  <span [class.came]="(money.amount ?? -1) >= 0">{{
                    money.amount | money: { currency: money.symbol ?? '' }
                  }}</span>
                }
              </span>
              <span class="number">
                {{ row.number }} | <span>{{ row.day | day: 'EEE dd MMM' | titlecase }}</span>
              </span>
            </span>
          </button>
        </li>
      }
    </ul>
  `,
  styleUrl: './operation-rows.component.css',
})
export class OperationRowsComponent<Row extends OperationRow> {
  readonly rows = input.required<readonly Row[]>();
  readonly choose = output<Row>();
}
