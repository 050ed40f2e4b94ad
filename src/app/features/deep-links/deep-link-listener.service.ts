import { inject, Injectable, type OnDestroy } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { Company } from '@bank/customer/company';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { DeepLinkPlugin } from '@phone/deep-link-plugin';
import { PhoneAppService } from '@phone/phone-app.service';
import { PlatformService } from '@phone/platform.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { COMPANIES, CUSTOMER, LOGIN_ID } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SessionEndService } from '@session/session-end.service';
import { injectLazily } from '@shared/helpers/inject-lazily';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';

const { login } = publicRoutesConst;

/** The app is waiting for the bank, or the user has to answer a dialog. */
const BUSY = 'ion-loading, ion-alert, qno-identity-waiting, qno-timer-screen';
const isBusy = () => document.querySelector(BUSY) !== null;

/**
 * Receives the links that open the app: a scheme, a host, "/login/" and the name of a page. If the user isn't signed
 * in, the name is stored and the page opens after sign-in.
 */
@Injectable({ providedIn: 'root' })
export class DeepLinksService implements OnDestroy {
  private readonly platform = inject(PlatformService);
  private readonly phoneApp = inject(PhoneAppService);
  private readonly plugin = inject(DeepLinkPlugin);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly encryption = inject(EncryptionService);
  private readonly storage = inject(StorageService);
  private readonly alertService = inject(AlertService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly deepLink = injectLazily(() =>
    import('./deep-link-opener.service').then(({ DeepLinkService }) => DeepLinkService),
  );

  /** Called at start-up, which doesn't wait for it. */
  init(): void {
    void this.platform.ready().then(() => this.phoneApp.onUrlOpen((link) => this.open(link)));
  }

  ngOnDestroy(): void {
    void this.phoneApp.removeAllListeners();
    void this.plugin.removeAllListeners();
  }

  /** Handles a link without its query, which is only for analytics. */
  async handleDeepLink(url: string): Promise<void> {
    // While the app starts, the profile of an earlier session is still stored.
    if (this.router.url === '/' || !(await this.customer())) return this.signInFirst(url);
    await this.afterResult();
    // The session has ended meanwhile.
    if (!(await this.customer())) return this.signInFirst(url);
    const { role } = await this.alertService.warn(MESSAGE_SESSION.validateFlowChange);
    if (role === 'primary') await this.redirectionUrl(url);
  }

  /**
   * Opens the page of a link for a signed-in user. Without an active password, the user must change it first; without a
   * company, there is nothing to do on the page.
   */
  async redirectionUrl(url: string): Promise<void> {
    const customer = await this.customer();
    const companies = await this.storage.get<readonly Company[]>(COMPANIES);
    if (!customer?.passwordActive || !companies?.length) return;
    const [, target] = url.split(`${login.path}/`);
    await (await this.deepLink()).direction(target);
  }

  private customer(): Promise<CustomerProfile | null | undefined> {
    return this.encryption.decryptData<CustomerProfile>(CUSTOMER);
  }

  /**
   * The user must see the result of a payment first. Its receipt or dialog appears a moment after the bank's answer, so
   * the screen has to be free for a while.
   */
  private async afterResult(): Promise<void> {
    let freeChecks = isBusy() ? 0 : 2;
    while (freeChecks < 2) {
      await new Promise((later) => setTimeout(later, 500));
      freeChecks = isBusy() ? 0 : freeChecks + 1;
    }
  }

  private open(link: string): void {
    const [page = '', parameter = link] = link.split('?');
    this.analityc.redirectionDeepLink({
      urlDeepLink: link,
      pageDeepLink: page,
      pageParameter: parameter,
      pageURL: this.router.url,
    });
    void this.handleDeepLink(page);
  }

  private async signInFirst(url: string): Promise<void> {
    const target = url.split('/')[4];
    await this.storage.set(LOGIN_ID, target);
    // Opened again, sign-in would lose what the user types or sends, and the dialog that says why the session has ended.
    if (this.sessionEnd.isLeaving || this.router.url.startsWith(`/${login.path}`)) return;
    // The name is also part of the address: start-up deletes the stored values and reads it from there.
    await this.nav.navigateRoot(target ? [login.path, target] : login.path);
  }
}
