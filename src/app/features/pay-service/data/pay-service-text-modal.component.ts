import { Component, ElementRef, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '@ui/button/button.component';

/** Explains the payment code. */
@Component({
  selector: 'qno-pay-service-text-modal',
  imports: [ButtonComponent, IonContent],
  template: `
    <ion-content>
      <div class="sheet">
        <h2>Código de pago</h2>
        <p>
          Es un código que vincula al pagador con el receptor del pago. Este código puede ser desde un número de
          teléfono, DNI, RUC o código de suministro según el servicio a pagar.
        </p>
        <qno-button label="Aceptar" (clicked)="onConfirm()" />
      </div>
    </ion-content>
  `,
  styleUrl: '../../../operations/bottom-sheet/bottom-sheet.css',
  styles: `
    p {
      margin-bottom: 24px;
      color: var(--qno-ink-2);
    }
  `,
})
export class PayServiceTextModalComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected async onConfirm(): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss({ success: true });
  }
}
