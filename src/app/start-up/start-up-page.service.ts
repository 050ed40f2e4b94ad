import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { PhoneAppService } from '@phone/phone-app.service';
import { PlatformService } from '@phone/platform.service';
import { CHECK_FIRST_LOGIN, LOGIN_ID } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { attempt } from '@shared/helpers/attempt';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { SANDBOX_ROUTES } from './sandbox.routes';

/** Used when the phone gives no version, as in a browser. */
const DEFAULT_VERSION = '4.0.1';

/** The app version whose welcome page was shown last. */
export interface FirstLoginRecord {
  readonly version: string;
  readonly firstLogin: boolean;
}

/** Decides which page opens first. */
@Injectable({ providedIn: 'root' })
export class StartUpPageService {
  private readonly platform = inject(PlatformService);
  private readonly phoneApp = inject(PhoneAppService);
  private readonly storage = inject(StorageService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly router = inject(Router);
  private readonly location = inject(Location);

  /** The welcome page once for each version, else sign-in. The address may contain the id of a link's target. */
  async firstPage(): Promise<string | string[]> {
    const version = await this.workingVersion();
    const address = this.address();
    const [page = ''] = address.split(/[?#]/);
    const [segment = '', id] = page.split('/').filter(Boolean);
    if (SANDBOX_ROUTES.some(({ path }) => path === segment)) return address;
    const { path } = publicRoutesConst.login;
    const target = segment === path ? id : undefined;
    // Stored also before the welcome page, because the link's page should still open after sign-in.
    if (target) await attempt(() => this.storage.set(LOGIN_ID, target));
    const shown = await attempt(() => this.storage.get<FirstLoginRecord>(CHECK_FIRST_LOGIN));
    if (!shown || shown.firstLogin || shown.version !== version) {
      const greeted: FirstLoginRecord = { version, firstLogin: false };
      await attempt(() => this.storage.set(CHECK_FIRST_LOGIN, greeted));
      return publicRoutesConst.welcome.path;
    }
    return target ? [path, target] : path;
  }

  private async workingVersion(): Promise<string> {
    if (!this.platform.native) return DEFAULT_VERSION;
    const version = await attempt(() => this.phoneApp.version());
    if (version !== undefined) this.analityc.loadChannel(version || DEFAULT_VERSION);
    return version || DEFAULT_VERSION;
  }

  /** The address of a link that was opened during the start, else the one that the app was opened with. */
  private address(): string {
    const current = this.router.currentNavigation()?.extractedUrl.toString();
    return current ?? (this.router.navigated ? this.router.url : this.location.path());
  }
}
