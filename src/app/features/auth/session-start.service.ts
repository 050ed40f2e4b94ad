import { inject, injectAsync, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom, forkJoin } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { AnalitycsCustomer } from '@analytics/analitycs-customer';
import type { ApiFailure } from '@bank/api-answer';
import { readExpiry } from '@bank/auth/jwt';
import type { LoginAnswer } from '@bank/auth/login-answer';
import { LoginRequest } from '@bank/auth/login-request';
import type { TokenRecord } from '@bank/auth/token-record';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CustomerService } from '@bank/customer/customer.service';
import { PermissionService } from '@bank/customer/permission.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { EncryptionService } from '@phone/storage/encryption.service';
import {
  COMPANIES,
  CUSTOMER,
  LOGIN_ID,
  PERMISSION,
  SESSION,
  TOKEN,
  TOKEN_TEMP,
} from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import { SessionRenewalService } from '@session/session-renewal.service';
import { SessionService } from '@session/session.service';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import type { SessionRoad } from './session-roads';
import { TypedSecretsService } from './typed-secrets.service';

/** The page on which the user signs in. */
export interface SignInStep {
  /** Its present showing: an answer that comes after it opens nothing. */
  readonly visit: Visit;
  /**
   * Frees the page before a dialog shows. It stays busy while another page opens: the user must not see it come back.
   * The busy overlay is taken down without it.
   */
  readonly release?: () => void;
}

/** Opens the session, or what the bank wants first, whichever page the user signs in on. */
@Injectable({ providedIn: 'root' })
export class SessionStartService {
  private readonly storage = inject(StorageService);
  private readonly encryption = inject(EncryptionService);
  private readonly customerService = inject(CustomerService);
  private readonly permissionService = inject(PermissionService);
  private readonly dataService = inject(DataService);
  private readonly sessionService = inject(SessionService);
  private readonly renewal = inject(SessionRenewalService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly secrets = inject(TypedSecretsService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly deepLink = injectAsync(() =>
    import('@features/deep-links/deep-link-opener.service').then(({ DeepLinkService }) => DeepLinkService),
  );
  private readonly analityc = inject(AnalitycUsecase);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly collector = inject(CollectorPluginService);
  private readonly loading = inject(LoadingService);
  private readonly alerts = inject(AlertService);
  private readonly nav = inject(NavController);

  /** Follows the bank's answer to a sign-in. Completes once the next page, or the dialog of a failure, is shown. */
  async follow(answer: LoginAnswer, road: SessionRoad, step: SignInStep): Promise<void> {
    const { twoFactorAuthInfo, fullName, multiCompany, token } = answer;
    if (road.selfieMayFollow && twoFactorAuthInfo && fullName) {
      return this.ask(SESSION.twoFactorAuth, answer, authRoutesConst.twoFactorWelcome.fullPath);
    }
    if (multiCompany && (road.companyMayFollow === 'always' || (road.companyMayFollow === 'without-token' && !token))) {
      return this.ask(TOKEN_TEMP, answer, publicRoutesConst.multiCompany.path);
    }
    await this.open(answer as TokenRecord, road, step);
  }

  /** Leads a signed-in user to where he may go: the app, or what has to happen to his password first. */
  async enter(profile: CustomerProfile, road: SessionRoad): Promise<void> {
    void this.digitalToken.refresh(profile.userID);
    const { entryTold } = road;
    const isActive = profile.passwordActive === true;
    if (isActive && entryTold !== 'never') this.analityc.home(AnalitycsCustomer.createFormObject(profile));
    if (entryTold === 'always' || (isActive && entryTold === 'into-the-app')) {
      this.collector.setUserId(`${profile.userType}${profile.numberDocument}`);
      this.collector.sendContext('ZOVA_LOGIN');
    }
    if (!isActive) return this.openPasswordStep(profile, road);
    const target = await this.storage.get<string>(LOGIN_ID);
    if (target) void this.deepLink().then((links) => links.redirect(target));
    else await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }

  private async ask(key: string, answer: LoginAnswer, path: string): Promise<void> {
    await this.storage.set(key, answer);
    void this.loading.dismiss();
    await this.nav.navigateForward(path);
  }

  private async open(login: TokenRecord, road: SessionRoad, step: SignInStep): Promise<void> {
    // A token that says nothing is no session: the user reads of a service error and nothing is stored.
    if (!readExpiry(login.token)) return this.tell(undefined, step);
    await this.storage.set(TOKEN, login);
    this.renewal.startCountdown(login);

    let profile: CustomerProfile | undefined;
    try {
      profile = await this.load(road, step.visit);
    } catch (failure) {
      if (road.isFirst) await this.sessionEnd.signOut(login);
      else await this.takeBack(login);
      return this.tell(failure, step);
    }
    if (!profile) {
      await this.loading.dismiss();
      return this.takeBack(login);
    }

    this.secrets.forget();
    void this.loading.dismiss();
    this.analityc.serviceMe(AnalitycsCustomer.buildArrayCustomer(profile));
    if (road.isFirst) this.telemetry.identifyUser(profile.id);
    if (!road.successPage) return this.enter(profile, road);
    this.analityc.home(AnalitycsCustomer.createFormObject(profile));
    await this.nav.navigateRoot(road.successPage);
  }

  /** Fetches and keeps what every page of the session reads. Nothing is answered when the page was left meanwhile. */
  private async load({ ends = [] }: SessionRoad, visit: Visit): Promise<CustomerProfile | undefined> {
    const answers = forkJoin({
      me: this.customerService.me(),
      companies: this.customerService.companyInfo(),
      permissions: this.permissionService.permissions(),
    });
    const loaded = await firstValueFrom(answers.pipe(visit.whileShown()), { defaultValue: undefined });
    return this.sessionService.inTurn(async () => {
      if (!loaded || !visit.isShown) return undefined;
      const profile = loaded.me.data;
      await Promise.all([
        ...ends.map((key) => this.storage.remove(key)),
        this.encryption.encryptData(CUSTOMER, JSON.stringify(profile)),
        this.storage.set(COMPANIES, loaded.companies.data),
        this.storage.set(PERMISSION, loaded.permissions.data),
      ]);
      return profile;
    });
  }

  /** A session that did not open whole must not live on behind the sign-in pages. */
  private async takeBack(login: TokenRecord): Promise<void> {
    await this.sessionService.inTurn(async () => {
      if ((await this.storage.get<TokenRecord>(TOKEN))?.token !== login.token) return;
      this.dataService.expiredToken = null;
      await this.storage.remove(TOKEN);
    });
  }

  private async openPasswordStep(profile: CustomerProfile, { isFirst }: SessionRoad): Promise<void> {
    const login = await this.secrets.login();
    if (!login || !LoginRequest.isCard(login)) {
      await this.nav.navigateRoot(publicRoutesConst.changePassword.path);
      return;
    }
    if (isFirst) this.analityc.migration(AnalitycsCustomer.createFormObject(profile));
    const { MigrationForm, migrationDisabled } = authRoutesConst;
    await this.nav.navigateRoot((profile.migrate ? MigrationForm : migrationDisabled).fullPath);
  }

  private async tell(failure: unknown, step: SignInStep): Promise<void> {
    const entry = MessageHelper.get((failure as ApiFailure | undefined)?.error);
    step.release?.();
    await this.loading.dismiss();
    await this.alerts.warn(entry);
  }
}
