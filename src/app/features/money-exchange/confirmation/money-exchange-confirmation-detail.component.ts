import { Component, computed, input } from '@angular/core';
import { accountTexts } from '@operations/accounts/account-name';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { ExchangeForm } from '../exchange-form';

/** All details of an exchange that the user is about to confirm. */
@Component({
  selector: 'qno-money-exchange-confirmation-detail',
  imports: [DetailRowComponent, DetailSectionComponent, FreeBadgeComponent, FullSheetComponent, MoneyPipe],
  template: `
    @let exchange = payload();
    <qno-full-sheet heading="Detalle de la operación">
      <qno-detail-section heading="Información de cuentas">
        <qno-detail-row label="CUENTA DE CARGO" [value]="charge()" />
        <qno-detail-row label="CUENTA DE DESTINO" [value]="destiny()" />
      </qno-detail-section>
      <qno-detail-section heading="Información de operación">
        <qno-detail-row
          label="MONEDA Y MONTO"
          [value]="exchange.endAmount | money: { currency: exchange.endCurrency.object.code }"
        />
        <qno-detail-row label="COMISIÓN"><qno-free-badge /></qno-detail-row>
        <qno-detail-row label="TIPO DE CAMBIO" [value]="exchange.exchangeRate" />
        <qno-detail-row
          label="REFERENCIAL A CARGAR"
          [value]="exchange.startAmount | money: { currency: exchange.startCurrency.object.code }"
        />
        @if (exchange.operationType; as operation) {
          <qno-detail-row label="TIPO DE OPERACIÓN" [value]="operation === 'SALE' ? 'Venta' : 'Compra'" />
        }
      </qno-detail-section>
      <qno-detail-section heading="Información de envío">
        <qno-detail-row label="DESCRIPCIÓN" [value]="exchange.description || '-'" />
      </qno-detail-section>
    </qno-full-sheet>
  `,
})
export class MoneyExchangeConfirmationDetailComponent {
  readonly payload = input.required<ExchangeForm>();

  protected readonly charge = computed(() => accountTexts(this.payload().chargeAccount));
  protected readonly destiny = computed(() => accountTexts(this.payload().destinyAccount));
}
