import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { DiscoverPromotion } from '@analytics/page-events';
import { DiscoverActionService } from '../discover-action.service';
import { OffersData } from '../offers-data';
import { PromotionCardComponent } from '../promotion-card/promotion-card.component';

/** Lists all promotions: those of the page before, or those that the home has stored. */
@Component({
  selector: 'qno-promotion-list',
  imports: [IonContent, PromotionCardComponent],
  template: `
    <ion-content>
      <div class="cards">
        @for (promotion of promotions(); track promotion) {
          <qno-promotion-card [promotion]="promotion" (opened)="goActionUrl(promotion)" />
        }
      </div>
    </ion-content>
  `,
  styleUrl: '../cards.css',
})
export class PromotionListPage {
  private readonly actions = inject(DiscoverActionService);
  protected readonly promotions = signal<readonly DiscoverPromotion[]>([]);

  constructor() {
    void inject(OffersData)
      .read('promotions')
      .then(({ promotions = [] }) => this.promotions.set(promotions));
  }

  protected goActionUrl(promotion: DiscoverPromotion): void {
    const { value: label, description: detail } = promotion;
    void this.actions.open(promotion, { label, detail, location: 'promociones-más' });
  }
}
