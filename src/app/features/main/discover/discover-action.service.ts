import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import type { AnalitycDescriptor } from '@analytics/analityc-layer';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { Offer, Promotion } from '@analytics/page-events';
import { PhoneBrowserService } from '@phone/phone-browser.service';

/** How analytics tells apart where an offer or a promotion stood. */
export type Place = Pick<AnalitycDescriptor, 'label' | 'detail' | 'location'>;

/** What the discover pages do with an offer or a promotion: report it, and follow where it leads. */
@Injectable({ providedIn: 'root' })
export class DiscoverActionService {
  private readonly analityc = inject(AnalitycUsecase);
  private readonly browser = inject(PhoneBrowserService);
  private readonly router = inject(Router);

  reportView(item: Offer | Promotion, place: Place): void {
    this.analityc.discoverSelectedView(describe('view', item, place));
  }

  /** Addresses come from outside: pages of the app open through the router alone, others only on the web. */
  async open(item: Offer | Promotion, place: Place): Promise<void> {
    this.analityc.discoverSelected(describe('click', item, place));
    const { url, isExternal } = item;
    if (!url) return;
    if (isExternal) return this.browser.openOutside(url);
    const address = this.router.parseUrl(url);
    // What is no address at all reads as an empty one, which would close the page.
    if (!address.root.hasChildren()) return;
    // An address without a page leaves the user where he is.
    await this.router.navigateByUrl(address).catch(() => false);
  }
}

function describe(action: string, { category }: Offer | Promotion, place: Place): AnalitycDescriptor {
  return { category, action, ...place, typeElement: 'button', module: 'Descubre', step: '' };
}
