/*
 * Presents one credit in a modal, with its general data first and its quotas after that.
 * Everything comes from the `data` input: the rows read the credit directly, while the quota
 * figures come from two computed values that follow it. The component asks the bank for nothing
 * and changes nothing; closing just dismisses the modal.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import type { CreditDetail } from '@bank/credit/credit';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { HeaderComponent } from '@ui/header/header.component';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { UnitPipe } from '@ui/pipes/unit.pipe';
import { CREDITS_STATES } from '../credits.constants';

/** All details of a credit. */
@Component({
  selector: 'qno-consult-credit-detail',
  imports: [DetailRowComponent, DetailSectionComponent, FormatDatePipe, HeaderComponent, IonContent, UnitPipe],
  template: `
    @let credit = data();
    <qno-header title="Detalle del crédito" showActionLeft borderBottom (qnoActionLeft)="onClose()" />
    <ion-content>
      <qno-detail-section heading="Información general">
        <qno-detail-row label="TIPO DE CRÉDITO" [value]="credit.creditProduct" />
        <qno-detail-row label="NÚMERO DE CRÉDITO" [value]="credit.creditNumber" />
        <qno-detail-row label="ESTADO" [value]="credit.creditSituation?.toUpperCase()" />
        <qno-detail-row label="FECHA DE CONTRATO" [value]="credit.contractDate | formatDate: 'DD/MM/YYYY'" />
        <qno-detail-row label="FECHA DE VENCIMIENTO" [value]="credit.scheduleDueDate | formatDate: 'DD/MM/YYYY'" />
        @if (credit.daysGrace) {
          <qno-detail-row label="NÚMERO DE DÍAS DE GRACIA" [value]="credit.daysGrace" />
        }
        <qno-detail-row label="TASA EFECTIVA ANUAL (TEA)" [value]="credit.anualEffectiveRate | unit: '%'" />
      </qno-detail-section>
      <qno-detail-section heading="Información de cuotas">
        <qno-detail-row label="PRÓXIMA CUOTA" [value]="quotas()[0]?.dueDate | formatDate: 'DD/MM/YYYY'" />
        <qno-detail-row label="TOTAL DE CUOTAS" [value]="quotas().length || '-'" />
        <qno-detail-row
          label="CUOTAS PENDIENTES"
          [value]="quotas().length ? quotas().length - canceledQuotas() : '-'"
        />
        <qno-detail-row label="CUOTAS CANCELADAS" [value]="canceledQuotas()" />
      </qno-detail-section>
    </ion-content>
  `,
})
export class ConsultCreditDetailComponent {
  readonly data = input.required<CreditDetail>();
  private readonly modals = inject(ModalController);

  /**
   * A missing schedule becomes an empty list. The total and the pending quotas then show a dash,
   * and the canceled ones show 0. The order of the list matters, because the template takes the
   * next due date from its first entry.
   */
  protected readonly quotas = computed(() => this.data().details ?? []);
  /**
   * The template subtracts this from the total to get the pending quotas: of 12 quotas with 5
   * canceled, it shows 7 as pending. Quotas in other states, or without one, therefore count as
   * pending.
   */
  protected readonly canceledQuotas = computed(
    () => this.quotas().filter(({ quotaStatus }) => quotaStatus === CREDITS_STATES.canceled).length,
  );

  protected onClose(): void {
    // Dismisses without data, so the opener gets no result from this sheet.
    void this.modals.dismiss();
  }
}
