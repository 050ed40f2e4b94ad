import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { ButtonComponent } from '@ui/button/button.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';

/** Height of its content, for `BottomSheetService`. */
export const SHIPPING_COMMISSION_HEIGHT = 190;

/** Shows the two parts of the fee for a transfer through the clearing house. */
@Component({
  selector: 'qno-shipping-commission-tin-modal',
  imports: [ButtonComponent, IonContent, MoneyPipe],
  template: `
    <ion-content>
      <div class="sheet">
        <h2>Comisión total por envío</h2>
        <ul>
          <li>
            Comisión CCE:
            <span class="whitespace-nowrap">{{ commissionCCE() | money: { currency: currencySymbol() } }}</span>
          </li>
          <li>
            Comisión QNO:
            <span class="whitespace-nowrap">{{ commissionQNO() | money: { currency: currencySymbol() } }}</span>
          </li>
        </ul>
        <qno-button label="Aceptar" (clicked)="onConfirm()" />
      </div>
    </ion-content>
  `,
  styleUrl: '../../bottom-sheet/bottom-sheet.css',
  styles: `
    ul {
      margin-bottom: 12px;
      padding-inline-start: 20px;
    }

    li::marker {
      color: var(--qno-green-text);
    }
  `,
})
export class ShippingCommissionTinModalComponent {
  private readonly modals = inject(ModalController);
  readonly commissionCCE = input(0);
  readonly commissionQNO = input(0);
  readonly currencySymbol = input('');

  protected async onConfirm(): Promise<void> {
    await this.modals.dismiss();
  }
}
