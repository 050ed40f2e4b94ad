/*
 * Shows the operations that the chosen company can start and opens the tapped one. Each entry to
 * the page loads the list again from the company's stored data, and the exchange entry depends on
 * a flag in the shared general service, on the currencies of the accounts and on the economic
 * group. A tap then passes one guarded path: check the accounts, keep the way back, clear the
 * earlier exchange data, navigate. The check relies on what the last load found.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { PageEventsService } from '@analytics/page-events.service';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { hasTwoCurrencies } from '@bank/product/is-account';
import { ExchangeData } from '@features/exchange-rate/exchange-data';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { CompanyData } from '@session/company-data';
import { MainGeneralService } from '@session/main-general.service';
import { WayBackData } from '@session/way-back-data';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { MenuRowComponent } from '@ui/menu-row/menu-row.component';
import { oneAtATime } from '@ui/page/one-at-a-time';
import { pageVisit } from '@ui/page/page-visit';
import { ACTION, type OperationEntry, OPERATIONS } from '../../home-actions.constants';

/**
 * The first entry must stay the transfer, because `redirect` opens it by position.
 */
const [TRANSFER] = OPERATIONS;

/** The menu "Operar" with all operations. */
@Component({
  selector: 'qno-operation-list',
  imports: [CardMessageComponent, FooterComponent, IonContent, MenuRowComponent],
  templateUrl: './operation-list.page.html',
  styleUrl: './operation-list.page.css',
})
export class OperationListPage {
  private readonly wayBack = inject(WayBackData);
  private readonly company = inject(CompanyData);
  private readonly encryption = inject(EncryptionService);
  private readonly alertService = inject(AlertService);
  private readonly exchange = inject(ExchangeData);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  private readonly mainGeneral = inject(MainGeneralService);
  /**
   * Back does nothing on this page.
   */
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => undefined });

  /** Undefined until the menu is loaded. */
  protected readonly operations = signal<readonly OperationEntry[] | undefined>(undefined);
  /** Whether the company has a better dollar rate than others. */
  protected readonly showExchange = signal(false);
  /** Whether the company has accounts in two currencies. */
  private enoughAccounts = true;

  constructor() {
    // The home also listens to these events, but a link may open this page first.
    const events = inject(PageEventsService);
    // An event without a value counts as false. `takeUntilDestroyed` without an argument needs an
    // injection context, which is why these subscriptions are made in the constructor.
    events
      .on('activeMoneyExchange')
      .pipe(takeUntilDestroyed())
      .subscribe(({ activeMoneyExchange = false }) => (this.mainGeneral.activeMoneyExchange = activeMoneyExchange));
    events
      .on('activeTransfersWithCVD')
      .pipe(takeUntilDestroyed())
      .subscribe(({ activeTransfersWithCVD = false }) => {
        this.mainGeneral.activeTransfersWithCVD = activeTransfersWithCVD;
      });
  }

  private async initData(): Promise<void> {
    // Empties the menu first, so that entries of an earlier company can't be tapped while the new
    // ones load.
    this.operations.set(undefined);
    // From here on, the way back is this menu, also after a campaign's link.
    await this.company.forget('target');
    const { rate } = await this.company.read('rate');
    this.showExchange.set(rate?.betterAny ?? false);
    const operations = await this.loadOperations();
    // The user may have left during the reads; a late result is then dropped.
    if (this.visit.isShown) this.operations.set(operations);
  }

  /** All currencies count, also euros and those of deposits. */
  private async loadOperations(): Promise<readonly OperationEntry[]> {
    // With the flag set, the exchange entry is listed for everyone with a new label and path. This
    // branch leaves `enoughAccounts` as it was, so `navigate` has to look at the flag too.
    if (this.mainGeneral.activeMoneyExchange) {
      const exchange = { label: 'Cambio de moneda', path: moneyExchangeRoutesConst.quote.fullPath };
      return OPERATIONS.map((entry) => (entry.code === ACTION.exchange ? { ...entry, ...exchange } : entry));
    }
    const { products = [], selected: companyId } = await this.company.read('products', 'selected');
    // Products of several companies can be stored together, and only those of the chosen one count
    // for the two currencies.
    const own = products.filter(({ company }) => company.id === companyId);
    this.enoughAccounts = hasTwoCurrencies(own);
    // The account in the other currency may belong to another company of the group.
    const isGroup = (await this.encryption.decryptData<CustomerProfile>(CUSTOMER))?.economicGroup;
    // Two currencies or a group are enough to list the exchange. A company with accounts in one
    // currency and no group doesn't see it; with a group it does, but `navigate` answers the tap
    // with a warning.
    return OPERATIONS.filter(({ code }) => code !== ACTION.exchange || this.enoughAccounts || isGroup);
  }

  /**
   * A second tap during the awaits below is ignored, so one operation opens once.
   */
  protected readonly navigate = oneAtATime(async ({ code, path }: OperationEntry) => {
    if (code === ACTION.exchange && !this.enoughAccounts && !this.mainGeneral.activeMoneyExchange) {
      await this.alertService.warn(MESSAGE.notEnoughAccount);
      return;
    }
    // Stores this page's address under the code of the operation. The exchange entry keeps none.
    if (code !== ACTION.exchange) await this.wayBack.keep({ [code]: this.router.url });
    // Must end before the navigation, or the next page could still read the old values.
    await this.removeStorage();
    await this.nav.navigateForward(path);
  });

  protected async redirect(): Promise<void> {
    // Goes through `navigate` to share its guard: a tap here and one on a row can't both open a
    // page.
    await this.navigate(TRANSFER);
  }

  /** Data of an earlier operation must not appear in the new one. */
  private async removeStorage(): Promise<void> {
    await this.exchange.clear({ withCompany: true });
  }
}
