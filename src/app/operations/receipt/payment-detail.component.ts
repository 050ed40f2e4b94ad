import { booleanAttribute, Component, computed, ElementRef, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { OperationTracker } from '@bank/operation';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { HeaderComponent } from '@ui/header/header.component';
import { OPERATION_STATUS } from '../history/operation-status.constants';

/** Frame of the sheet with all details of a sent payment. The content is the sections. */
@Component({
  selector: 'qno-payment-detail',
  imports: [CardMessageComponent, HeaderComponent, IonContent],
  template: `
    @if (history()) {
      <qno-header
        title="Detalle de pago"
        showActionLeft
        showActionRight
        iconRight="share"
        borderBottom
        (qnoActionLeft)="onClose()"
        (qnoActionRight)="shared.emit()"
      />
    } @else {
      <qno-header showActionRight (qnoActionRight)="onClose()" />
    }
    <ion-content>
      @if (!history()) {
        <h1 class="px-4">Detalle de pago</h1>
      }
      @if (isPending()) {
        <div class="px-4 pt-4">
          <qno-card-message>
            La solicitud debe ser autorizada por todos los firmantes en los siguientes 3 días o expirará.
          </qno-card-message>
        </div>
      }
      <ng-content />
    </ion-content>
  `,
  styles: `
    /* The modal lays out the header and the content. */
    :host {
      display: contents;
    }
  `,
})
export class PaymentDetailComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Null when the bank doesn't know the state. */
  readonly tracker = input.required<OperationTracker | null>();
  /** Whether the history has opened the sheet. It then has a button to share the receipt. */
  readonly history = input(false, { transform: booleanAttribute });
  readonly shared = output();

  protected readonly isPending = computed(() => this.tracker()?.step3?.status === OPERATION_STATUS.pending);

  protected async onClose(): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss();
  }
}
