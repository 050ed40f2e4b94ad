import { Component, ElementRef, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '@ui/button/button.component';
import type { Draw } from '../draw';
import { DrawData } from '../draw-data';
import { LINE_TURN_MODALS } from '../line-turn.constants';

/** Explains a value of the draw. The sheet after "Continuar" also stores the draw. */
@Component({
  selector: 'qno-line-turn-text-modal',
  imports: [ButtonComponent, IonContent],
  template: `
    <ion-content>
      <div class="sheet">
        <h2>{{ header() }}</h2>
        <p>
          @if (value() === tea) {
            <b>¡Tasa especial sólo desde la App!</b>
          }
          {{ text() }}
        </p>
        <qno-button [label]="actionText()" (clicked)="onConfirm()" />
      </div>
    </ion-content>
  `,
  styleUrl: '../../../operations/bottom-sheet/bottom-sheet.css',
  styles: `
    p {
      margin-bottom: 12px;
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
    }

    b {
      color: var(--qno-green-text);
    }
  `,
})
export class LineTurnTextModalComponent {
  readonly header = input('');
  readonly text = input('');
  readonly value = input('');
  readonly actionText = input('');
  readonly data = input<Draw>();
  private readonly flow = inject(DrawData);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly tea = LINE_TURN_MODALS.tea.value;

  protected async onConfirm(): Promise<void> {
    const success = this.value() === LINE_TURN_MODALS.continue.value && (await this.keep());
    await this.host.closest('ion-modal')?.dismiss({ success });
  }

  /** Deletes the bank's answer to an earlier draw, which would look like the answer to this one. */
  private async keep(): Promise<boolean> {
    await this.flow.forget('saveResponse');
    return this.flow.keep({ draw: this.data() ?? null });
  }
}
