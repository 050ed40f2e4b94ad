import { Component, computed, input } from '@angular/core';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { INTERMEDIARY } from '@shared/tables/transfer-types.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FooterComponent } from '@ui/footer/footer.component';

/** Shows when money reaches the other bank. Open it as a full-screen modal. */
@Component({
  selector: 'qno-schedule-modal',
  imports: [CardMessageComponent, FooterComponent, FullSheetComponent],
  template: `
    <qno-full-sheet padded>
      <h1>Horarios de envío {{ way() }}</h1>
      <p>Te mostramos los horarios de envío y abono de tu transferencia vía {{ way() }}.</p>
      <table>
        <thead>
          <tr>
            <th scope="col">Horario de envío:</th>
            <th scope="col">Se abonará a partir de:</th>
          </tr>
        </thead>
        <tbody>
          @for (schedule of schedules(); track schedule.shipping) {
            <tr>
              <td>{{ schedule.shipping }}</td>
              <td>{{ schedule.subscriptionModal }}</td>
            </tr>
          }
        </tbody>
      </table>
    </qno-full-sheet>
    <qno-footer>
      <qno-card-message>
        Si se requiere de autorizadores, el horario de envio será desde el momento en que sean autorizadas.
      </qno-card-message>
    </qno-footer>
  `,
  styles: `
    p {
      margin: 8px 0 16px;
      color: var(--qno-ink-2);
    }

    table {
      width: 100%;
      border-collapse: collapse;
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
      text-align: start;
    }

    th {
      padding: 8px 0;
      color: var(--qno-green-text);
      font-weight: var(--qno-medium);
      text-align: start;
      vertical-align: bottom;
    }

    td {
      width: 50%;
      padding: 12px 0;
      border-bottom: 1px solid var(--qno-line);
    }

    :is(th, td) + :is(th, td) {
      padding-inline-start: 12px;
      font-weight: var(--qno-medium);
      text-align: end;
    }
  `,
})
export class ScheduleModalComponent {
  /** "CCE" or "BCR". */
  readonly type = input('');
  protected readonly way = computed(() => this.type().toUpperCase());
  protected readonly schedules = computed(() => {
    const { bcr, cce } = COMPANY_INFO.transferSchedules;
    return this.type() === INTERMEDIARY.BCR.code ? bcr : cce;
  });
}
