import { inject, Injectable } from '@angular/core';
import { type NavigationExtras, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiFailure } from '@bank/api-answer';
import { ERROR_NAVIGATION, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { errorPageRoutesConst } from '@shared/routes/error-page-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { CODE_OUTCOME_UNKNOWN, CODE_SERVER_ERROR, SESSION_CODES } from '@shared/texts/code-error.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { SessionEndService } from '../session-end.service';
import { SessionMemory } from '../session-memory';
import type { ErrorNavigationContext } from './error-navigation';
import { MessageHelper } from './message.helper';

const SERVICE_CODES: readonly string[] = [CODE_SERVER_ERROR, CODE_OUTCOME_UNKNOWN];

/** What the user is told besides the end of the session. */
interface HandlingOptions {
  readonly showAlert?: boolean;
  /** With an address, service errors are told. The page stays as it is: the address isn't opened. */
  readonly serverErrorUrl?: string;
}

/**
 * Handles failed requests of all pages. It shows the right dialog when the page wants that, and ends the session when
 * the bank has ended it.
 */
@Injectable({ providedIn: 'root' })
export class GlobalHandleService {
  private readonly alertService = inject(AlertService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly storage = inject(StorageService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  /** When a session ends, all open requests fail. The user should see only one dialog. */
  private isTelling = false;

  constructor() {
    inject(SessionMemory).include(this);
  }

  /**
   * Shows a dialog only with `showAlert`, except for the end of the session, which is always shown. Answers false when
   * the session has ended: then the caller must not open another page.
   */
  handleError(failure: unknown, showAlert = false): Promise<boolean> {
    return this.error(failure, { showAlert });
  }

  /** Like `handlePageError`, for the pages below "main". */
  handleMainError(failure: unknown, context?: ErrorNavigationContext): Promise<boolean> {
    return this.error(failure, { serverErrorUrl: mainRoutesConst.serverError.fullPath }, this.wayBack(context));
  }

  /**
   * For a page that loads its data: shows only service errors and the end of the session. Answers false when the
   * session has ended.
   */
  handlePageError(failure: unknown, context?: ErrorNavigationContext): Promise<boolean> {
    return this.error(failure, { serverErrorUrl: errorPageRoutesConst.serverError.fullPath }, this.wayBack(context));
  }

  /** Decides what the user is told. Answers false when the session has ended. */
  async error(
    failure: unknown,
    { showAlert = false, serverErrorUrl = '' }: HandlingOptions,
    context?: ErrorNavigationContext,
  ): Promise<boolean> {
    // Requests from before the sign-out may still fail. The sign-in page must not show their errors.
    if (this.sessionEnd.isLeaving) return false;
    const entry = MessageHelper.get((failure as ApiFailure | undefined)?.error);
    const goesOn = !SESSION_CODES.includes(entry.code);
    if (!goesOn) await this.displaysErrorAlert(entry, context);
    else if (showAlert || (serverErrorUrl && SERVICE_CODES.includes(entry.code))) await this.alertService.warn(entry);
    return goesOn;
  }

  /** Tells that the session is over, and ends it. */
  async displaysErrorAlert(entry: ErrorRecord, context?: ErrorNavigationContext): Promise<void> {
    const isSignedIn = Boolean(await this.storage.get(TOKEN));
    if (!isSignedIn || this.isTelling) return;
    this.isTelling = true;
    // No flow may close it: without its answer, the session would never end here.
    await this.alertService.warn({ ...entry, css: 'alert-priority' });
    await this.sessionEnd.end({ endsVisit: false });
    await this.storage.set(ERROR_NAVIGATION, context);
  }

  /** Opens another page. The `context` is stored for the error pages, which use it to lead back. */
  async redirectTo(path?: string, context?: ErrorNavigationContext, extras?: NavigationExtras): Promise<void> {
    if (!path) return;
    await this.storage.set(ERROR_NAVIGATION, context);
    if (path === publicRoutesConst.login.path) await this.nav.navigateRoot(path, extras);
    else await this.router.navigate([path], extras);
  }

  /** Opens the page on which the last error happened. */
  async goPreviousNavigation(): Promise<void> {
    const context = await this.storage.get<ErrorNavigationContext>(ERROR_NAVIGATION);
    if (context?.reconnetPath) await this.router.navigateByUrl(context.reconnetPath);
  }

  /**
   * Whether a page may send its request. Always true, also without a network: the request then fails, and the user is
   * told. A sign-out without a network relies on it.
   */
  handleNoNetwork(redirect?: 'alert' | 'page' | 'main', context?: ErrorNavigationContext): boolean;
  handleNoNetwork(): boolean {
    return true;
  }

  private wayBack(context?: ErrorNavigationContext): ErrorNavigationContext {
    return { showAlert: false, backUrl: this.router.url, reconnetPath: this.router.url, ...context };
  }
}
