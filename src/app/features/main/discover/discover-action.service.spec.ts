/*
 * Checks which addresses a tapped offer opens, and that the tap is reported exactly once even when
 * nothing opens. A case starts on `/main/start`, opens one item and then compares the router's
 * address, the calls of `window.open` and the report. The promoted-page service is replaced by one
 * that navigates straight away.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, withRouterConfig } from '@angular/router';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { PromotedPageService } from '../promoted-page.service';
import { DiscoverActionService } from './discover-action.service';

const discoverSelected = vi.fn();
/**
 * Replaces the real window. `clearAllMocks` forgets the calls but keeps the null result.
 */
const windowOpen = vi.spyOn(window, 'open').mockReturnValue(null);

beforeEach(() => {
  vi.clearAllMocks();
  // With `resolveNavigationPromiseOnError` a failed navigation resolves instead of rejecting, so
  // `open` also ends normally for `no/such/page`.
  TestBed.configureTestingModule({
    providers: [
      provideRouter(
        [{ path: 'main', children: [{ path: '**', children: [] }] }],
        withRouterConfig({ resolveNavigationPromiseOnError: true }),
      ),
      { provide: AnalitycUsecase, useValue: { discoverSelected } },
      {
        provide: PromotedPageService,
        useValue: { open: (_address: string, navigate: () => Promise<unknown>) => navigate() },
      },
    ],
  });
});

// Without `page` the app must stay on `/main/start`, and without `opens` no window may open. The
// same web address opens with `isExternal` and does nothing without it.
it.each([
  { url: 'main/operation/list', page: '/main/operation/list' },
  { url: 'https://example.com/a', isExternal: true, opens: 'https://example.com/a' },
  { url: 'javascript:alert(1)', isExternal: true },
  { url: 'data:text/html,<script>alert(1)</script>', isExternal: true },
  { url: 'javascript:alert(1)' },
  { url: 'https://example.com/a' },
  { url: '//example.com' },
  { url: 'no/such/page' },
  {},
])('opens $url only when it is a page of the app or a web page', async ({ page = '/main/start', opens, ...item }) => {
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/main/start');
  await TestBed.inject(DiscoverActionService).open({ id: 'a', category: 'Oferta', ...item }, { label: 'pos' });
  expect(router.url).toBe(page);
  expect(windowOpen.mock.calls.map(([address]) => address)).toEqual(opens ? [opens] : []);
  expect(discoverSelected).toHaveBeenCalledExactlyOnceWith({
    category: 'Oferta',
    action: 'click',
    label: 'pos',
    typeElement: 'button',
    module: 'Descubre',
    step: '',
  });
});
