import { Injectable } from '@angular/core';
import type { Offer, Promotion } from '@analytics/page-events';
import { POPOVER } from '@phone/storage/storage-keys.constants';
import { FlowData } from '@session/flow-data';

interface Offers {
  readonly offers: readonly Offer[];
  readonly promotions: readonly Promotion[];
}

/** What campaigns have sent in this session, for the pages with all offers or promotions. */
@Injectable({ providedIn: 'root' })
export class OffersData extends FlowData<Offers> {
  protected readonly keys = { offers: POPOVER.listOffers, promotions: POPOVER.listPromotions };
}
