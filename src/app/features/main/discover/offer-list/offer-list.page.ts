import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { DiscoverOffer } from '@analytics/page-events';
import { DiscoverActionService } from '../discover-action.service';
import { OfferCardComponent } from '../offer-card/offer-card.component';
import { OffersData } from '../offers-data';

/** Lists all offers: those of the page before, or those that the home has stored. */
@Component({
  selector: 'qno-offer-list',
  imports: [IonContent, OfferCardComponent],
  template: `
    <ion-content>
      <div class="cards">
        @for (offer of banners(); track offer) {
          <qno-offer-card [offer]="offer" (opened)="goActionUrl(offer)" />
        }
      </div>
    </ion-content>
  `,
  styleUrl: '../cards.css',
})
export class OfferListPage {
  private readonly actions = inject(DiscoverActionService);
  protected readonly banners = signal<readonly DiscoverOffer[]>([]);

  constructor() {
    void inject(OffersData)
      .read('offers')
      .then(({ offers = [] }) => this.banners.set(offers));
  }

  protected goActionUrl(offer: DiscoverOffer): void {
    const detail = offer.buttonDto?.description;
    void this.actions.open(offer, { label: 'Ingresa', detail, location: 'ofertas-más' });
  }
}
