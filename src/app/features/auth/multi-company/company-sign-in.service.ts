import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import type { LoginAnswer } from '@bank/auth/login-answer';
import { LoginRequest } from '@bank/auth/login-request';
import { CustomerService } from '@bank/customer/customer.service';
import type { OtpGeneratorRequest, PreAuthCompany, PreAuthRequest, SecondFactor } from '@bank/customer/second-factor';
import { environment } from '@env';
import { EMAIL_OTP, TOKEN_TEMP, TWO_FACTOR_AUTH_INFO } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { MessageHelper } from '@session/errors/message.helper';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { CODE_ERROR, SESSION_CODES } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { LoginAgainService } from '../login-again.service';
import { LoginFailureService } from '../login-failure.service';
import { RiskDataService } from '../risk-data.service';
import { SIGN_IN_WAYS } from '../sign-in-ways';
import type { SignInStep } from '../session-start.service';
import { TypedSecretsService } from '../typed-secrets.service';

/** Sent instead of a code from a phone that the bank knows. */
const KNOWN_DEVICE_CODE = '407215';
/** After these errors the user has to sign in again. */
const ENDS_CHOICE: readonly string[] = [CODE_ERROR.invalidIdentity, CODE_ERROR.loginTwoFactorLocked, ...SESSION_CODES];

/** A user who has signed in, but not chosen a company yet. */
export interface ChoosingUser {
  readonly fullName: string;
  readonly login: LoginRequest;
  /** Identifies the user until a company is chosen. */
  readonly identity: PreAuthRequest;
}

/** Signs a user in to one of several companies. */
@Injectable({ providedIn: 'root' })
export class CompanySignInService {
  private readonly customerService = inject(CustomerService);
  private readonly loginAgain = inject(LoginAgainService);
  private readonly loginFailure = inject(LoginFailureService);
  private readonly riskData = inject(RiskDataService);
  private readonly secrets = inject(TypedSecretsService);
  private readonly storage = inject(StorageService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  async user(): Promise<ChoosingUser | undefined> {
    const [login, answer] = await Promise.all([this.secrets.login(), this.storage.get<LoginAnswer>(TOKEN_TEMP)]);
    // Without the token the bank would answer that the session has ended.
    if (!login || !answer?.tokenMultiCompany) return undefined;
    const { principal, credentials } = login;
    const { userName: fullName = '', tokenMultiCompany: token } = answer;
    return { fullName, login, identity: { userNumber: principal, userType: credentials.userType, token } };
  }

  /** Asks the bank what the company requires, and opens the page for it. */
  async choose({ userId }: PreAuthCompany, visit: Visit): Promise<void> {
    const [user, data] = await Promise.all([this.user(), this.riskData.read()]);
    if (!user || !data) return this.loading.dismiss();
    if (!userId) {
      await this.alerts.warn(MessageHelper.get());
      return;
    }

    this.analityc.multiCompanySelected();
    const monitor = { event: environment.digitalBanking.event, data };
    let asked: SecondFactor | undefined;
    try {
      asked = await this.ask({ userId, ...user.identity, monitor }, visit);
    } catch (failure) {
      return this.tellRefusal(failure as ApiFailure, user);
    }
    if (asked) await this.goOn(asked, user.login, userId, visit);
  }

  /** Has another code sent by e-mail. When it answers true, the earlier code is no longer valid. */
  async resend(visit: Visit): Promise<boolean> {
    const user = await this.user();
    if (!user) return false;
    const { userId } = user.login.credentials;
    try {
      return Boolean(await this.ask({ userId, ...user.identity }, visit));
    } catch (failure) {
      await this.loginFailure.handleLoginError(failure, { isCard: LoginRequest.isCard(user.login) });
      return false;
    }
  }

  /** Answers the error code when the bank refuses, after the user has closed the dialog. */
  signIn(login: LoginRequest, otp: string, step: SignInStep): Promise<string | undefined> {
    const report = (isTaken: boolean, error?: string) => this.analityc.multiCompanyOTPContinue(isTaken, error);
    return this.loginAgain.signIn(login, { otp }, { way: SIGN_IN_WAYS.company, step, report });
  }

  /** Hides the loading overlay when the answer is empty or comes too late. */
  private async ask(request: OtpGeneratorRequest, visit: Visit): Promise<SecondFactor | undefined> {
    const sent = this.customerService.userOtpGenerator(request).pipe(visit.whileShown());
    const answer: Partial<ApiAnswer<SecondFactor>> = await firstValueFrom(sent, { defaultValue: {} });
    if (!answer.data) await this.loading.dismiss();
    return answer.data;
  }

  private async goOn(asked: SecondFactor, before: LoginRequest, userId: string, visit: Visit): Promise<void> {
    const { twoFactorAuthInfo, frequentDevice, email } = asked;
    const login = { ...before, credentials: { ...before.credentials, userId } };
    // Only the page for the code needs the stored user. But the user of an earlier choice must be replaced in any case.
    if (before.credentials.userId || !(twoFactorAuthInfo || frequentDevice)) await this.secrets.storeLogin(login);

    if (twoFactorAuthInfo) {
      await this.open(TWO_FACTOR_AUTH_INFO, asked, publicRoutesConst.multiCompanyBiometric.path);
    } else if (frequentDevice) {
      await this.signIn(login, KNOWN_DEVICE_CODE, { visit });
    } else {
      await this.open(EMAIL_OTP, email, publicRoutesConst.multiCompanyOtp.path);
    }
  }

  private async open(key: string, value: unknown, path: string): Promise<void> {
    await this.storage.set(key, value);
    await this.nav.navigateForward(path);
    // Hidden last: a tap on another company would ask for another code and make the first one invalid.
    await this.loading.dismiss();
  }

  private async tellRefusal(failure: ApiFailure, user: ChoosingUser): Promise<void> {
    const { errorCode, trackingId } = failure.error ?? {};
    if (errorCode === CODE_ERROR.updateUserVKT) {
      await this.alerts.warn({ ...MESSAGE_SESSION.updateUserVKT, trackingId });
      return;
    }
    const code = await this.loginFailure.handleLoginError(failure, { isCard: LoginRequest.isCard(user.login) });
    if (ENDS_CHOICE.includes(code)) await this.nav.navigateRoot(publicRoutesConst.login.path);
  }
}
