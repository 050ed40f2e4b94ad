import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { OPERATION_STATUS } from '../history/operation-status.constants';
import type { Receipt } from './receipt';

type Status = (typeof OPERATION_STATUS)[keyof typeof OPERATION_STATUS];

/** The top of a receipt: a picture of the dialogs by its name, a heading and a text. */
export interface ReceiptLook {
  readonly icon: 'success' | 'process' | 'warning';
  readonly title?: string;
  readonly note?: string;
}

/** By the operation's state. "untracked" is for an unknown state. For other states only the amount is shown. */
export type ReceiptLooks = Readonly<Partial<Record<Status | 'untracked', ReceiptLook>>>;

/**
 * The content of a receipt page: state and amount, the fields, and the next steps. Put the fields into it. Message
 * cards are shown below "Compartir constancia", and each needs its own `@if`:
 *
 *     <qno-receipt [receipt]="receipt" [looks]="looks" [amounts]="amounts()" heading="Detalle de pago" next="Nuevo pago"
 *       (more)="showDetail()" (shared)="share()" (begin)="beginPayment()">
 *       <qno-receipt-field label="Número de solicitud:">{{ receipt.saved()?.requestNumber }}</qno-receipt-field>
 *       <qno-card-message>…</qno-card-message>
 *     </qno-receipt>
 */
@Component({
  selector: 'qno-receipt',
  imports: [ButtonComponent, FooterComponent, IonContent, IonIcon],
  templateUrl: './receipt.component.html',
  styleUrl: './receipt.component.css',
})
export class ReceiptComponent {
  readonly receipt = input.required<Pick<Receipt<unknown>, 'stage' | 'state'>>();
  readonly looks = input.required<ReceiptLooks>();
  /** Amounts with their currency, one line for each. */
  readonly amounts = input<readonly string[]>([]);
  /** Text beside "Ver más". Without it, both are missing. */
  readonly heading = input('');
  /** Label of the button for the next operation. */
  readonly next = input.required<string>();
  /** Whether there is a hint about "Ver más". By default it is shown until the operation is completed. */
  readonly hint = input<boolean>();
  readonly shareable = input(true, { transform: booleanAttribute });

  readonly more = output();
  readonly shared = output();
  readonly begin = output();

  readonly isLoading = computed(() => this.receipt().stage() === 'loading');
  protected readonly isEmpty = computed(() => this.receipt().stage() === 'empty');
  protected readonly look = computed(() => {
    const { stage, state } = this.receipt();
    if (stage() === 'tracked') return this.looks()[state() as Status];
    return stage() === 'untracked' ? this.looks().untracked : undefined;
  });
  protected readonly isRefused = computed(() => this.look()?.icon === 'warning');
  protected readonly showsHint = computed(() => {
    const { processed, SentToTheBank } = OPERATION_STATUS;
    const state = this.receipt().state();
    return this.hint() ?? (state !== processed && state !== SentToTheBank);
  });
}
