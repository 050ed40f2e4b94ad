import { inject, injectAsync, Injectable, type OnDestroy } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { Company } from '@bank/customer/company';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { DeepLinkPlugin } from '@phone/deep-link-plugin';
import { PhoneAppService } from '@phone/phone-app.service';
import { PlatformService } from '@phone/platform.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { COMPANIES, CUSTOMER, LOGIN_ID, VALIDATE_MONEY_DEEP } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { MESSAGE_ACCOUNT } from '@shared/texts/message-account.constants';
import { AlertService } from '@ui/dialogs/alert.service';

const { accountConfirmOutlet, path: moneyExchange } = moneyExchangeRoutesConst;
const { login } = publicRoutesConst;
/** Addresses at which nobody is signed in: before the first page, and on sign-in. */
const SIGNED_OUT: readonly string[] = ['/', `/${login.path}`];

/**
 * Hears of the links that open the app: a scheme, a host, "/login/" and the name of a page. Whoever is not signed in
 * signs in first, and the name waits for that.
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
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly deepLink = injectAsync(() =>
    import('./deep-link.service').then(({ DeepLinkService }) => DeepLinkService),
  );

  /** The app starts without waiting for it. */
  init(): void {
    void this.platform.ready().then(() => this.phoneApp.onUrlOpen((link) => this.open(link)));
  }

  ngOnDestroy(): void {
    void this.phoneApp.removeAllListeners();
    void this.plugin.removeAllListeners();
  }

  /** Takes a link without its query, which only analytics reads. */
  async handleDeepLink(url: string): Promise<void> {
    const here = this.router.url;
    // A profile that an earlier run left behind is still there while the app starts.
    if (SIGNED_OUT.includes(here)) return this.signInFirst(url);
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    if (!customer) return this.signInFirst(url);
    // There the company holds a reserved rate, which a new quote must release.
    const holdsRate = here.includes(`${moneyExchange}/${accountConfirmOutlet.path}`);
    await this.storage.set(VALIDATE_MONEY_DEEP, holdsRate);

    const { role } = await this.alertService.warn(MESSAGE_ACCOUNT.validateFlowChange);
    if (role === 'primary') await this.redirectionUrl(url, customer);
  }

  /** Whoever has to change his password first, or acts for no company, stays where he is. */
  private async redirectionUrl(url: string, { passwordActive }: CustomerProfile): Promise<void> {
    const companies = await this.storage.get<Company[]>(COMPANIES);
    if (!passwordActive || !companies?.length) return;
    const [, target] = url.split(`${login.path}/`);
    await (await this.deepLink()).direction(target);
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
    // The name stays in the address too: start-up wipes what is stored and takes it from there.
    await this.nav.navigateRoot(target ? [login.path, target] : login.path);
  }
}
