/*
 * Tests the page under fake timers. `showPage` enters the page and returns helpers that send
 * `numOffer` events on the document and read the drawn cards. `settle` moves the clock, by 400 ms
 * unless told otherwise, and then redraws, so it has to run between sending events and checking
 * cards.
 */
import { TestBed } from '@angular/core/testing';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { DiscoverOffer, PageEvents, DiscoverPromotion } from '@analytics/page-events';
import { StorageService } from '@phone/storage/storage.service';
import { MemoryStorage } from '@session/session.testing';
import { enterPage, leavePage } from '@ui/page/page.testing';
import { PromotedPageService } from '../../promoted-page.service';
import { DiscoverListPage } from './discover-list.page';

const discoverSelectedView = vi.fn();

beforeEach(() => {
  // Must come before the page is entered, because entering starts the page's timers.
  vi.useFakeTimers();
  vi.clearAllMocks();
  TestBed.configureTestingModule({
    providers: [
      { provide: AnalitycUsecase, useValue: { discoverSelectedView } },
      { provide: StorageService, useClass: MemoryStorage },
      { provide: PromotedPageService, useValue: {} },
    ],
  });
});
afterEach(() => vi.useRealTimers());

function showPage() {
  const fixture = TestBed.createComponent(DiscoverListPage);
  const page = fixture.nativeElement as HTMLElement;
  const texts = (selector: string) => [...page.querySelectorAll(selector)].map(({ textContent }) => textContent.trim());
  const settle = async (time = 400) => {
    await vi.advanceTimersByTimeAsync(time);
    fixture.detectChanges();
  };
  void enterPage(fixture);
  fixture.detectChanges();
  return {
    // The same component instance gets a second visit, so the page itself has to empty its lists.
    visitAgain: () => {
      void leavePage(fixture);
      void enterPage(fixture);
    },
    settle,
    bring: (detail: PageEvents['numOffer']) => document.dispatchEvent(new CustomEvent('numOffer', { detail })),
    offers: () => texts('qno-offer-card p'),
    promotions: () => texts('qno-promotion-card h3'),
    seesAll: () => !page.querySelector<HTMLButtonElement>('[aria-label="Ver todas las promociones"]')?.disabled,
    text: () => page.textContent,
  };
}

/**
 * The id is also the description, which the card draws and the report carries as `detail`. The
 * tests recognise an offer by it.
 */
const offer = (id: string, orden?: string): DiscoverOffer => ({ id, orden, noveltyDto: { description: id } });
const promotion = (id: string): DiscoverPromotion => ({ id, label: id });

it('shows the first offer of each event once, and reports it once', async () => {
  const page = showPage();
  // The list grows from [A] to [A, B], because B is `last`, and then to [C, A, B]. The second A
  // changes nothing, not even with `last`. The offer `never` is second in its event and is not
  // used.
  page.bring({ numOffers: [offer('A'), offer('never')] });
  page.bring({ numOffers: [offer('B', 'last')], numPromotions: [] });
  page.bring({ numOffers: [offer('C')] });
  page.bring({ numOffers: [offer('A', 'last')] });
  expect(page.offers()).toEqual([]);
  await page.settle();
  expect(page.offers()).toEqual(['C', 'A', 'B']);
  // Reports follow the order of arrival, not the order on the page.
  expect(discoverSelectedView.mock.calls.map(([{ detail }]) => detail)).toEqual(['A', 'B', 'C']);

  page.visitAgain();
  await page.settle();
  expect(page.offers()).toEqual([]);
});

it('offers the full list when there are more promotions than it shows', async () => {
  const page = showPage();
  // Three promotions fit into the four places, five do not. New ones go to the front, so the list
  // becomes E, D, C, B, A and A is not drawn.
  for (const id of ['A', 'B', 'C']) page.bring({ numPromotions: [promotion(id)] });
  await page.settle();
  expect(page.seesAll()).toBe(false);
  for (const id of ['D', 'E']) page.bring({ numPromotions: [promotion(id)] });
  await page.settle();
  expect(page.seesAll()).toBe(true);
  expect(page.promotions()).toEqual(['E', 'D', 'C', 'B']);
});

it('waits before it says that there are no promotions', async () => {
  const page = showPage();
  await page.settle();
  expect(page.text()).not.toContain('no disponemos');
  // Now 2400 ms have passed, more than the 2000 ms that the page waits for a first event.
  await page.settle(2000);
  expect(page.text()).toContain('Por el momento no disponemos de promociones exclusivas para ti');
});
