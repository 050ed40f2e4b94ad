import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { TRANSFER_SCHEDULES } from '@shared/texts/transfer-schedules.constants';
import { INTERMEDIARY } from '@shared/tables/transfer-types.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';

/** Shows when money reaches the other bank. Open it as a full-screen modal. */
@Component({
  selector: 'qno-schedule-modal',
  imports: [CardMessageComponent, FooterComponent, HeaderComponent, IonContent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content>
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
    </ion-content>
    <qno-footer>
      <qno-card-message>
        Si se requiere de autorizadores, el horario de envio será desde el momento en que sean autorizadas.
      </qno-card-message>
    </qno-footer>
  `,
  styles: `
    ion-content {
      --padding-start: var(--qno-edge);
      --padding-end: var(--qno-edge);
      --padding-bottom: 24px;
    }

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
  private readonly modals = inject(ModalController);
  /** "CCE" or "BCR". */
  readonly type = input('');
  protected readonly way = computed(() => this.type().toUpperCase());
  protected readonly schedules = computed(() => {
    const { bcr, cce } = TRANSFER_SCHEDULES;
    return this.type() === INTERMEDIARY.BCR.code ? bcr : cce;
  });

  protected async onClose(): Promise<void> {
    await this.modals.dismiss();
  }
}
