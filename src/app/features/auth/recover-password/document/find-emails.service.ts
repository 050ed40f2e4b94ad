import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiFailure, ApiRefusal } from '@bank/api-answer';
import { AuthService, type CompanyEmail } from '@bank/auth/auth.service';
import type { PreResetPasswordRequest } from '@bank/auth/reset-password-request';
import { PlatformService } from '@phone/platform.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionMemory } from '@session/session-memory';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import type { DocumentTypeRecord } from '@shared/tables/document-type.constants';
import { CHANNEL_TYPE, OPERATION_TYPES, PLATFORM } from '@shared/tables/platform.constants';
import type { MessageEntry } from '@shared/texts/alert.types';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { IpLocationService } from '../../ip-location.service';
import { RecaptchaService } from '../../recaptcha.service';
import { RecoverPasswordDataService } from '../recover-password-data.service';
import { ERROR_CODE_INACTIVE_USER, plainUserId, recoveryStatus } from '../recovery-status';
import { ResetPasswordService } from '../reset-password.service';

/** Codes for a user who still has to sign in with the card. */
const CARD_USER: readonly (string | undefined)[] = [CODE_ERROR.changeLoginVKT, CODE_ERROR.updateUserVKT];

/** Asks the bank for the e-mail addresses of a document. With a single one, the temporary password goes there at once. */
@Injectable({ providedIn: 'root' })
export class FindEmailsService {
  private readonly authService = inject(AuthService);
  private readonly resetPassword = inject(ResetPasswordService);
  private readonly recaptcha = inject(RecaptchaService);
  private readonly ipLocation = inject(IpLocationService);
  private readonly data = inject(RecoverPasswordDataService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly device = (inject(PlatformService).android ? PLATFORM.android : PLATFORM.ios).code;
  private location?: string;

  constructor() {
    inject(SessionMemory).include(this);
  }

  /** Requests that go out before the answer have no location. */
  getLocations(visit: Visit): void {
    this.ipLocation
      .location()
      .pipe(visit.whileShown())
      .subscribe({
        next: (place) => (this.location = this.ipLocation.getLocationFormatted(place)),
        error: () => undefined,
      });
  }

  /** Answers false when the document can't be used for a recovery. Everything else is told in a dialog. */
  async find(type: DocumentTypeRecord, documentNumber: string, visit: Visit): Promise<boolean> {
    void this.loading.show();
    const recaptcha = await this.recaptcha.execute();
    if (!recaptcha || !visit.isShown) {
      await this.loading.dismiss();
      return true;
    }
    const transversal = {
      channel: CHANNEL_TYPE.app,
      device: this.device,
      location: this.location,
      operationType: OPERATION_TYPES.resetPassword,
    };
    const request = { userNumber: documentNumber, userType: `${type.value}`, reporting: { transversal }, recaptcha };
    const metadata = [{ key: 'tipodoc', value: type.label }];
    const report = (error?: string) => this.analityc.repasswordStep1Continue(error === undefined, metadata, error);
    try {
      const answer = await visit.ask(this.authService.companiesEmails(request));
      if (!answer) return true;
      if (answer.data.length) {
        report();
        return await this.follow(answer.data, { documentNumber, documentType: `${type.value}` }, visit);
      }
      report(MESSAGE_SESSION.invalidDocument.analitycMsg ?? '');
      await this.alerts.warn(MESSAGE_SESSION.invalidDocument);
    } catch (failure) {
      await this.refuse((failure as ApiFailure).error, report);
    }
    return true;
  }

  /** Only the status and the address of the first user decide. */
  private async follow(
    users: readonly CompanyEmail[],
    document: Pick<PreResetPasswordRequest, 'documentNumber' | 'documentType'>,
    visit: Visit,
  ): Promise<boolean> {
    const [first] = users;
    const status = recoveryStatus(first ?? {});
    if (!first || status === 'invalid') {
      await this.loading.dismiss();
      return false;
    }
    const record = {
      ...document,
      platform: this.device,
      userId: '',
      location: this.location,
      eventCode: '',
      monitor: '',
    };
    if (status === 'inactive') await this.alerts.warn(MessageHelper.get({ errorCode: ERROR_CODE_INACTIVE_USER }));
    else if (!first.email) await this.open(authRoutesConst.recoverPasswordUpdate.fullPath);
    else if (users.length === 1) await this.sendTo(first, record, visit);
    else await this.letChoose(users, record);
    return true;
  }

  private async sendTo(user: CompanyEmail, record: PreResetPasswordRequest, visit: Visit): Promise<void> {
    record.userId = plainUserId(user.userId ?? '');
    this.data.selectedEmail = user.email ?? '';
    this.data.requestResetPassword = record;
    this.data.recoverPasswordNavigation = this.router.url;
    await this.resetPassword.send(record, visit, { forgetsLogin: true });
  }

  private async letChoose(users: readonly CompanyEmail[], preResetPassword: PreResetPasswordRequest): Promise<void> {
    const emails = users.map(({ userId, email = '', condition }) => ({ value: userId, label: email, condition }));
    this.data.emailAndUserData = { emails, preResetPassword };
    this.data.requestResetPassword = preResetPassword;
    await this.open(authRoutesConst.recoverPasswordEmail.fullPath);
  }

  private async open(path: string): Promise<void> {
    void this.loading.dismiss();
    await this.nav.navigateForward(path);
  }

  private async refuse(refusal: ApiRefusal | null | undefined, report: (error?: string) => void): Promise<void> {
    if (refusal?.errorCode === CODE_ERROR.errorRecaptcha) return this.resetPassword.startOver({ forgetsLogin: true });
    const isCardUser = CARD_USER.includes(refusal?.errorCode);
    const entry: MessageEntry = isCardUser ? MESSAGE_SESSION.changeLoginVKT : MessageHelper.get(refusal);
    report(entry.analitycMsg ?? '');
    await this.alerts.warn(entry);
  }
}
