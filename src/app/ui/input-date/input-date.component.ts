import { DatePipe } from '@angular/common';
import { booleanAttribute, Component, forwardRef, inject, input, output, signal } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { ModalOptions } from '@ionic/core/components';
import { DateHelper } from '@shared/helpers/date.helper';
import { FORMAT_ddMMyyyy, FORMAT_YYYYMMDD } from '@shared/tables/date-format.constants';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
import { FieldLabelComponent } from '@ui/field/field-label.component';
import { FormField } from '@ui/field/form-field';

/** A date field with a calendar. The form's value is always "YYYY-MM-DD". */
@Component({
  selector: 'qno-input-date',
  imports: [DatePipe, FieldLabelComponent, IonIcon],
  templateUrl: './input-date.component.html',
  styleUrls: ['../field/field.css', './input-date.component.css'],
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => InputDateComponent), multi: true }],
})
export class InputDateComponent extends FormField<string> {
  private readonly sheets = inject(SheetOpenerService);

  /** Must be unique on the screen. */
  readonly name = input('nameDate');
  readonly label = input<string>();
  readonly required = input(false, { transform: booleanAttribute });
  readonly placeholder = input('');
  /** Format of the shown date, as for Angular's `date` pipe. */
  readonly format = input<string>(FORMAT_ddMMyyyy);
  readonly minDate = input<string>();
  readonly maxDate = input<string>();
  readonly doneText = input('Confirmar');
  readonly cancelText = input('Cancelar');
  /** Emits each date that the user confirms. */
  readonly qnoChange = output<string>();

  protected readonly value = signal('');
  protected readonly isDisabled = signal(false);
  protected readonly isOpen = signal(false);

  protected async onPresentModal(): Promise<void> {
    if (this.isOpen()) return;
    this.isOpen.set(true);
    try {
      const opened = await this.sheets.open<string>(this.calendar());
      const { data } = (await opened?.closing) ?? {};
      if (data) this.onChangeDate(toDay(data));
    } finally {
      this.isOpen.set(false);
    }
  }

  private async calendar(): Promise<ModalOptions> {
    const { CalendarModalComponent } = await import('./calendar-modal.component');
    return {
      id: `${this.name()}-calendar`,
      component: CalendarModalComponent,
      componentProps: {
        value: toDay(this.value()) || undefined,
        minDate: this.minDate(),
        maxDate: this.maxDate(),
        doneText: this.doneText(),
        cancelText: this.cancelText(),
      },
      cssClass: 'modal calendar',
      htmlAttributes: { 'aria-label': this.label() || this.placeholder() || 'Fecha' },
    };
  }

  private onChangeDate(date: string): void {
    this.value.set(date);
    this.tellForm(date);
    this.qnoChange.emit(date);
  }

  writeValue(value: string | null | undefined): void {
    this.value.set(value || '');
  }

  setDisabledState(disabled: boolean): void {
    this.isDisabled.set(disabled);
  }
}

function toDay(date: string): string {
  return DateHelper.dateToString(date, '', FORMAT_YYYYMMDD);
}
