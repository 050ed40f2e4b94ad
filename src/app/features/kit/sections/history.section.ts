import { Component, inject, input, signal } from '@angular/core';
import { delay, of, tap, throwError } from 'rxjs';
import { ChipsComponent } from '@operations/history/chips/chips.component';
import { lastTwelveMonths } from '@operations/history/months';
import { ReportSheetComponent, type ReportOrder } from '@operations/history/report-sheet/report-sheet.component';
import { ReportSheetService } from '@operations/history/report-sheet/report-sheet.service';
import { FILE_TYPE } from '@shared/tables/file-type.constants';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { ButtonComponent } from '@ui/button/button.component';

@Component({
  selector: 'qno-history-sheet',
  imports: [ReportSheetComponent],
  template: `
    <qno-report-sheet
      title="Compartir movimientos"
      [formats]="formats"
      [filters]="['Fecha de operación', 'Del 01/05/2026 al 31/05/2026']"
      [order]="order"
      [success]="success"
      [failure]="failure"
    />
  `,
})
class HistorySheet {
  readonly ordered = input.required<(report: ReportOrder) => void>();
  protected readonly formats = Object.values(FILE_TYPE);
  protected readonly success = MESSAGE_TOAST.movementShareSuccess;
  protected readonly failure = MESSAGE_TOAST.movementShareError;
  protected readonly order = (report: ReportOrder) =>
    report.email.startsWith('nadie')
      ? throwError(() => report)
      : of(true).pipe(
          delay(300),
          tap(() => this.ordered()(report)),
        );
}

@Component({
  selector: 'qno-history-section',
  imports: [ButtonComponent, ChipsComponent],
  template: `
    <qno-chips label="Mes" [chips]="months" [chosen]="month()" (choose)="month.set($event)" />
    <qno-chips removable label="Filtros aplicados" [chips]="filters()" (remove)="remove($event)" />
    <qno-button fill="outline" label="Compartir" (clicked)="share()" />
    <output>{{ report() }}</output>
  `,
})
export default class HistorySection {
  private readonly reportSheet = inject(ReportSheetService);
  protected readonly months = lastTwelveMonths({ upToToday: true });
  protected readonly month = signal(this.months[0]?.value);
  protected readonly filters = signal([
    { value: 'searchType', text: 'Autorizadas' },
    { value: 'status', text: 'Todos' },
    { value: 'date', text: '01/05/26 - 15/05/26' },
  ]);
  protected readonly report = signal('');

  protected remove(value: string): void {
    this.filters.update((filters) => filters.filter((filter) => filter.value !== value));
  }

  protected share(): void {
    const ordered = ({ email, fileType }: ReportOrder) => this.report.set(`${email} ${fileType}`);
    void this.reportSheet.open(HistorySheet, { ordered }, 396);
  }
}
