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
import { MonitorService } from '@phone/device/monitor.service';
import { EMAIL_OTP, TOKEN_TEMP, TWO_FACTOR_AUTH_INFO } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { LoginAgainService } from '../login-again.service';
import { LoginFailureService } from '../login-failure.service';
import { SESSION_ROADS } from '../session-roads';
import type { SignInStep } from '../session-start.service';
import { TypedSecretsService } from '../typed-secrets.service';

/** Stands in place of a code when the bank knows the phone. */
const KNOWN_DEVICE_CODE = '407215';
/** After these the user has to start over. */
const ENDS_CHOICE: readonly string[] = [CODE_ERROR.invalidIdentity, CODE_ERROR.loginTwoFactorLocked];

/** A person between his password and one of his companies. */
export interface ChoosingUser {
  readonly fullName: string;
  readonly login: LoginRequest;
  /** How the bank knows him until he has chosen. */
  readonly identity: PreAuthRequest;
}

/** Takes a person with several companies into the one that he chooses. */
@Injectable({ providedIn: 'root' })
export class CompanySignInService {
  private readonly customerService = inject(CustomerService);
  private readonly loginAgain = inject(LoginAgainService);
  private readonly loginFailure = inject(LoginFailureService);
  private readonly monitor = inject(MonitorService);
  private readonly secrets = inject(TypedSecretsService);
  private readonly storage = inject(StorageService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  async user(): Promise<ChoosingUser | undefined> {
    const [login, answer] = await Promise.all([this.secrets.login(), this.storage.get<LoginAnswer>(TOKEN_TEMP)]);
    if (!login || !answer) return undefined;
    const { principal, credentials } = login;
    const { userName: fullName = '', tokenMultiCompany: token = '' } = answer;
    return { fullName, login, identity: { userNumber: principal, userType: credentials.userType, token } };
  }

  /** Asks what the company wants of its user, and leads there. */
  async choose({ userId }: PreAuthCompany, visit: Visit): Promise<void> {
    const [user, data] = await Promise.all([this.user(), this.monitor.monitorResponse()]);
    if (!user || !data) return this.loading.dismiss();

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

  /** Has another code e-mailed. Answers whether it is on its way: the one before is worth nothing then. */
  async resend(visit: Visit): Promise<boolean> {
    const user = await this.user();
    if (!user) return false;
    const { userId } = user.login.credentials;
    try {
      return Boolean(await this.ask({ userId, ...user.identity }, visit));
    } catch (failure) {
      await this.loginFailure.tell(failure, { isCard: LoginRequest.isCard(user.login) });
      return false;
    }
  }

  /** Answers the bank's code for a refusal, once the user has read it. */
  signIn(login: LoginRequest, otp: string, step: SignInStep): Promise<string | undefined> {
    const report = (isTaken: boolean, error?: string) => this.analityc.multiCompanyOTPContinue(isTaken, error);
    return this.loginAgain.signIn(login, { otp }, { road: SESSION_ROADS.company, step, report });
  }

  /** Takes the busy overlay down when the bank answers nothing, or too late. */
  private async ask(request: OtpGeneratorRequest, visit: Visit): Promise<SecondFactor | undefined> {
    const sent = this.customerService.userOtpGenerator(request).pipe(visit.whileShown());
    const answer: Partial<ApiAnswer<SecondFactor>> = await firstValueFrom(sent, { defaultValue: {} });
    if (!answer.data) await this.loading.dismiss();
    return answer.data;
  }

  private async goOn(asked: SecondFactor, before: LoginRequest, userId: string, visit: Visit): Promise<void> {
    const { twoFactorAuthInfo, frequentDevice, email } = asked;
    const login = { ...before, credentials: { ...before.credentials, userId } };
    // Only a code needs the user stored; but the one of an earlier choice would sign in for that company.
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
    // Only now: a tap on the companies below would ask for another code, and the one on its way would be worth nothing.
    await this.loading.dismiss();
  }

  private async tellRefusal(failure: ApiFailure, user: ChoosingUser): Promise<void> {
    const { errorCode, trackingId } = failure.error ?? {};
    if (errorCode === CODE_ERROR.updateUserVKT) {
      await this.alerts.warn({ ...MESSAGE_SESSION.updateUserVKT, trackingId });
      return;
    }
    const code = await this.loginFailure.tell(failure, { isCard: LoginRequest.isCard(user.login) });
    if (ENDS_CHOICE.includes(code)) await this.nav.navigateRoot(publicRoutesConst.login.path);
  }
}
