import { inject, Injectable, Injector, onIdle, runInInjectionContext } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import { AnalyticsTagService } from '@analytics/analytics-tag.service';
import { AuthService } from '@bank/auth/auth.service';
import { environment } from '@env';
import { KEY_PUBLIC } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { RefreshTokenModalService } from '@session/refresh-token-modal/refresh-token-modal.service';
import { SessionTimersService } from '@session/session-timers.service';
import { SessionService } from '@session/session.service';
import { attempt } from '@shared/helpers/attempt';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { StartUpPageService } from './start-up-page.service';
import { StartUpPhoneService } from './start-up-phone.service';

/**
 * Runs before the first page. The app always starts signed out. When a plugin of the phone fails or never answers, the
 * start continues without it.
 */
@Injectable({ providedIn: 'root' })
export class StartUpService {
  private readonly phone = inject(StartUpPhoneService);
  private readonly page = inject(StartUpPageService);
  private readonly session = inject(SessionService);
  private readonly timers = inject(SessionTimersService);
  private readonly authService = inject(AuthService);
  private readonly storage = inject(StorageService);
  private readonly tag = inject(AnalyticsTagService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly injector = inject(Injector);

  async run(): Promise<void> {
    await attempt(() => this.phone.enableEdgeToEdge());
    await attempt(() => this.timers.appState());
    this.tag.load(environment.adobeAnalyticsUrl);
    void attempt(() => this.keyPublic());
    await attempt(() => this.session.clear());
    await attempt(() => this.phone.followNetwork());
    this.timers.idleUserInactive();
    this.timers.expiredToken();
    void attempt(() => this.phone.showKeyboardBar());
    await this.phone.readDevice();
    const page = await this.page.firstPage();
    // The user must not be able to go back to the address with which the app was opened.
    await this.nav.navigateRoot(page, { replaceUrl: true });
    await attempt(() => this.phone.hideSplash());
    void attempt(() => this.phone.deleteSharedFiles());
    // The code of the dialogs is loaded after the first page, but before they are needed: it can't be loaded offline.
    await attempt(() => runInInjectionContext(this.injector, () => onIdle()));
    const dialogs = [this.loading, this.alertService, ModalController, RefreshTokenModalService];
    for (const overlays of dialogs) void attempt(() => overlays.preload());
  }

  private async keyPublic(): Promise<void> {
    const { data } = await firstValueFrom(this.authService.keyPublic());
    await this.storage.set(KEY_PUBLIC, data.publicKey);
  }
}
