import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import type { MovementFilter } from '@bank/product/product-movement-request';
import { addMonths, type DateRange, dayText } from '@shared/helpers/day';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { DateRangeComponent } from '@ui/date-range/date-range.component';
import { rangeFrom } from '../movement-range';
import { DateKindComponent } from './date-kind.component';

/**
 * The filter of the movement list. It always opens with its default values. It closes with a `MovementFilter`, or with
 * nothing when the user cancels.
 */
@Component({
  selector: 'qno-movement-filter-modal',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    DateKindComponent,
    DateRangeComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
  ],
  templateUrl: './movement-filter-modal.component.html',
  styleUrl: '../../../operations/history/filter-sheet/filter-sheet.css',
})
export class MovementFilterModalComponent implements OnInit {
  private readonly modals = inject(ModalController);

  readonly accountId = input.required<string>();
  /** The product is a deposit or a fund. The user gets the last six months and cannot choose dates. */
  readonly validatorType = input(false);

  protected readonly maxDate = dayText(new Date());
  protected readonly minDate = addMonths(this.maxDate, -12);
  protected readonly rule = rangeFrom;
  protected readonly range = signal<DateRange>({ startDate: this.maxDate, endDate: this.maxDate });
  /** True for the operation date, false for the process date. */
  protected readonly value = signal(true);
  /** True until the user changes something. */
  protected readonly disabledBtn = signal(true);

  ngOnInit(): void {
    this.onClean();
  }

  protected onClean(): void {
    const startDate = this.validatorType() ? addMonths(this.maxDate, -6) : `${this.maxDate.slice(0, 7)}-01`;
    this.range.set({ startDate, endDate: this.maxDate });
    this.value.set(true);
    this.disabledBtn.set(true);
  }

  protected onSelected(operationDate: boolean): void {
    this.value.set(operationDate);
    this.disabledBtn.set(false);
  }

  protected onChangeRange(range: DateRange): void {
    this.range.set(range);
    this.disabledBtn.set(false);
  }

  protected onSendFilter(): void {
    const filter: MovementFilter = {
      ...this.range(),
      operationDate: this.value(),
      accoundIds: this.accountId(),
    };
    void this.modals.dismiss(filter);
  }

  protected goBack(): void {
    void this.modals.dismiss();
  }
}
