import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AuthService } from '@data/services/auth.service';
import type { ApiAnswer } from '@domain/entities/api-answer';
import { LoginRequest } from '@domain/entities/auth/login-request';
import type { LoginAnswer } from '@domain/entities/login-answer';
import type { MessageEntry } from '@shared/services/alert.types';
import { LoadingService } from '@shared/services/loading.service';
import { LoginFailureService } from '@shared/services/login-failure.service';
import { MonitorService } from '@shared/services/monitor.service';
import { RecaptchaService } from '@shared/services/recaptcha.service';
import type { SessionRoad } from '@shared/services/session-roads';
import { SessionStartService, type SignInStep } from '@shared/services/session-start.service';

export interface Attempt {
  readonly road: SessionRoad;
  readonly step: SignInStep;
  /** What a document user reads whose face checks are locked. */
  readonly faceLocked?: MessageEntry;
  /** Hears how the bank answered, and the error as analytics is told it. */
  readonly report?: (isTaken: boolean, error?: string) => void;
}

/** Answered in place of a code of the bank: nothing was sent. */
export const RECAPTCHA_FAILED = 'recaptcha-failed';

/** Sends a sign-in once more, with the proof that the bank has asked for. */
@Injectable({ providedIn: 'root' })
export class LoginAgainService {
  private readonly authService = inject(AuthService);
  private readonly recaptcha = inject(RecaptchaService);
  private readonly monitor = inject(MonitorService);
  private readonly sessionStart = inject(SessionStartService);
  private readonly loginFailure = inject(LoginFailureService);
  private readonly loading = inject(LoadingService);

  /** Answers the code of what keeps the user out, once he has read it. */
  async signIn(
    login: LoginRequest,
    proof: Partial<LoginRequest['credentials']>,
    { road, step, faceLocked, report }: Attempt,
  ): Promise<string | undefined> {
    const [recaptcha, monitorData] = await Promise.all([
      this.recaptcha.execute('login'),
      this.monitor.monitorResponse(),
    ]);
    if (!step.visit.isShown) return undefined;
    if (!recaptcha || !monitorData) {
      step.release?.();
      await this.loading.dismiss();
      return recaptcha ? undefined : RECAPTCHA_FAILED;
    }

    const sent = this.authService.login(LoginRequest.again(login, monitorData, { ...proof, recaptcha }));
    let answer: ApiAnswer<LoginAnswer> | undefined;
    try {
      answer = await firstValueFrom(sent.pipe(step.visit.whileShown()), { defaultValue: undefined });
    } catch (failure) {
      step.release?.();
      const isCard = LoginRequest.isCard(login);
      return this.loginFailure.tell(failure, { isCard, faceLocked, report: (error) => report?.(false, error) });
    }
    if (!answer) return undefined;
    report?.(true);
    await this.sessionStart.follow(answer.data, road, step);
    return undefined;
  }
}
