import { Location } from '@angular/common';
import { inject, Injectable, Injector, onIdle, runInInjectionContext } from '@angular/core';
import { Router } from '@angular/router';
import { ModalController } from '@ionic/angular/modal-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { AnalyticsTagService } from '@analytics/analytics-tag.service';
import { AuthService } from '@bank/auth/auth.service';
import { environment } from '@env';
import { DeviceUsecase } from '@phone/device/device.usecase';
import { PhoneDeviceService } from '@phone/device/phone-device.service';
import { PhoneAppService } from '@phone/phone-app.service';
import { PhoneDisplayService } from '@phone/phone-display.service';
import { PhoneNetworkService } from '@phone/phone-network.service';
import { PlatformService } from '@phone/platform.service';
import { CHECK_FIRST_LOGIN, KEY_PUBLIC, LOGIN_ID } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { SessionTimersService } from '@session/session-timers.service';
import { SessionService } from '@session/session.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { SANDBOX_ROUTES } from './sandbox.routes';

/** Shown where the phone names no installed version, as in a browser. */
const DEFAULT_VERSION = '4.0.1';
/** First Android release that draws apps up to the edges of the screen by itself. */
const ANDROID_EDGE_TO_EDGE = 35;
const EDGE_COLOR = '#878c8f';
/** For so long the first page waits for each step before it. */
const STEP_LIMIT_MS = 3000;

/** The app version whose welcome page was shown last. */
export interface FirstLoginRecord {
  readonly version: string;
  readonly firstLogin: boolean;
}

/**
 * What happens between the app's start and its first page. Each start begins signed out. A phone facility
 * that refuses or stays silent is passed over: nothing may leave the user on the splash screen or the old session in place.
 */
@Injectable({ providedIn: 'root' })
export class StartUpService {
  private readonly platform = inject(PlatformService);
  private readonly display = inject(PhoneDisplayService);
  private readonly device = inject(PhoneDeviceService);
  private readonly phoneApp = inject(PhoneAppService);
  private readonly network = inject(PhoneNetworkService);
  private readonly tag = inject(AnalyticsTagService);
  private readonly storage = inject(StorageService);
  private readonly dataService = inject(DataService);
  private readonly sessionService = inject(SessionService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly timers = inject(SessionTimersService);
  private readonly authService = inject(AuthService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly deviceUsecase = inject(DeviceUsecase);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly nav = inject(NavController);
  private readonly injector = inject(Injector);

  async run(): Promise<void> {
    await attempt(() => this.enableEdgeToEdge());
    await attempt(() => this.timers.appState());
    this.tag.load(environment.adobeAnalyticsUrl);
    void attempt(() => this.keyPublic());
    await attempt(() => this.sessionService.clear());
    await attempt(() => this.changeNetwork());
    void this.digitalToken.refreshForAnybody();
    this.dataService.deviceId = await attempt(() => this.deviceUsecase.getId());
    this.timers.idleUserInactive();
    this.timers.expiredToken();
    await attempt(() => this.platform.ready());
    this.dataService.deviceHeight = this.platform.height();
    await attempt(() => this.display.hideSplash());
    // The address that the app was opened with is no page to go back to.
    await this.nav.navigateRoot(await this.firstPage(await this.workingVersion()), { replaceUrl: true });
    // Behind the first page, not beside it. A lost network can only be told with what is here already.
    await attempt(() => runInInjectionContext(this.injector, () => onIdle()));
    for (const overlays of [this.loading, this.alertService, ModalController]) void attempt(() => overlays.preload());
  }

  private async enableEdgeToEdge(): Promise<void> {
    if (!this.platform.android) return;
    if (((await this.device.info()).androidApiLevel ?? 0) < ANDROID_EDGE_TO_EDGE)
      return this.display.disableEdgeToEdge();
    await this.display.enableEdgeToEdge(EDGE_COLOR);
    await this.display.darkStatusBar();
  }

  private async keyPublic(): Promise<void> {
    const { data } = await firstValueFrom(this.authService.keyPublic());
    await this.storage.set(KEY_PUBLIC, data.publicKey);
  }

  private async changeNetwork(): Promise<void> {
    await this.network.onChange((connected) => (this.dataService.connected = connected));
    this.dataService.connected = await this.network.connected();
  }

  private async workingVersion(): Promise<string> {
    if (!this.platform.native) return DEFAULT_VERSION;
    const version = await attempt(() => this.phoneApp.version());
    if (version !== undefined) this.analityc.loadChannel(version || DEFAULT_VERSION);
    return version || DEFAULT_VERSION;
  }

  /** The welcome page once per version; else sign-in, with the identifier that a link may have brought. */
  private async firstPage(version: string): Promise<string | string[]> {
    const address = this.address();
    const [page = ''] = address.split(/[?#]/);
    const [segment = '', id] = page.split('/').filter(Boolean);
    if (SANDBOX_ROUTES.some(({ path }) => path === segment)) return address;
    const { path } = publicRoutesConst.login;
    const target = segment === path ? id : undefined;
    // Also before the welcome page: whoever came by a link still wants to go there.
    if (target) await attempt(() => this.storage.set(LOGIN_ID, target));
    const shown = await attempt(() => this.storage.get<FirstLoginRecord>(CHECK_FIRST_LOGIN));
    if (!shown || shown.firstLogin || shown.version !== version) {
      const greeted: FirstLoginRecord = { version, firstLogin: false };
      await attempt(() => this.storage.set(CHECK_FIRST_LOGIN, greeted));
      return publicRoutesConst.welcome.path;
    }
    return target ? [path, target] : path;
  }

  /** Where a link leads or has led meanwhile, else the address that the page was opened with. */
  private address(): string {
    const underWay = this.router.currentNavigation()?.extractedUrl.toString();
    return underWay ?? (this.router.navigated ? this.router.url : this.location.path());
  }
}

/** Runs a step that the app can do without: it may fail, and a plugin may never answer. */
async function attempt<T>(step: () => Promise<T> | T): Promise<T | undefined> {
  try {
    return await Promise.race([step(), after(STEP_LIMIT_MS)]);
  } catch {
    return undefined;
  }
}

const after = (time: number) => new Promise<undefined>((resolve) => setTimeout(resolve, time));
