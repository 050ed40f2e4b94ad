import { Component, computed, ElementRef, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { HeaderComponent } from '@ui/header/header.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { accountTexts, type ExchangeForm } from '../exchange-form';

/** All details of an exchange that the user is about to confirm. */
@Component({
  selector: 'qno-money-exchange-confirmation-detail',
  imports: [DetailRowComponent, DetailSectionComponent, FreeBadgeComponent, HeaderComponent, IonContent, MoneyPipe],
  template: `
    @let exchange = payload();
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content>
      <h1 class="px-4">Detalle de la operación</h1>
      <qno-detail-section heading="Información de cuentas">
        <qno-detail-row label="CUENTA DE CARGO" [value]="charge()" />
        <qno-detail-row label="CUENTA DE DESTINO" [value]="destiny()" />
      </qno-detail-section>
      <qno-detail-section heading="Información de operación">
        <qno-detail-row
          label="MONEDA Y MONTO"
          [value]="exchange.endAmount | money: { currency: exchange.endCurrency.object.code }"
        />
        <qno-detail-row label="COMISIÓN"><qno-free-badge beside /></qno-detail-row>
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
    </ion-content>
  `,
})
export class MoneyExchangeConfirmationDetailComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly payload = input.required<ExchangeForm>();

  protected readonly charge = computed(() => accountTexts(this.payload().chargeAccount));
  protected readonly destiny = computed(() => accountTexts(this.payload().destinyAccount));

  protected async onClose(): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss();
  }
}
