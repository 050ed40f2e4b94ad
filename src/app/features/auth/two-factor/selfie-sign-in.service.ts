import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { LoginAnswer } from '@bank/auth/login-answer';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { SelphiPluginService } from '@phone/selphi-plugin.service';
import type { FaceCaptureResult } from '@phone/stand-ins/shell-plugins.model';
import { DataService } from '@session/data.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { AlertType, type MessageEntry } from '@shared/texts/alert.types';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoginAgainService, RECAPTCHA_FAILED } from '../login-again.service';
import type { SessionRoad } from '../session-roads';
import type { SignInStep } from '../session-start.service';
import { TypedSecretsService } from '../typed-secrets.service';

const FINISHED = { success: 1, error: 2, cancelled: 3, timeout: 4 } as const;
const NO_PERMISSION = '3';
/** After these the bank takes no further selfie for a day. */
const ENDS_CHECK: readonly (string | undefined)[] = [
  CODE_ERROR.twoFactorLocked,
  CODE_ERROR.numberFailedAuthenticationAttemptsException,
];

interface SelfieStep extends SignInStep {
  /** Frees the page: the user stays on it. */
  readonly release: () => void;
  /** The selfie is taken and on its way to the bank. */
  readonly taken: () => void;
}

/** Signs a user in with a selfie, where the bank does not know the phone. */
@Injectable({ providedIn: 'root' })
export class SelfieSignInService {
  private readonly selphi = inject(SelphiPluginService);
  private readonly loginAgain = inject(LoginAgainService);
  private readonly secrets = inject(TypedSecretsService);
  private readonly collector = inject(CollectorPluginService);
  private readonly dataService = inject(DataService);
  private readonly alerts = inject(AlertService);
  private readonly nav = inject(NavController);

  /** `asked` is the bank's answer that wants the selfie. */
  async signIn(asked: LoginAnswer | null | undefined, road: SessionRoad, step: SelfieStep): Promise<void> {
    if (await this.selphi.checkPermissionDenied()) return this.tell(MESSAGE_SESSION.twoFactorPermissionError, step);
    const capture = await this.selphi.launchSelphiExtraction().catch(() => undefined);
    if (!step.visit.isShown) return;

    const { finishStatus, errorType } = capture ?? {};
    if (finishStatus === FINISHED.cancelled) return step.release();
    if (finishStatus === FINISHED.timeout) return this.tell(MESSAGE_SESSION.twoFactorStatusTimeout, step);
    if (finishStatus === FINISHED.error && errorType === NO_PERMISSION) {
      return this.tell(MESSAGE_SESSION.twoFactorPermissionError, step);
    }
    if (capture && finishStatus === FINISHED.success) await this.send(capture, asked, road, step);
    else await this.alertTwoFactorError(step);
  }

  private async send(
    { bestImage: imageQuality, templateRaw: selfie }: FaceCaptureResult,
    asked: LoginAnswer | null | undefined,
    road: SessionRoad,
    step: SelfieStep,
  ): Promise<void> {
    step.taken();
    const login = await this.secrets.login();
    const token = asked?.twoFactorAuthInfo?.token;
    if (!login || !token || !imageQuality || !selfie) return this.alertTwoFactorError(step);

    const twoFactorAuth = { deviceId: this.dataService.deviceId, token, imageQuality, selfie };
    const refusal = await this.loginAgain.signIn(
      login,
      { twoFactorAuth, csid: this.collector.getCSID() },
      { road, step, faceLocked: MESSAGE_SESSION.twoFactorLocked },
    );
    if (refusal === RECAPTCHA_FAILED) await this.alertTwoFactorError(step);
    else if (ENDS_CHECK.includes(refusal)) await this.nav.navigateRoot(publicRoutesConst.login.path);
  }

  /** A missing permission is told as such, whatever came of it. */
  private async alertTwoFactorError(step: SelfieStep): Promise<void> {
    const { twoFactorPermissionError, twoFactorError } = MESSAGE_SESSION;
    await this.tell((await this.selphi.checkPermissionDenied()) ? twoFactorPermissionError : twoFactorError, step);
  }

  private async tell(message: MessageEntry, { release }: SelfieStep): Promise<void> {
    release();
    await this.alerts.dialogShow({ type: AlertType.warning, ...message });
  }
}
