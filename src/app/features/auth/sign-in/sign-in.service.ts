import { inject, Injectable } from '@angular/core';
import { firstValueFrom, type Observable } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { AnalitycPair } from '@analytics/analitycs-customer';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import { AuthService } from '@bank/auth/auth.service';
import { EncryptService } from '@bank/auth/encrypt.service';
import type { LoginAnswer } from '@bank/auth/login-answer';
import { type LoginForm, LoginRequest } from '@bank/auth/login-request';
import { readFailedSave } from '@operations/confirm-sheet/save-outcome';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { DOCUMENT_REMEMBER, KEY_PUBLIC, LOGIN_ID } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionService } from '@session/session.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { LoginFailureService } from '../login-failure.service';
import { RecaptchaService } from '../recaptcha.service';
import { RiskDataService } from '../risk-data.service';
import { SIGN_IN_WAYS } from '../sign-in-ways';
import { SessionStartService, type SignInStep } from '../session-start.service';
import { TypedSecretsService } from '../typed-secrets.service';

export type RememberedDocument = Pick<LoginForm, 'documentType' | 'documentNumber'>;
type Sent = Observable<ApiAnswer<LoginAnswer>>;

/** Sends the sign-in to the bank, and opens the next page. */
@Injectable({ providedIn: 'root' })
export class SignInService {
  private readonly authService = inject(AuthService);
  private readonly recaptcha = inject(RecaptchaService);
  private readonly riskData = inject(RiskDataService);
  private readonly collector = inject(CollectorPluginService);
  private readonly secrets = inject(TypedSecretsService);
  private readonly encrypt = inject(EncryptService);
  private readonly encryption = inject(EncryptionService);
  private readonly storage = inject(StorageService);
  private readonly session = inject(SessionService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly sessionStart = inject(SessionStartService);
  private readonly loginFailure = inject(LoginFailureService);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);

  /** Prepares slow steps before the user taps the button. */
  prepare(): Promise<void> {
    return this.encrypt.prepare();
  }

  /**
   * Hides the loading overlay when nothing can be sent. Calls `release` when the bank may have accepted the password,
   * but no session opens.
   */
  async signIn(form: LoginForm, metadata: readonly AnalitycPair[], step: SignInStep): Promise<void> {
    // Deletes the data of an unfinished sign-in. The target of a link is kept, because it opens after this sign-in.
    await this.session.clear([KEY_PUBLIC, LOGIN_ID]);
    const login = await this.request(form);
    const sent = login && (await this.send(login));
    if (!login || !sent) return this.loading.dismiss();

    let answer: ApiAnswer<LoginAnswer> | undefined;
    try {
      answer = await firstValueFrom(sent.pipe(step.visit.whileShown()), { defaultValue: undefined });
    } catch (failure) {
      if (readFailedSave(failure).outcome !== 'refused') step.release?.();
      const report = (message: string) => this.analityc.login(false, metadata, message);
      await this.loginFailure.handleLoginError(failure, { isCard: LoginRequest.isCard(login), report });
      return;
    }
    if (!answer) {
      step.release?.();
      return this.loading.dismiss();
    }

    await Promise.all([this.encryption.startEncryptionSession(), this.remember(form)]);
    this.analityc.login(true, metadata);
    await this.sessionStart.handleLoginResponse(answer.data, SIGN_IN_WAYS.signIn, step);
  }

  /** Stores the document for the recovery page, without the password. */
  async rememberForRecovery(form: Omit<LoginForm, 'password'>): Promise<void> {
    const csid = this.collector.getCSID();
    await this.secrets.storeLogin(LoginRequest.createFormObject({ ...form, password: '' }, null, csid));
    this.analityc.repasswordLink();
  }

  /** Sends nothing without a reCAPTCHA token and device-risk data: the bank would refuse it and count the attempt. */
  private async request(form: LoginForm): Promise<LoginRequest | undefined> {
    const [recaptcha, monitorData] = await Promise.all([this.recaptcha.execute('login'), this.riskData.read()]);
    if (!recaptcha || !monitorData) return undefined;
    const login = LoginRequest.createFormObject(form, recaptcha, this.collector.getCSID(), monitorData);
    await this.secrets.storeLogin(login);
    return login;
  }

  /** Only a sign-in with a document is encrypted. The card's password consists of random codes. */
  private async send(login: LoginRequest): Promise<Sent | undefined> {
    if (LoginRequest.isCard(login)) return this.authService.login(login);
    const publicKey = await this.publicKey();
    return publicKey === undefined
      ? undefined
      : this.authService.login((await this.encrypt.encode(login, publicKey)) ?? null, true);
  }

  private async publicKey(): Promise<string | undefined> {
    const stored = await this.storage.get<string>(KEY_PUBLIC);
    if (stored) return stored;
    try {
      return (await firstValueFrom(this.authService.keyPublic())).data.publicKey;
    } catch (failure) {
      await this.alerts.warn(MessageHelper.get((failure as ApiFailure).error));
      return undefined;
    }
  }

  private async remember({ documentRemember, documentType, documentNumber }: LoginForm): Promise<void> {
    const remembered: RememberedDocument = { documentType, documentNumber };
    if (documentRemember) await this.storage.set(DOCUMENT_REMEMBER, remembered);
    else await this.storage.remove(DOCUMENT_REMEMBER);
  }
}
