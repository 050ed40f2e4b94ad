import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { DiscoverPromotion } from '@analytics/page-events';

/** A promotion for the company, with an arrow that opens it. */
@Component({
  selector: 'qno-promotion-card',
  imports: [IonIcon],
  template: `
    @if (promotion().imgCard; as picture) {
      <img [src]="picture" [alt]="promotion().label" />
    }
    <div>
      <h3>{{ promotion().label }}</h3>
      <p>{{ promotion().description }}</p>
    </div>
    <button type="button" [attr.aria-label]="promotion().label" (click)="opened.emit()">
      <ion-icon src="assets/icon/arrow_right.svg" aria-hidden="true" />
    </button>
  `,
  styleUrl: './promotion-card.component.css',
  host: { class: 'card' },
})
export class PromotionCardComponent {
  readonly promotion = input.required<DiscoverPromotion>();
  readonly opened = output();
}
