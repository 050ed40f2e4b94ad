import { inject, Injectable } from '@angular/core';
import type { PageEvents } from '@analytics/page-events';
import { taskQueue } from '@shared/helpers/task-queue';
import { OffersData } from './offers-data';

/** Stores the offers and promotions that campaigns have sent in this session. */
@Injectable({ providedIn: 'root' })
export class DiscoverService {
  private readonly data = inject(OffersData);
  private readonly inTurn = taskQueue();

  /** Adds the first offer and the first promotion of an event. Events are handled one after the other. */
  validateDiscover({ numOffers, numPromotions }: PageEvents['numOffer']): Promise<void> {
    const [offer] = numOffers ?? [];
    const [promotion] = numPromotions ?? [];
    return this.inTurn(async () => {
      const { offers, promotions } = await this.data.read('offers', 'promotions');
      await this.data.keep({
        ...(offer && { offers: withEntry(offers, offer) }),
        ...(promotion && { promotions: withEntry(promotions, promotion) }),
      });
    });
  }
}

/** Does nothing when the entry is already in the list. */
export function withEntry<T extends { readonly id: string; readonly orden?: string }>(
  list: readonly T[] | undefined,
  entry: T,
): readonly T[] {
  if (!list) return [entry];
  if (list.some(({ id }) => id === entry.id)) return list;
  return entry.orden === 'last' ? [...list, entry] : [entry, ...list];
}
