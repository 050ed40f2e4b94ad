/*
 * Sends the new password and follows the bank's answer to the next page. The send method collects
 * the token code, then risk and device data, builds the request and picks the call; a success goes
 * to openNext, a failure to refuse. openNext maps the status to a page and itself ends in refuse
 * when there is none. The caller keeps the page's state: step.release frees it before a refusal is
 * shown, and also when the attempt stops before sending. After a success release isn't called, as
 * the page is left.
 */
import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiFailure } from '@bank/api-answer';
import { ChangePasswordRequest } from '@bank/customer/change-password-request';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CustomerService } from '@bank/customer/customer.service';
import type { PasswordChanged } from '@bank/customer/second-factor';
import type { DeviceEvidence } from '@bank/save-operation';
import { TokenService } from '@bank/token/token.service';
import { DeviceInfoService } from '@operations/confirm-sheet/device-info.service';
import { PlatformService } from '@phone/platform.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { MessageHelper } from '@session/errors/message.helper';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { CHANNEL_TYPE, OPERATION_TYPES, PLATFORM } from '@shared/tables/platform.constants';
import type { MessageEntry } from '@shared/texts/alert.types';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { AcceptedPasswordService } from '../new-password/accepted-password.service';
import { RiskDataService } from '../risk-data.service';

export interface NewPassword {
  readonly customer: CustomerProfile;
  readonly password: string;
  readonly termsAndPolicies: boolean;
  readonly authorizedData: boolean;
  /** Only when the user replaces a password: the typed code, or where to get it. */
  readonly proof?: { readonly token: string; readonly hasToken: boolean; readonly hasDigitalToken: boolean };
  readonly location?: string;
}

interface PasswordStep {
  readonly visit: Visit;
  /** Makes the page usable again, before a dialog is shown. */
  readonly release: () => void;
}

const { changePasswordBiometrics, changePasswordOtp, changePasswordConfirm } = publicRoutesConst;

/**
 * The Record type demands a path for each status it knows, so a new status doesn't compile without
 * a page here.
 */
const NEXT_PAGES: Readonly<Record<NonNullable<PasswordChanged['doubleFactorUserStatus']>, string>> = {
  BIOMETRIC: changePasswordBiometrics.path,
  OTP_EMAIL: changePasswordOtp.path.replace(':otp', 'otp'),
  DEFAULT: changePasswordConfirm.path,
};

/** Sends a new web password, and opens the page for the identity check that the bank wants. */
@Injectable()
export class ChangePasswordService {
  private readonly customerService = inject(CustomerService);
  private readonly acceptedPassword = inject(AcceptedPasswordService);
  private readonly tokenService = inject(TokenService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly riskData = inject(RiskDataService);
  private readonly deviceInfo = inject(DeviceInfoService);
  private readonly android = inject(PlatformService).android;
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  async send(typed: NewPassword, step: PasswordStep): Promise<void> {
    void this.loading.show();
    // The phone makes the code of a digital token; otherwise the typed one is used. For a first
    // password there is no proof, and token may stay undefined. With proof, undefined stops the
    // change in the next line, while an empty typed token passes it.
    const token = typed.proof?.hasDigitalToken ? await this.tokenService.makeCode() : typed.proof?.token;
    if (typed.proof && token === undefined) return this.refuse(MESSAGE.unexpectedError, step);
    const [monitor, device] = await Promise.all([this.riskData.read(), this.deviceInfo.getDeviceInfo()]);
    // Without risk data, or after the user has left, nothing is sent and refuse isn't called.
    if (!monitor || !step.visit.isShown) {
      step.release();
      return this.loading.dismiss();
    }

    const request = this.request(typed, token, monitor, device);
    // The page turns a token state it doesn't know into false, which leads to the plain call.
    const sent = typed.proof?.hasToken
      ? this.customerService.changePasswordWithToken(request)
      : this.customerService.changePassword(request);
    try {
      // The empty object has no status and so leads to the confirmation page, without this
      // password being sent.
      if (await this.acceptedPassword.isValidByNow(step.visit)) return await this.openNext({}, step);
      const answer = await step.visit.ask(sent);
      if (answer) await this.openNext(answer.data, step);
    } catch (failure) {
      const { error } = failure as ApiFailure;
      // Comes before the check of the visit, so the failure is examined for an ended token even
      // when the page is gone. The page asks about the token again after send.
      if (typed.proof?.hasDigitalToken) await this.digitalToken.hasEndedBy(error);
      if (await this.acceptedPassword.isValidAfter(failure, step.visit)) return this.openNext({}, step);
      if (step.visit.isShown) await this.refuse(MessageHelper.get(error), step);
    }
  }

  /**
   * The rest in form is the password, the consents and the location. The token comes on its own,
   * because a digital one isn't in proof.token.
   */
  private request(
    { customer, proof, ...form }: NewPassword,
    token: string | undefined,
    monitor: unknown,
    device: DeviceEvidence,
  ): ChangePasswordRequest {
    const sender = {
      platform: (this.android ? PLATFORM.android : PLATFORM.ios).code,
      browser: CHANNEL_TYPE.app,
      operationType: OPERATION_TYPES.updateProfileStock,
    };
    // For a first password proof is undefined, and credentials with it.
    const credentials = proof && { pinBlock: '', token: token ?? '' };
    return ChangePasswordRequest.createFormObject({ ...form, ...sender, credentials }, customer, monitor, device);
  }

  private async openNext({ doubleFactorUserStatus }: PasswordChanged, step: PasswordStep): Promise<void> {
    // A null, missing or empty status means DEFAULT. The cast admits undefined, because the bank
    // may send a status that the type doesn't know.
    const next = NEXT_PAGES[doubleFactorUserStatus || 'DEFAULT'] as string | undefined;
    if (!next) return this.refuse(MessageHelper.get(), step);
    this.analityc.changePasswordContinue(true);
    // The page for the code hides the overlay itself, when the bank has sent the e-mail.
    if (doubleFactorUserStatus !== 'OTP_EMAIL') void this.loading.dismiss();
    await this.nav.navigateRoot(next);
  }

  private async refuse(message: MessageEntry, { release }: PasswordStep): Promise<void> {
    release();
    this.analityc.changePasswordContinue(false, message.analitycMsg);
    await this.alerts.warn(message);
  }
}
