import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ButtonComponent } from '@ui/button/button.component';
import { OPERATION_STATUS } from '../history/operation-status.constants';
import type { Receipt } from './receipt';

type Status = (typeof OPERATION_STATUS)[keyof typeof OPERATION_STATUS];

/** What stands on top of a receipt: the dialogs' picture of this name, a heading, and what comes next. */
export interface ReceiptLook {
  readonly icon: 'success' | 'process' | 'warning';
  readonly title: string;
  readonly note?: string;
}

/** By the operation's state; "untracked" is for one that the bank tells nothing of. Other states show the sum alone. */
export type ReceiptLooks = Readonly<Partial<Record<Status | 'untracked', ReceiptLook>>>;

/**
 * Draws a receipt: state and sum, the ticket, and what can be done next. What stands within it is printed on the ticket;
 * cards with a message come below "Compartir constancia", where each needs an `@if` of its own:
 *
 *     <qno-receipt [receipt]="receipt" [looks]="looks" [amounts]="amounts()" heading="Detalle de pago" next="Nuevo pago"
 *       (more)="showDetail()" (shared)="share()" (begin)="beginPayment()">
 *       <qno-receipt-field label="Número de solicitud:">{{ receipt.saved()?.requestNumber }}</qno-receipt-field>
 *       <qno-card-message>…</qno-card-message>
 *     </qno-receipt>
 */
@Component({
  selector: 'qno-receipt',
  imports: [ButtonComponent, IonContent, IonIcon],
  templateUrl: './receipt.component.html',
  styleUrl: './receipt.component.css',
})
export class ReceiptComponent {
  readonly receipt = input.required<Pick<Receipt<unknown>, 'stage' | 'state'>>();
  readonly looks = input.required<ReceiptLooks>();
  /** With their currency, one line for each. */
  readonly amounts = input<readonly string[]>([]);
  /** Stands beside "Ver más"; both are left out without it. */
  readonly heading = input('');
  /** Label of the button for the next operation. */
  readonly next = input.required<string>();
  /** Whether the ticket ends with the hint at "Ver más". By itself it does until the operation is through. */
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
