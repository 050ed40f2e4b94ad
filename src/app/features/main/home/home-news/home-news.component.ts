import { Component, computed, inject, resource, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { IonIcon } from '@ionic/angular/ion-icon';
import { filter, switchMap } from 'rxjs';
import { PageEventsService } from '@analytics/page-events.service';
import type { OnboardingTray } from '@bank/onboarding/onboarding-tray';
import { POWERS } from '@features/onboarding/onboarding-cn.constants';
import { VALIDATELINETURN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { SessionStorageService } from '@session/session-storage.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CarouselComponent } from '@ui/carousel/carousel.component';
import { HomeService } from '../home.service';
import { BannerActionService } from './banner-action.service';
import {
  CONSULT_CREDITS_BANNER,
  type HomeNewsBanner,
  LINE_TURN_BANNER,
  ONBOARDING_BANNER,
  TOKEN_AFFILIATION_BANNER,
} from './news-banners.constants';
import { OnboardingStatusService } from './onboarding-status.service';

/** Shows banners for features that the user can start to use. */
@Component({
  selector: 'qno-home-news',
  imports: [CarouselComponent, IonIcon],
  providers: [BannerActionService],
  templateUrl: './home-news.component.html',
  styleUrl: './home-news.component.css',
  // Hidden until the customer is loaded: the products above are then drawn, and the banners would move.
  host: { '[hidden]': 'home.isEmpty() || home.customer() === undefined' },
})
export class HomeNewsComponent {
  private readonly storage = inject(StorageService);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly onboardingStatus = inject(OnboardingStatusService);
  private readonly actions = inject(BannerActionService);
  protected readonly home = inject(HomeService);

  private readonly trays = signal<readonly OnboardingTray[]>([]);
  /** Whether campaigns offer the credit line. Undefined until an event comes in; the stored value counts until then. */
  private lineOffer?: boolean;
  /** Loaded with the home, because by then the phone knows whose digital token it is. */
  private readonly known = resource({
    params: () => this.home.loaded() || undefined,
    loader: async () => {
      const hasToken = await this.digitalToken.isOwnToken();
      const offeredBefore = await this.storage.get<boolean>(VALIDATELINETURN);
      return { hasToken, hasLine: this.lineOffer ?? offeredBefore === true };
    },
  });

  protected readonly banners = computed(() => {
    const known = this.known.value();
    if (!known) return [];
    const inPlace: readonly (readonly [HomeNewsBanner, boolean | undefined])[] = [
      [LINE_TURN_BANNER, known.hasLine],
      [TOKEN_AFFILIATION_BANNER, !known.hasToken && this.home.customer()?.allowDigitalToken],
      [ONBOARDING_BANNER, this.trays().some(({ trayName }) => trayName === POWERS || trayName === 'SERVICIO')],
      [CONSULT_CREDITS_BANNER, true],
    ];
    return inPlace.filter(([, isForUser]) => isForUser).map(([banner]) => banner);
  });

  constructor() {
    const customer = toObservable(this.home.customer);
    inject(DataService)
      .ngInitSub()
      .pipe(
        filter((code) => code === mainRoutesConst.home.data.code),
        switchMap(() => this.onboardingStatus.trays(customer)),
        takeUntilDestroyed(),
      )
      .subscribe((trays) => this.trays.set(trays));

    inject(PageEventsService)
      .on('activeLineTurn')
      .pipe(takeUntilDestroyed())
      .subscribe(({ activeLineTurn }) => this.offerLine(activeLineTurn === true));
  }

  protected goBannerAction(banner: HomeNewsBanner): Promise<void> {
    return this.actions.goBannerAction(banner, this.trays());
  }

  /** A withdrawn offer stays until the next load, so that nothing disappears while the user taps. */
  private offerLine(isOffered: boolean): void {
    this.lineOffer = isOffered;
    void this.sessionStorage.keep({ [VALIDATELINETURN]: isOffered });
    const known = this.known.value();
    if (isOffered && known) this.known.set({ ...known, hasLine: true });
  }
}
