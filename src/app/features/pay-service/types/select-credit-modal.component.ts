import { Component, ElementRef, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { MAGNAMENT_CREDIT_TYPES } from '@features/credit-payment/credits.constants';

export interface CreditChoice {
  readonly type: (typeof MAGNAMENT_CREDIT_TYPES)[number]['value'];
}

/** Lets the user choose what to do with a credit. */
@Component({
  selector: 'qno-select-credit-modal',
  imports: [IonContent, IonIcon],
  template: `
    <ion-content>
      <div class="sheet">
        <h2>¿Qué deseas hacer?</h2>
        @for (type of types; track type.value) {
          <button type="button" (click)="onConfirm(type.value)">
            <ion-icon src="assets/icon/loans.svg" aria-hidden="true" />
            <span>{{ type.label }}</span>
            <ion-icon class="arrow" src="assets/icon/arrow_right.svg" aria-hidden="true" />
          </button>
        }
      </div>
    </ion-content>
  `,
  styleUrl: '../../../operations/bottom-sheet/bottom-sheet.css',
  styles: `
    .sheet {
      gap: 12px;
    }

    h2 {
      margin-bottom: 4px;
    }

    button {
      display: flex;
      align-items: center;
      gap: 12px;
      min-height: 56px;
      padding: 8px 16px;
      border-radius: var(--qno-corner-card);
      box-shadow: var(--qno-shadow);
      font-weight: var(--qno-medium);
      text-align: start;
    }

    button:active {
      background: var(--qno-ground);
    }

    span {
      flex: 1;
    }

    ion-icon {
      flex: none;
      font-size: 28px;
    }

    .arrow {
      color: var(--qno-frame);
      font-size: 14px;
    }
  `,
})
export class SelectCreditModalComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly types = MAGNAMENT_CREDIT_TYPES;

  protected async onConfirm(type: CreditChoice['type']): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss({ type } satisfies CreditChoice);
  }
}
