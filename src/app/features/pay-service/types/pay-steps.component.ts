import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

export interface PayStep {
  /** File name under assets/icon. */
  readonly icon: string;
  readonly title: string;
  readonly detail?: string;
}

/** Explains a payment step by step. The content can have more notes. */
@Component({
  selector: 'qno-pay-steps',
  imports: [IonIcon],
  template: `
    <h3>Sigue estos pasos</h3>
    <ol>
      @for (step of steps(); track step.icon) {
        <li>
          <ion-icon src="assets/icon/{{ step.icon }}.svg" aria-hidden="true" />
          <div>
            <p [class.strong]="step.detail">{{ step.title }}</p>
            @if (step.detail) {
              <p class="detail">{{ step.detail }}</p>
            }
          </div>
        </li>
      }
    </ol>
    <ng-content />
  `,
  host: { class: 'card' },
  styles: `
    :host {
      display: block;
      padding: 16px;
    }

    h3 {
      font-size: var(--qno-paragraph-1);
    }

    ol {
      display: grid;
      gap: 16px;
      margin-top: 16px;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      align-items: center;
      gap: 12px;
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
    }

    ion-icon {
      flex: none;
      width: 44px;
      height: 44px;
    }

    p {
      white-space: pre-line;
    }

    .strong {
      font-weight: var(--qno-medium);
    }

    .detail {
      margin-top: 2px;
      color: var(--qno-ink-2);
    }
  `,
})
export class PayStepsComponent {
  readonly steps = input.required<readonly PayStep[]>();
}
