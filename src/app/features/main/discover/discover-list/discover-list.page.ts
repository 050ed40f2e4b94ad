/*
 * Collects the offers and promotions that arrive as events during a visit, and passes taps on to
 * the service that opens links. Entering the page runs `listen`, which empties the lists and
 * subscribes twice to the same events: one subscription fills the lists, the other decides when
 * `ready` turns true. An item that is new to its list is also reported as viewed. Before the page
 * moves on to a full list, it hands over what it has collected.
 */
import { Component, inject, signal, type WritableSignal } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { delay, race, take, timer } from 'rxjs';
import type { DiscoverOffer, DiscoverPromotion } from '@analytics/page-events';
import { PageEventsService } from '@analytics/page-events.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CarouselComponent } from '@ui/carousel/carousel.component';
import { pageVisit } from '@ui/page/page-visit';
import { DiscoverActionService, type Place } from '../discover-action.service';
import { withEntry } from '../discover.service';
import { OfferCardComponent } from '../offer-card/offer-card.component';
import { OffersData } from '../offers-data';
import { PromotionCardComponent } from '../promotion-card/promotion-card.component';

/**
 * Limits the cards, not the lists: with five promotions the signal holds five and four are drawn.
 */
const SHOWN_OFFERS = 4;
/** Offers arrive one by one. After the first one, the page waits this long to show them together. */
const MORE_OFFERS_WAIT_MS = 400;
/** After this wait the page says that there are no offers. */
const OFFER_WAIT_MS = 2000;

const { offerList, promotionList } = mainRoutesConst.discover;

/**
 * Views and clicks use the same functions, so both reports of an item carry the same label, detail
 * and location.
 */
const placeOf = {
  offer: ({ value, noveltyDto }: DiscoverOffer): Place => ({
    label: value,
    detail: noveltyDto?.description,
    location: 'Ofertas',
  }),
  promotion: ({ value, description }: DiscoverPromotion): Place => ({
    label: value,
    detail: description,
    location: 'Promociones',
  }),
};

/** Shows offers and promotions for the company. The page doesn't load them: campaigns send them while it is shown. */
@Component({
  selector: 'qno-discover-list',
  imports: [CarouselComponent, IonContent, OfferCardComponent, PromotionCardComponent],
  templateUrl: './discover-list.page.html',
  styleUrl: './discover-list.page.css',
})
export class DiscoverListPage {
  private readonly actions = inject(DiscoverActionService);
  private readonly data = inject(OffersData);
  private readonly router = inject(Router);
  /**
   * `listen` needs fields that are set further down, such as `news`. The arrow function reads them
   * when the page is entered, not while the class is being built.
   */
  protected readonly visit = pageVisit({ enter: () => this.listen() });
  private readonly news = inject(PageEventsService).on('numOffer');

  protected readonly banners = signal<readonly DiscoverOffer[]>([]);
  protected readonly promotions = signal<readonly DiscoverPromotion[]>([]);
  protected readonly ready = signal(false);
  protected readonly shown = SHOWN_OFFERS;

  private listen(): void {
    this.banners.set([]);
    this.promotions.set([]);
    this.ready.set(false);
    // An event can bring an offer, a promotion, both or neither. A missing or empty list gives
    // undefined, which `add` ignores.
    this.news.pipe(this.visit.whileShown()).subscribe(({ numOffers, numPromotions }) => {
      this.add(this.banners, numOffers?.[0], placeOf.offer);
      this.add(this.promotions, numPromotions?.[0], placeOf.promotion);
    });
    // The first of the two to emit wins. An event after 300 ms makes the page ready at 700 ms.
    // With no event, or a first one at 1800 ms, the timer wins at 2000 ms.
    race(this.news.pipe(delay(MORE_OFFERS_WAIT_MS)), timer(OFFER_WAIT_MS))
      .pipe(take(1), this.visit.whileShown())
      .subscribe(() => this.ready.set(true));
  }

  protected openOffer(offer: DiscoverOffer): void {
    void this.actions.open(offer, placeOf.offer(offer));
  }

  protected openPromotion(promotion: DiscoverPromotion): void {
    void this.actions.open(promotion, placeOf.promotion(promotion));
  }

  protected async goOffersList(): Promise<void> {
    // Waits for the list to be kept before it navigates, so that the next page does not open ahead
    // of it.
    await this.data.keep({ offers: this.banners() });
    await this.router.navigateByUrl(offerList.fullPath);
  }

  protected async goPromotionsList(): Promise<void> {
    await this.data.keep({ promotions: this.promotions() });
    await this.router.navigateByUrl(promotionList.fullPath);
  }

  private add<T extends DiscoverOffer | DiscoverPromotion>(
    list: WritableSignal<readonly T[]>,
    item: T | undefined,
    place: (item: T) => Place,
  ): void {
    // `withEntry` returns the same array when the id is already in the list. Comparing the
    // references therefore tells whether the item is new, and a repeated one is not reported
    // again.
    const before = list();
    if (item) list.set(withEntry(before, item));
    if (item && list() !== before) this.actions.reportView(item, place(item));
  }
}
