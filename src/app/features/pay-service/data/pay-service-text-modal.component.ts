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
  styles: `
    .sheet {
      display: grid;
      gap: 12px;
      padding: 28px var(--qno-edge) 24px;
    }

    h2 {
      font-size: var(--qno-heading-3);
      line-height: var(--qno-heading-3-line);
      text-align: center;
    }

    p {
      margin-bottom: 12px;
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
