import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { DiscoverOffer } from '@analytics/page-events';

/** An offer of the bank with its link. */
@Component({
  selector: 'qno-offer-card',
  imports: [IonIcon],
  template: `
    <p>{{ offer().noveltyDto?.description }}</p>
    @if (offer().noveltyDto?.image; as image) {
      <img [src]="image" alt="" />
    }
    <button type="button" (click)="opened.emit()">
      {{ offer().buttonDto?.description }}
      <ion-icon src="assets/icon/arrow_right.svg" aria-hidden="true" />
    </button>
  `,
  styleUrl: './offer-card.component.css',
})
export class OfferCardComponent {
  readonly offer = input.required<DiscoverOffer>();
  readonly opened = output();
}
