import { Injectable } from '@angular/core';
import type { DiscoverOffer, DiscoverPromotion } from '@analytics/page-events';
import { POPOVER } from '@phone/storage/storage-keys.constants';
import { FlowData } from '@session/flow-data';

interface Offers {
  readonly offers: readonly DiscoverOffer[];
  readonly promotions: readonly DiscoverPromotion[];
}

/** What campaigns have sent in this session, for the pages with all offers or promotions. */
@Injectable({ providedIn: 'root' })
export class OffersData extends FlowData<Offers> {
  protected readonly keys = { offers: POPOVER.listOffers, promotions: POPOVER.listPromotions };
}
