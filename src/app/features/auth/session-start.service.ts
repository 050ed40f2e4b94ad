import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { Store } from '@ngrx/store';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { AnalitycsCustomer } from '@analytics/analitycs-customer';
import type { ApiFailure } from '@bank/api-answer';
import { readExpiry } from '@bank/auth/jwt';
import type { LoginAnswer } from '@bank/auth/login-answer';
import type { TokenRecord } from '@bank/auth/token-record';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { exchangeByCompanyReset } from '@bank/store/home.actions';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { SESSION, TOKEN_TEMP } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { SessionEntryService } from './session-entry.service';
import { SessionLoadService } from './session-load.service';
import type { SignInWay } from './sign-in-ways';
import { TypedSecretsService } from './typed-secrets.service';

/** The page on which the user signs in. */
export interface SignInStep {
  /** Once it has ended, a late answer opens nothing. */
  readonly visit: Visit;
  /** Makes the page usable again when nothing opens. An error dialog is shown after it. */
  readonly release?: () => void;
}

/** Handles the bank's answer to a sign-in: opens the session, or the page for the next step. */
@Injectable({ providedIn: 'root' })
export class SessionStartService {
  private readonly sessionLoad = inject(SessionLoadService);
  private readonly sessionEntry = inject(SessionEntryService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly secrets = inject(TypedSecretsService);
  private readonly storage = inject(StorageService);
  private readonly store = inject(Store);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly loading = inject(LoadingService);
  private readonly alerts = inject(AlertService);
  private readonly nav = inject(NavController);

  /** Ends when the next page or an error dialog is shown. */
  async handleLoginResponse(answer: LoginAnswer, way: SignInWay, step: SignInStep): Promise<void> {
    const { twoFactorAuthInfo, fullName, multiCompany, token } = answer;
    if (way.selfieMayFollow && twoFactorAuthInfo && fullName) {
      return this.openStep(SESSION.twoFactorAuth, answer, authRoutesConst.twoFactorWelcome.fullPath, step);
    }
    if (multiCompany && (way.companyMayFollow === 'always' || (way.companyMayFollow === 'without-token' && !token))) {
      return this.openStep(TOKEN_TEMP, answer, publicRoutesConst.multiCompany.path, step);
    }
    await this.open(answer as TokenRecord, way, step);
  }

  private async openStep(key: string, answer: LoginAnswer, path: string, step: SignInStep): Promise<void> {
    await this.storage.set(key, answer);
    void this.loading.dismiss();
    if (step.visit.isShown) await this.nav.navigateForward(path);
    else step.release?.();
  }

  private async open(login: TokenRecord, way: SignInWay, step: SignInStep): Promise<void> {
    // Without a readable token there is no session: the user sees an error, and nothing is stored.
    if (!readExpiry(login.token)) return this.showFailure(undefined, step);

    let profile: CustomerProfile | undefined;
    try {
      // The phone may be the token of the user before.
      const outdated = [SESSION.hasDigitalToken, ...(way.ends ?? [])];
      profile = await this.sessionLoad.load(login, outdated, step.visit);
    } catch (failure) {
      if (way.isFirst) await this.sessionEnd.signOut(login);
      else await this.sessionLoad.cancel(login);
      return this.showFailure(failure, step);
    }
    if (!profile) {
      step.release?.();
      await this.loading.dismiss();
      return this.sessionLoad.cancel(login);
    }

    void this.digitalToken.refresh(profile);
    this.secrets.forget();
    // The dollar rate stays at a sign-out, but may be out of date by now.
    this.store.dispatch(exchangeByCompanyReset());
    void this.loading.dismiss();
    this.analityc.serviceMe(AnalitycsCustomer.buildArrayCustomer(profile));
    if (way.isFirst) this.telemetry.identifyUser(profile.id);
    if (!way.successPage) return this.sessionEntry.enter(profile, way);
    this.analityc.home(AnalitycsCustomer.createFormObject(profile));
    await this.nav.navigateRoot(way.successPage);
  }

  private async showFailure(failure: unknown, step: SignInStep): Promise<void> {
    step.release?.();
    await this.loading.dismiss();
    await this.alerts.warn(MessageHelper.get((failure as ApiFailure | undefined)?.error));
  }
}
