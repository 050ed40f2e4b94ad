import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiFailure, ApiRefusal } from '@bank/api-answer';
import { type PreResetPasswordRequest, ResetPasswordRequest } from '@bank/auth/reset-password-request';
import { CustomerService } from '@bank/customer/customer.service';
import { environment } from '@env';
import { LOGIN_INFO } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { MessageHelper } from '@session/errors/message.helper';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { AlertType, type MessageEntry } from '@shared/texts/alert.types';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { RecaptchaService } from '../recaptcha.service';
import { RiskDataService } from '../risk-data.service';

interface StartOver {
  /** Deletes the document that the user typed at sign-in. */
  readonly forgetsLogin?: boolean;
}

/** Has a temporary password sent by e-mail. The old password ends with it. */
@Injectable({ providedIn: 'root' })
export class ResetPasswordService {
  private readonly customerService = inject(CustomerService);
  private readonly recaptcha = inject(RecaptchaService);
  private readonly riskData = inject(RiskDataService);
  private readonly storage = inject(StorageService);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  /**
   * The loading overlay stays until the answer: a second request would make the first temporary password invalid.
   * Completes the `record`, then opens the last page or shows why the bank refuses.
   */
  async send(record: PreResetPasswordRequest, visit: Visit, startOver: StartOver = {}): Promise<void> {
    void this.loading.show();
    const recaptcha = await this.recaptcha.execute();
    const monitor = recaptcha && (await this.riskData.read());
    if (!monitor || !visit.isShown) return this.loading.dismiss();

    Object.assign(record, { eventCode: environment.digitalBanking.event, monitor });
    const request = ResetPasswordRequest.createFormObject(record, recaptcha);
    try {
      if (!(await visit.ask(this.customerService.resetPassword(request)))) return;
    } catch (failure) {
      return this.refuse((failure as ApiFailure).error, startOver);
    }
    void this.loading.dismiss();
    await this.nav.navigateRoot(authRoutesConst.recoverPasswordSuccess.fullPath);
  }

  /** The bank takes the user for a robot. After the dialog, the user starts again at sign-in. */
  async startOver({ forgetsLogin }: StartOver): Promise<void> {
    await this.alerts.dialogShow({ type: AlertType.custom, ...MESSAGE_SESSION.validateRecaptchaRecoveryPassword });
    if (forgetsLogin) await this.storage.remove(LOGIN_INFO);
    await this.nav.navigateRoot(publicRoutesConst.login.path);
  }

  private async refuse(refusal: ApiRefusal | null | undefined, startOver: StartOver): Promise<void> {
    if (refusal?.errorCode === CODE_ERROR.errorRecaptcha) await this.startOver(startOver);
    else await this.alerts.warn(toldByBank(refusal) ?? MessageHelper.get(refusal));
  }
}

/** The bank's own words, which it sends for refused recoveries. A broken answer has no code, only a browser's message. */
function toldByBank(refusal?: ApiRefusal | null): MessageEntry | undefined {
  const { errorCode: code, shortMessage: title, message, trackingId } = refusal ?? {};
  return code && (title || message) ? { code, title, message, trackingId } : undefined;
}
