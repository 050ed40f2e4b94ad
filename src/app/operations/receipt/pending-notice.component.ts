import { Component, input } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { OPERATION_STATUS } from '../history/operation-status.constants';

/** For detail sheets: says how long the signers have, while an operation waits for them. */
@Component({
  selector: 'qno-pending-notice',
  imports: [CardMessageComponent],
  template: `
    @if (tracker()?.step3?.status === pending) {
      <div class="px-4 pt-4">
        <qno-card-message>
          La solicitud debe ser autorizada por todos los firmantes en los siguientes 3 días o expirará.
        </qno-card-message>
      </div>
    }
  `,
})
export class PendingNoticeComponent {
  /** Null when the bank doesn't know the state. */
  readonly tracker = input.required<OperationTracker | null | undefined>();

  protected readonly pending = OPERATION_STATUS.pending;
}
