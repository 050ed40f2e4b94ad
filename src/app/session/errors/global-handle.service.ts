import { inject, Injectable } from '@angular/core';
import { type NavigationExtras, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiFailure } from '@bank/api-answer';
import { ERROR_NAVIGATION, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import type { ErrorRecord } from '@shared/texts/alert.types';
import {
  CODE_OUTCOME_UNKNOWN,
  CODE_SERVER_ERROR,
  CODE_SESSION_CLOSED,
  CODE_SESSION_EXPIRED,
  CODE_SESSION_EXPIRED_BLOCK,
} from '@shared/texts/code-error.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { SessionEndService } from '../session-end.service';
import type { ErrorNavigation } from './error-navigation';
import { MessageHelper } from './message.helper';

const SESSION_CODES: readonly string[] = [CODE_SESSION_CLOSED, CODE_SESSION_EXPIRED, CODE_SESSION_EXPIRED_BLOCK];

/**
 * The one place to which pages hand a failed request. It picks the words, shows them when the page wants
 * that, and ends the session when the bank says that it is over.
 */
@Injectable({ providedIn: 'root' })
export class GlobalHandleService {
  private readonly alertService = inject(AlertService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly storage = inject(StorageService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  /** All requests of a page fail when its session is over. The user reads of it once. */
  private isTelling = false;

  constructor() {
    this.sessionEnd.ended$.subscribe(() => (this.isTelling = false));
  }

  /**
   * Tells of the failure only when `showAlert` is set; a lost session is told always. Answers whether the session
   * goes on: who leads the user to another page after a failure must not lead him past the sign-in.
   */
  handleError(failure: unknown, showAlert = false): Promise<boolean> {
    return this.error(failure, () => showAlert);
  }

  /**
   * For a page's own loads: shows a service error only, not what the page can do without. Answers whether the session
   * goes on.
   */
  handlePageError(failure: unknown, context: ErrorNavigation = {}): Promise<boolean> {
    const here = this.router.url;
    return this.error(failure, (code) => code === CODE_SERVER_ERROR || code === CODE_OUTCOME_UNKNOWN, {
      showAlert: false,
      backUrl: here,
      reconnetPath: here,
      ...context,
    });
  }

  /** A page's ordinary way to another one; the record tells the error pages where they lead back to. */
  async redirectTo(path?: string, context?: ErrorNavigation, extras?: NavigationExtras): Promise<void> {
    if (!path) return;
    await this.storage.set(ERROR_NAVIGATION, context);
    if (path === publicRoutesConst.login.path) await this.nav.navigateRoot(path, extras);
    else await this.router.navigate([path], extras);
  }

  async goPreviousNavigation(): Promise<void> {
    const context = await this.storage.get<ErrorNavigation>(ERROR_NAVIGATION);
    if (context?.reconnetPath) await this.router.navigateByUrl(context.reconnetPath);
  }

  private async error(
    failure: unknown,
    isTold: (code: string) => boolean,
    context?: ErrorNavigation,
  ): Promise<boolean> {
    // What was still under way when the user left is of no interest at sign-in.
    if (this.sessionEnd.isLeaving) return false;
    const entry = MessageHelper.get((failure as ApiFailure | undefined)?.error);
    const goesOn = !SESSION_CODES.includes(entry.code);
    if (!goesOn) await this.displaysErrorAlert(entry, context);
    else if (isTold(entry.code)) await this.alertService.warn(entry);
    return goesOn;
  }

  private async displaysErrorAlert(entry: ErrorRecord, context?: ErrorNavigation): Promise<void> {
    const isSignedIn = Boolean(await this.storage.get(TOKEN));
    if (!isSignedIn || this.isTelling) return;
    this.isTelling = true;
    await this.alertService.warn(entry);
    await this.sessionEnd.end({ endsVisit: false });
    await this.storage.set(ERROR_NAVIGATION, context);
  }
}
