/*
 * Tests that overlapping events lose no entries on their way to storage, with a storage in memory.
 * It also checks that an event stores nothing once the storage, including the session's token, has
 * been emptied.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { StorageService } from '@phone/storage/storage.service';
import { MemoryStorage } from '@session/session.testing';
import { DiscoverService } from './discover.service';

it('keeps the first entry of each event, also when events come quickly', async () => {
  const storage = new MemoryStorage();
  storage.values.set('token', { token: 'a.b.c' });
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: storage },
      { provide: Store, useValue: {} },
    ],
  });
  const discover = TestBed.inject(DiscoverService);

  // The calls start together. In turn they give [a], [b, a] and [b, a, c], and the second a
  // changes nothing. If they all read the same old list, later writes would replace earlier ones.
  await Promise.all([
    discover.validateDiscover({ numOffers: [{ id: 'a' }, { id: 'never' }] }),
    discover.validateDiscover({ numOffers: [{ id: 'b' }], numPromotions: [{ id: 'p' }] }),
    discover.validateDiscover({ numOffers: [{ id: 'c', orden: 'last' }] }),
    discover.validateDiscover({ numOffers: [{ id: 'a', orden: 'last' }] }),
    discover.validateDiscover({}),
  ]);

  expect(storage.values.get('list_offers')).toMatchObject([{ id: 'b' }, { id: 'a' }, { id: 'c' }]);
  expect(storage.values.get('list_promotions')).toEqual([{ id: 'p' }]);

  storage.values.clear();
  await discover.validateDiscover({ numOffers: [{ id: 'after the sign-out' }] });
  expect(storage.values.size).toBe(0);
});
