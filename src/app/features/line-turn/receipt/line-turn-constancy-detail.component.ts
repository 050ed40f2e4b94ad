import { Component, input } from '@angular/core';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { DrawFactsComponent } from '../draw-facts.component';
import type { SentDraw } from '../draw';

/** All details of a sent draw. */
@Component({
  selector: 'qno-line-turn-constancy-detail',
  imports: [DetailRowComponent, DetailSectionComponent, DrawFactsComponent, FormatDatePipe, FullSheetComponent],
  template: `
    @let date = sent().saved.operationDateTime | formatDate: 'DD/MM/YYYY - h:mm A';
    <qno-full-sheet heading="Detalle de pago">
      <qno-detail-section heading="Información de la solicitud">
        <qno-draw-facts [draw]="sent().draw" [email]="sent().customer?.email" />
      </qno-detail-section>
      <qno-detail-section heading="Información de envío">
        <qno-detail-row label="ESTADO" value="Enviada al banco" />
        <qno-detail-row label="NÚMERO DE SOLICITUD" [value]="sent().saved.campaignId" />
        <qno-detail-row label="CREADOR" [value]="[sent().customer?.fullName, date]" />
        <qno-detail-row label="FECHA Y HORA DE OPERACIÓN" [value]="date" />
      </qno-detail-section>
    </qno-full-sheet>
  `,
})
export class LineTurnConstancyDetailComponent {
  readonly sent = input.required<SentDraw>();
}
