import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { LoginAnswer } from '@bank/auth/login-answer';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { FaceCaptureService } from '@operations/face-capture/face-capture.service';
import { DataService } from '@session/data.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { LoginAgainService, RECAPTCHA_FAILED } from '../login-again.service';
import type { SignInWay } from '../sign-in-ways';
import type { SignInStep } from '../session-start.service';
import { TypedSecretsService } from '../typed-secrets.service';

/** After these errors the bank accepts no selfie for a day. */
const ENDS_CHECK: readonly (string | undefined)[] = [
  CODE_ERROR.twoFactorLocked,
  CODE_ERROR.numberFailedAuthenticationAttemptsException,
];

interface SelfieStep extends SignInStep {
  /** Makes the page usable again. */
  readonly release: () => void;
  /** The selfie is taken and is being sent to the bank. */
  readonly taken: () => void;
}

/** Signs a user in with a selfie, on a phone that is new to the bank. */
@Injectable({ providedIn: 'root' })
export class SelfieSignInService {
  private readonly faceCapture = inject(FaceCaptureService);
  private readonly loginAgain = inject(LoginAgainService);
  private readonly secrets = inject(TypedSecretsService);
  private readonly collector = inject(CollectorPluginService);
  private readonly dataService = inject(DataService);
  private readonly nav = inject(NavController);

  /** `asked` is the bank's answer that requires the selfie. */
  async signIn(asked: LoginAnswer | null | undefined, way: SignInWay, step: SelfieStep): Promise<void> {
    const face = await this.faceCapture.take(step);
    if (!face) return;
    step.taken();
    const login = await this.secrets.login();
    const token = asked?.twoFactorAuthInfo?.token;
    if (!login || !token) return this.faceCapture.tellFailure(step);

    const { imageQuality, templateSelfie: selfie } = face;
    const twoFactorAuth = { deviceId: this.dataService.deviceId, token, imageQuality, selfie };
    const refusal = await this.loginAgain.signIn(
      login,
      { twoFactorAuth, csid: this.collector.getCSID() },
      { way, step, faceLocked: MESSAGE_SESSION.twoFactorLocked },
    );
    if (refusal === RECAPTCHA_FAILED) await this.faceCapture.tellFailure(step);
    else if (ENDS_CHECK.includes(refusal)) await this.nav.navigateRoot(publicRoutesConst.login.path);
  }
}
