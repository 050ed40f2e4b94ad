import { Component, computed, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { OperationTracker } from '@bank/operation';
import { DateHelper, type DateValue } from '@shared/helpers/date.helper';
import { FORMAT_DDMMYYYYhmmA, FORMAT_YYYMMDDHHmmss } from '@shared/tables/date-format.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { OPERATION_STATUS, SIGNED } from '../history/operation-status.constants';

/** Formats a time of the bank ("YYYY-MM-DD HH:mm:ss") for receipts and details. Empty when it is unreadable. */
export function receiptTime(time: DateValue): string {
  return DateHelper.dateToString(time, FORMAT_YYYMMDDHHmmss, FORMAT_DDMMYYYYhmmA);
}

/**
 * Rows with the state of an operation, who entered it and who has signed. All detail sheets use it, among their own
 * `qno-detail-row`. Without a tracker it shows "-".
 */
@Component({
  selector: 'qno-operation-track',
  imports: [DetailRowComponent, IonIcon, OrDashPipe],
  template: `
    <qno-detail-row label="ESTADO" [value]="state() || shownState()" />
    @if (requestNumber(); as number) {
      <qno-detail-row label="NÚMERO DE SOLICITUD" [value]="number" />
    }
    <qno-detail-row label="CREADOR" [value]="creator()" />
    @if (signers().length) {
      <qno-detail-row label="AUTORIZADORES" [value]="[]">
        <ul>
          @for (signer of signers(); track $index) {
            <li [class.signed]="signer.signed">
              <ion-icon
                [src]="signer.signed ? 'assets/icon/signed.svg' : 'assets/icon/unsigned.svg'"
                aria-hidden="true"
              />
              <b>{{ signer.name | orDash }}</b>
              @if (signer.signed) {
                <span>{{ signer.time }}</span>
              }
            </li>
          }
        </ul>
      </qno-detail-row>
    }
  `,
  styles: `
    ul {
      display: grid;
      gap: 8px;
      padding: 4px 0 0;
      list-style: none;
    }

    li {
      display: grid;
      grid-template-columns: 20px 1fr;
      column-gap: 8px;
      align-items: center;
    }

    ion-icon {
      color: var(--qno-ink-2);
      font-size: 20px;
    }

    .signed ion-icon {
      color: var(--qno-green-text);
    }

    b {
      color: var(--qno-ink);
      font-size: var(--qno-paragraph-1);
      line-height: var(--qno-paragraph-1-line);
    }

    span {
      grid-column: 2;
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      font-weight: var(--qno-regular);
      line-height: var(--qno-paragraph-2-line);
    }
  `,
})
export class OperationTrackComponent {
  readonly tracker = input.required<OperationTracker | null | undefined>();
  readonly requestNumber = input<string | number>();
  /** Text for the state, if the sheet doesn't use the tracker's. */
  readonly state = input('');

  protected readonly shownState = computed(() => {
    const { status, reason } = this.tracker()?.step3 ?? {};
    return status === OPERATION_STATUS.rejected ? `${status} - ${reason ?? ''}` : status || '-';
  });
  protected readonly creator = computed(() => {
    const entered = this.tracker()?.step1;
    return entered ? [entered.operator, receiptTime(entered.createdDate)] : '-';
  });
  protected readonly signers = computed(() =>
    (this.tracker()?.signatures ?? []).map(({ signer, status, date }) => ({
      name: signer,
      signed: status === SIGNED,
      // Unlike the other times, the bank can send it with an offset.
      time: DateHelper.dateToString(date, '', FORMAT_DDMMYYYYhmmA),
    })),
  );
}
