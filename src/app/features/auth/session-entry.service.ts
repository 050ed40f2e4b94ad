import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { AnalitycsCustomer } from '@analytics/analitycs-customer';
import { LoginRequest } from '@bank/auth/login-request';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { LOGIN_ID } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { injectLazily } from '@shared/helpers/inject-lazily';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import type { SignInWay } from './sign-in-ways';
import { TypedSecretsService } from './typed-secrets.service';

/** Opens the first page for a signed-in user: the home, the page of a link, or the one to set a password. */
@Injectable({ providedIn: 'root' })
export class SessionEntryService {
  private readonly secrets = inject(TypedSecretsService);
  private readonly storage = inject(StorageService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly collector = inject(CollectorPluginService);
  private readonly nav = inject(NavController);
  private readonly alerts = inject(AlertService);
  private readonly deepLink = injectLazily(() =>
    import('@features/deep-links/deep-link-opener.service').then(({ DeepLinkService }) => DeepLinkService),
  );

  async enter(profile: CustomerProfile, way: SignInWay): Promise<void> {
    const { reportEntry } = way;
    const { userType, numberDocument } = profile;
    const isActive = profile.passwordActive === true;
    if (isActive && reportEntry !== 'never') this.analityc.home(AnalitycsCustomer.createFormObject(profile));
    if (reportEntry === 'always' || (isActive && reportEntry === 'with-password')) {
      if (userType && numberDocument) this.collector.setUserId(`${userType}${numberDocument}`);
      this.collector.sendContext('ZOVA_LOGIN');
    }
    if (!isActive) return this.passwordInactiveRedirect(profile, way);
    const target = await this.storage.get<string>(LOGIN_ID);
    if (target) void this.followLink(target);
    else await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }

  private async followLink(target: string): Promise<void> {
    const links = await this.deepLink().catch(() => undefined);
    if (links) await links.redirect(target);
    else await this.alerts.tellLostCode();
  }

  /** A card user without a web password first changes to a document. Others set a password. */
  private async passwordInactiveRedirect(profile: CustomerProfile, { isFirst }: SignInWay): Promise<void> {
    const login = await this.secrets.login();
    if (!login || !LoginRequest.isCard(login)) {
      await this.nav.navigateRoot(publicRoutesConst.changePassword.path);
      return;
    }
    if (isFirst) this.analityc.migration(AnalitycsCustomer.createFormObject(profile));
    const { MigrationForm, migrationDisabled } = authRoutesConst;
    await this.nav.navigateRoot((profile.migrate ? MigrationForm : migrationDisabled).fullPath);
  }
}
