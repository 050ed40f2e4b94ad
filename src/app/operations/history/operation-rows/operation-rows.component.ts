import { TitleCasePipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { DayPipe } from '@ui/pipes/day.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';

/** What a list tells of one movement or operation. */
export interface OperationRow {
  readonly title: string;
  /** As it stands in the row: "Nº Sol: 300219". */
  readonly number: string;
  /** "YYYY-MM-DD", or empty. */
  readonly day: string;
  /** Negative for money that went: only what came or was sent is green. */
  readonly amount: number;
  readonly symbol: string;
}

/** Movements or operations on a white card; a tap on a row opens it. */
@Component({
  selector: 'qno-operation-rows',
  imports: [DayPipe, IonIcon, MoneyPipe, TitleCasePipe],
  template: `
    <ul>
      @for (row of rows(); track $index) {
        <li>
          <button type="button" (click)="choose.emit(row)">
            <span class="texts">
              <span class="title">{{ row.title | titlecase }}</span>
              <span class="amount" [class.came]="row.amount >= 0">
                {{ row.amount | money: { currency: row.symbol } }}
              </span>
              <span class="number">
                {{ row.number }} | <span>{{ row.day | day: 'EEE dd MMM' | titlecase }}</span>
              </span>
            </span>
            <ion-icon src="assets/icon/arrow_right.svg" aria-hidden="true" />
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
