import { inject, Injectable } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';
import type { AnalitycDescriptor } from '@analytics/analityc-layer';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { DiscoverOffer, DiscoverPromotion } from '@analytics/page-events';
import { PhoneBrowserService } from '@phone/phone-browser.service';
import { oneAtATime } from '@ui/page/one-at-a-time';
import { PromotedPageService } from '../promoted-page.service';

/** Where an offer or a promotion was shown, for analytics. */
export type Place = Pick<AnalitycDescriptor, 'label' | 'detail' | 'location'>;

/** Reports offers and promotions to analytics, and opens their links. */
@Injectable({ providedIn: 'root' })
export class DiscoverActionService {
  private readonly analityc = inject(AnalitycUsecase);
  private readonly browser = inject(PhoneBrowserService);
  private readonly promoted = inject(PromotedPageService);
  private readonly router = inject(Router);

  reportView(item: DiscoverOffer | DiscoverPromotion, place: Place): void {
    this.analityc.discoverSelectedView(describe('view', item, place));
  }

  /** The addresses come from outside. Only the router opens pages of the app; other addresses must be web pages. */
  async open(item: DiscoverOffer | DiscoverPromotion, place: Place): Promise<void> {
    this.analityc.discoverSelected(describe('click', item, place));
    const { url, isExternal } = item;
    if (!url) return;
    if (isExternal) return this.browser.openOutside(url);
    const address = this.router.parseUrl(url);
    // The router would treat an invalid address as an empty one and close the page.
    if (!address.root.hasChildren()) return;
    await this.openPage(url, address);
  }

  /** For an unknown address the app stays on this page. */
  private readonly openPage = oneAtATime((url: string, address: UrlTree) =>
    this.promoted.open(url, () => this.router.navigateByUrl(address)),
  );
}

function describe(action: string, { category }: DiscoverOffer | DiscoverPromotion, place: Place): AnalitycDescriptor {
  return { category, action, ...place, typeElement: 'button', module: 'Descubre', step: '' };
}
