import { inject, Injectable } from '@angular/core';
import { firstValueFrom, take } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { AuthService } from '@bank/auth/auth.service';
import type { LoginAnswer } from '@bank/auth/login-answer';
import { LoginRequest } from '@bank/auth/login-request';
import { SessionTimersService } from '@session/session-timers.service';
import type { MessageEntry } from '@shared/texts/alert.types';
import { LoadingService } from '@ui/dialogs/loading.service';
import { Visit } from '@ui/page/visit';
import { LoginFailureService } from './login-failure.service';
import { RecaptchaService } from './recaptcha.service';
import { RiskDataService } from './risk-data.service';
import type { SignInWay } from './sign-in-ways';
import { SessionStartService, type SignInStep } from './session-start.service';

export interface Attempt {
  readonly way: SignInWay;
  readonly step: SignInStep;
  /** Dialog for a user with a document whose face checks are locked. */
  readonly faceLocked?: MessageEntry;
  /** Gets the result and the error text for analytics. */
  readonly report?: (isTaken: boolean, error?: string) => void;
}

/** Used instead of the bank's error code when nothing was sent. */
export const RECAPTCHA_FAILED = 'recaptcha-failed';

/** Sends a sign-in again, with the code or face check that the bank asked for. */
@Injectable({ providedIn: 'root' })
export class LoginAgainService {
  private readonly authService = inject(AuthService);
  private readonly recaptcha = inject(RecaptchaService);
  private readonly riskData = inject(RiskDataService);
  private readonly sessionStart = inject(SessionStartService);
  private readonly loginFailure = inject(LoginFailureService);
  private readonly loading = inject(LoadingService);
  private readonly timers = inject(SessionTimersService);

  /** Answers the error code when the sign-in fails, after the user has closed the dialog. */
  async signIn(
    login: LoginRequest,
    proof: Partial<LoginRequest['credentials']>,
    { way, step: page, faceLocked, report }: Attempt,
  ): Promise<string | undefined> {
    const step = { ...page, visit: this.untilAway(page.visit) };
    const [recaptcha, monitorData] = await Promise.all([this.recaptcha.execute('login'), this.riskData.read()]);
    if (!step.visit.isShown || !recaptcha || !monitorData) {
      step.release?.();
      await this.loading.dismiss();
      return step.visit.isShown && !recaptcha ? RECAPTCHA_FAILED : undefined;
    }

    const sent = this.authService.login(LoginRequest.again(login, monitorData, { ...proof, recaptcha }));
    let answer: ApiAnswer<LoginAnswer> | undefined;
    try {
      answer = await firstValueFrom(sent.pipe(step.visit.whileShown()), { defaultValue: undefined });
    } catch (failure) {
      step.release?.();
      const isCard = LoginRequest.isCard(login);
      return this.loginFailure.handleLoginError(failure, {
        isCard,
        faceLocked,
        report: (error) => report?.(false, error),
      });
    }
    if (!answer) {
      step.release?.();
      await this.loading.dismiss();
      return undefined;
    }
    report?.(true);
    await this.sessionStart.handleLoginResponse(answer.data, way, step);
    return undefined;
  }

  /** Ends with the page, or when the user has been away for a minute: a late answer must not let in the next person. */
  private untilAway(page: Visit): Visit {
    const visit = new Visit();
    visit.begin();
    this.timers.awayTooLong.pipe(take(1), page.whileShown()).subscribe({ complete: () => visit.end() });
    return visit;
  }
}
