import { inject, Injectable, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { firstValueFrom } from 'rxjs';
import { isCampaignKey } from '@analytics/campaign-key';
import type { PageEvents } from '@analytics/page-events';
import { PageEventsService } from '@analytics/page-events.service';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { LineTurnNavigationService } from '@features/line-turn/line-turn-navigation.service';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MainGeneralService } from '@session/main-general.service';
import { SessionStorageService } from '@session/session-storage.service';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { DiscoverService } from '../discover/discover.service';
import { TapVisitService } from '../tap-visit.service';
import { HomeService } from './home.service';

/** Handles the events of the bank's campaigns, also while another tab is shown: an event without a listener is lost. */
@Injectable()
export class HomeCampaignsService {
  private readonly events = inject(PageEventsService);
  private readonly home = inject(HomeService);
  private readonly encryption = inject(EncryptionService);
  private readonly lineTurn = inject(LineTurnNavigationService);
  private readonly company = inject(CompanyData);
  private readonly products = inject(LoadProductsBalancesService);
  private readonly loading = inject(LoadingService);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly discoverService = inject(DiscoverService);
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly taps = inject(TapVisitService);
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

  /** The opened page reads this value, and its back button then leads to the home. */
  private async open(path?: string): Promise<void> {
    if (!(await this.hasProducts())) return;
    if (path?.endsWith(lineTurnRoutesConst.lineTurnHome.fullPath)) return this.openLine();
    // The user may have chosen another company since the home was shown.
    await this.home.forgetCredits();
    await this.company.keep({ target: 'target' });
    await this.globalHandle.redirectTo(path);
  }

  /** The page shows only an offer that was loaded before, so it would deny this company's or show another one's. */
  private async openLine(): Promise<void> {
    const visit = this.taps.begin();
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    const { selected, shown = selected } = await this.company.read('selected', 'shown');
    await this.lineTurn.open(customer, shown, visit);
  }

  /** The home may still be loading, and without accounts the opened page would deny them. The user sees a failure. */
  private async hasProducts(): Promise<boolean> {
    if ((await this.company.read('products')).products) return true;
    await this.loading.show();
    const answer = await firstValueFrom(this.products.load(), { defaultValue: undefined });
    if (answer?.failure) await this.globalHandle.handleError(answer.failure, true);
    else await this.loading.dismiss();
    return answer !== undefined && !answer.failure;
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
