import { inject, Injectable } from '@angular/core';
import { type NavigationExtras, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiFailure } from '@bank/api-answer';
import { ERROR_NAVIGATION, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { AlertType, type ErrorRecord } from '@shared/texts/alert.types';
import {
  CODE_SERVER_ERROR,
  CODE_SESSION_CLOSED,
  CODE_SESSION_EXPIRED,
  CODE_SESSION_EXPIRED_BLOCK,
} from '@shared/texts/code-error.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { SessionEndService } from '../session-end.service';
import { MessageHelper } from './message.helper';

/** Where the error pages lead back to. */
export interface ErrorNavigation {
  readonly showAlert?: boolean;
  readonly backUrl?: string;
  readonly reconnetPath?: string;
  readonly title?: string;
}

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

  /**
   * Tells of the failure only when `showAlert` is set; a lost session is told always. Answers whether the session
   * goes on: who leads the user to another page after a failure must not lead him past the sign-in.
   */
  handleError(failure: unknown, showAlert = false): Promise<boolean> {
    return this.error(failure, () => showAlert);
  }

  /**
   * For loads of the main area: tells of a service error, and leaves what the page can live without. Answers whether
   * the session goes on.
   */
  handleMainError(failure: unknown, context: ErrorNavigation = {}): Promise<boolean> {
    return this.handlePageError(failure, context);
  }

  handlePageError(failure: unknown, context: ErrorNavigation = {}): Promise<boolean> {
    const here = this.router.url;
    return this.error(failure, (code) => code === CODE_SERVER_ERROR, {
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

  /** Requests go out without asking the network first: one that has none fails and is told like any other. */
  handleNoNetwork(): true {
    return true;
  }

  private async error(
    failure: unknown,
    isTold: (code: string) => boolean,
    context?: ErrorNavigation,
  ): Promise<boolean> {
    const entry = { ...MessageHelper.get((failure as ApiFailure | undefined)?.error) };
    const goesOn = !SESSION_CODES.includes(entry.code);
    if (!goesOn) await this.displaysErrorAlert(entry, context);
    else if (isTold(entry.code)) await this.show(entry);
    return goesOn;
  }

  private async show(entry: ErrorRecord): Promise<void> {
    await this.alertService.dialogShow({ type: AlertType.warning, ...entry });
  }

  private async displaysErrorAlert(entry: ErrorRecord, context?: ErrorNavigation): Promise<void> {
    // Requests that were open while the user left are refused as well: whoever stands at sign-in need not read of it.
    if (this.sessionEnd.isLeaving || !(await this.storage.get(TOKEN))) return;
    await this.show(entry);
    await this.sessionEnd.end({ endsVisit: false });
    await this.storage.set(ERROR_NAVIGATION, context);
  }
}
