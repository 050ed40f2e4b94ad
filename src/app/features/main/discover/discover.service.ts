import { inject, Injectable } from '@angular/core';
import type { Offer, PageEvents, Promotion } from '@analytics/page-events';
import { POPOVER } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SessionService } from '@session/session.service';

/** Stores the offers and promotions that campaigns have sent in this session. */
@Injectable({ providedIn: 'root' })
export class DiscoverService {
  private readonly storage = inject(StorageService);
  private readonly session = inject(SessionService);
  private merging: Promise<unknown> = Promise.resolve();

  /** Adds the first offer and the first promotion of an event. Events are handled one after the other. */
  validateDiscover({ numOffers, numPromotions }: PageEvents['numOffer']): Promise<void> {
    const merged = this.merging.then(async () => {
      await Promise.all([
        this.merge(POPOVER.listPromotions, numPromotions?.[0]),
        this.merge(POPOVER.listOffers, numOffers?.[0]),
      ]);
    });
    this.merging = merged;
    return merged;
  }

  private async merge(key: string, entry: Offer | Promotion | undefined): Promise<void> {
    if (entry) await this.session.keep({ [key]: withEntry(await this.storage.get<readonly Offer[]>(key), entry) });
  }
}

/** Does nothing when the entry is already in the list. */
export function withEntry<T extends { readonly id: string; readonly orden?: string }>(
  list: readonly T[] | null | undefined,
  entry: T,
): readonly T[] {
  if (!list) return [entry];
  if (list.some(({ id }) => id === entry.id)) return list;
  return entry.orden === 'last' ? [...list, entry] : [entry, ...list];
}
