import { inject, Injectable, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { isCampaignKey } from '@analytics/campaign-key';
import type { PageEvents } from '@analytics/page-events';
import { PageEventsService } from '@analytics/page-events.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MainGeneralService } from '@session/main-general.service';
import { SessionStorageService } from '@session/session-storage.service';
import { DiscoverService } from '../discover/discover.service';
import { PromotedPageService } from '../promoted-page.service';

/** Handles the events of the bank's campaigns, also while another tab is shown: an event without a listener is lost. */
@Injectable()
export class HomeCampaignsService {
  private readonly events = inject(PageEventsService);
  private readonly promoted = inject(PromotedPageService);
  private readonly company = inject(CompanyData);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly discoverService = inject(DiscoverService);
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly forms = new Set<string>();

  /** Shows the way to the money exchange instead of the company's rate. */
  readonly activeMoneyExchange = signal(this.mainGeneral.activeMoneyExchange);

  constructor() {
    this.listen('AppRoute', ({ path }) => void this.open(path));
    this.listen('numOffer', (offers) => void this.discoverService.validateDiscover(offers));
    this.listen('dataForm', (form) => this.keepForm(form));
    this.listen('productDetail', ({ productDetail }) => this.keepContent(productDetail?.id, '-d', productDetail));
    this.listen('activeMoneyExchange', ({ activeMoneyExchange }) => {
      this.mainGeneral.activeMoneyExchange = Boolean(activeMoneyExchange);
      this.activeMoneyExchange.set(Boolean(activeMoneyExchange));
    });
    this.listen('activeTransfersWithCVD', ({ activeTransfersWithCVD }) => {
      this.mainGeneral.activeTransfersWithCVD = Boolean(activeTransfersWithCVD);
    });
  }

  private listen<K extends keyof PageEvents>(name: K, react: (event: PageEvents[K]) => void): void {
    this.events.on(name).pipe(takeUntilDestroyed()).subscribe(react);
  }

  private async open(path = ''): Promise<void> {
    await this.promoted.open(path, async () => {
      // The opened page reads this value, and its back button then leads to the home.
      await this.company.keep({ target: 'target' });
      await this.globalHandle.redirectTo(path);
    });
  }

  /** Keeps the first definition of a form: the campaign sends it again at each visit of the home. */
  private keepForm(form: PageEvents['dataForm']): void {
    const id = form.dataForm?.idForm;
    if (!id || this.forms.has(id)) return;
    this.forms.add(id);
    this.keepContent(id, '', form);
  }

  private keepContent(id: string | undefined, suffix: string, content: unknown): void {
    if (isCampaignKey(id)) void this.sessionStorage.keep({ [id + suffix]: content });
  }
}
