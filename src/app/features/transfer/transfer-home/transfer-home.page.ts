/*
 * Shows the types of transfer with the first frequent transfers of the chosen one, and starts new
 * or frequent transfers. Entering the page requests the lists and reads the stored values side by
 * side; what the template shows is derived from the chosen type, the lists and the permissions. A
 * frequent transfer is first checked, then its destination is looked up, and only then does it
 * share the last step with a new transfer. `otherChoices` cancels a look-up that is still open,
 * and `hasStarted` blocks further starts while the next page opens.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { EMPTY, from, Subject, switchMap, takeUntil } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { isAccount } from '@bank/product/is-account';
import type { Product } from '@bank/product/product';
import type { FrequentTransfer } from '@bank/transfer/frequent-transfer';
import { CARD_MESSAGE } from '@operations/accounts/card-message.constants';
import { type CompanyOption, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { ExchangeData } from '@features/exchange-rate/exchange-data';
import { MoneyExchangeGeneralService } from '@features/money-exchange/money-exchange-general.service';
import { FrequentFilterModalComponent } from '@operations/frequents/frequent-filter-modal.component';
import { frequentsTitle } from '@operations/frequents/frequents-title';
import { FrequentListComponent } from '@operations/frequents/frequent-list.component';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { CompanyData } from '@session/company-data';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { PermissionStorageService } from '@session/permission-storage.service';
import { WayBackData } from '@session/way-back-data';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { TRANSFER_TYPES, type TransferType } from '@shared/tables/transfer-types.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
import { EmptyListComponent } from '@ui/empty-list/empty-list.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { NoAccessModuleComponent } from '@ui/no-access-module/no-access-module.component';
import { pageVisit } from '@ui/page/page-visit';
import { SectionHeadingComponent } from '@ui/section-heading/section-heading.component';
import { TileGroupComponent } from '@ui/tile-group/tile-group.component';
import { TransferData } from '../transfer-data';
import { TransferGeneralService } from '../transfer-general.service';
import { type GivenSteps, TransferNavigationService } from '../transfer-navigation.service';
import { FrequentLookUpService } from './frequent-look-up.service';
import { FrequentTransfersService } from './frequent-transfers.service';
import { pickedFrequent } from './picked-frequent';
import { TRANSFER_KINDS } from './transfer-kinds.constants';

const SHOWN_FREQUENTS = 10;
const MESSAGE_DELETE = {
  title: '¿Deseas eliminar frecuente?',
  message: 'Estas por eliminar una transferencia frecuente.',
  buttonFirstLabel: 'Eliminar',
  buttonSecondLabel: 'Ahora no',
} as const;
/**
 * Serves both as the choices on the page and as the source of the chosen type, which other code
 * here compares by reference.
 */
const KINDS = Object.values(TRANSFER_TYPES);

/** Start page of all transfers, with the types of transfer and the frequent transfers. */
@Component({
  selector: 'qno-transfer-home',
  imports: [
    ButtonComponent,
    CompanyPickerComponent,
    EmptyListComponent,
    FooterComponent,
    FrequentListComponent,
    HeaderComponent,
    IonContent,
    NoAccessModuleComponent,
    SectionHeadingComponent,
    TileGroupComponent,
  ],
  providers: [FrequentTransfersService],
  templateUrl: './transfer-home.page.html',
  styleUrl: './transfer-home.page.css',
})
export class TransferHomePage {
  private readonly alertService = inject(AlertService);
  private readonly company = inject(CompanyData);
  private readonly collector = inject(CollectorPluginService);
  private readonly dataService = inject(DataService);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly exchange = inject(ExchangeData);
  private readonly frequents = inject(FrequentTransfersService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly lookUps = inject(FrequentLookUpService);
  private readonly moneyExchange = inject(MoneyExchangeGeneralService);
  private readonly nav = inject(NavController);
  private readonly permissions = inject(PermissionStorageService);
  private readonly router = inject(Router);
  private readonly data = inject(TransferData);
  private readonly navigation = inject(TransferNavigationService);
  private readonly rate = inject(TransferGeneralService);
  private readonly sheets = inject(SheetOpenerService);
  private readonly wayBack = inject(WayBackData);

  protected readonly transferTypes = KINDS;
  protected readonly companies = signal<readonly CompanyOption[]>([]);
  protected readonly companyId = signal<string | undefined>(undefined);
  protected readonly selectedTransferType = signal<TransferType | undefined>(TRANSFER_TYPES.third);
  /**
   * Permissions the user has among those of the transfer types. Empty until the page is prepared,
   * so `showScreen` is false until then.
   */
  private readonly permitted = signal<readonly string[]>([]);
  private readonly products = signal<readonly Product[]>([]);
  /** The stored values are loaded. The frequent transfers may still be loading. */
  protected readonly isPrepared = signal(false);
  /**
   * Lets the user go back from the skeleton, which stays when a failed load has brought no lists.
   */
  private readonly hasFailed = signal(false);
  /** No other transfer can start until the next page is open. */
  protected readonly hasStarted = signal(false);
  /** Its destination is being looked up. */
  private starting?: FrequentTransfer;
  /**
   * Whether going back leads to the home page and not to the stored origin.
   */
  private target = false;
  /** Emits when the user chooses something else, which cancels the search for a frequent transfer's destination. */
  private readonly otherChoices = new Subject<void>();

  /**
   * Needs both, as the stored values and the lists arrive independently and in either order.
   */
  protected readonly showSkeleton = computed(() => !this.isPrepared() || !this.frequents.lists());
  protected readonly kind = computed(() => {
    const code = this.selectedTransferType()?.code;
    return code && TRANSFER_KINDS[code];
  });
  protected readonly showScreen = computed(() => this.permitted().includes(this.kind()?.permission ?? ''));
  /** All frequent transfers of the chosen type. The page shows only the first ones. */
  private readonly rows = computed(() => this.frequents.lists()?.[this.selectedTransferType()?.code ?? 'THIRD'] ?? []);
  protected readonly frequentList = computed(() => this.rows().slice(0, SHOWN_FREQUENTS));
  /**
   * With 11 rows the page shows 10 and this is true. With exactly 10 nothing is hidden and it is
   * false.
   */
  protected readonly maximunFrequents = computed(() => this.rows().length > SHOWN_FREQUENTS);
  /** Transfers between own accounts need two accounts. */
  protected readonly oneAccount = computed(
    () => this.selectedTransferType() === TRANSFER_TYPES.own && this.products().filter(isAccount).length < 2,
  );
  protected readonly messageDelete = MESSAGE_DELETE;
  protected readonly noOwnAccounts = CARD_MESSAGE.noHasManyOwnProducts;

  /**
   * Ties the work below to the time the page is shown. Look-ups go through its `ask`, so an answer
   * that comes after the user has left starts nothing.
   */
  private readonly visit = pageVisit({
    enter: () => this.enter(),
    leave: () => this.leave(),
    back: () => this.goBack(),
  });

  private async enter(): Promise<void> {
    // Left from the last frequent transfer. Otherwise a new transfer would still seem to come from
    // it.
    this.dataService.frecuentAdobe = null;
    this.hasStarted.set(false);
    this.hasFailed.set(false);
    // Not awaited, so slow lists don't hold up the stored values. The subscription stays open
    // while the page is shown, because the lists change after a deletion too.
    this.frequents
      .load()
      .pipe(this.visit.whileShown())
      .subscribe((failure) => {
        // A later answer without an error takes the failure back.
        this.hasFailed.set(failure !== undefined);
        if (failure) void this.globalHandle.handleError(failure, true);
      });
    // The four sources are independent and read together. Nothing below is set until the last one
    // has arrived.
    const [{ target, products = [], selected }, { storageData }, companies, permitted] = await Promise.all([
      this.company.read('target', 'products', 'selected'),
      this.data.read('storageData'),
      this.economicGroup.loadEconomicGroups(),
      this.permittedModules(),
    ]);
    this.target = target === 'target';
    this.products.set(products);
    this.companies.set(companies);
    // Without a stored choice the first company counts as chosen. If there are no companies, it
    // stays undefined.
    this.companyId.set(selected ?? companies[0]?.value);
    this.permitted.set(permitted);
    // A type from the exchange goes first, then the stored one, then the end of the address:
    // '/transfer/home/home/OWN' gives 'OWN'.
    const wanted = this.moneyExchange.transferType?.code ?? storageData?.code ?? this.router.url.split('/').at(-1);
    // Takes the object from the table and not the stored one, because `===` with
    // `TRANSFER_TYPES.own` would fail for a copy read from storage. An unknown code gives
    // undefined, and then no transfer can start.
    this.selectedTransferType.set(KINDS.find(({ code }) => code === wanted));
    // Comes last, so that the skeleton hides the initial type until the wanted one is set.
    this.isPrepared.set(true);
  }

  /** The next visit shows the type that its own address names. */
  private leave(): void {
    this.moneyExchange.transferType = undefined;
    void this.data.forget('storageData');
  }

  private async permittedModules(): Promise<readonly string[]> {
    const modules = Object.values(TRANSFER_KINDS).map(({ permission }) => permission);
    // `Promise.all` keeps the order of the modules, so the filter below can match each answer by
    // its index.
    const answers = await Promise.all(modules.map((module) => this.permissions.getPermissionModule(module)));
    return modules.filter((_module, at) => answers[at]);
  }

  /**
   * Cancels first: a look-up for the previous type must not open a page after the user has moved
   * on.
   */
  protected chooseType(kind: TransferType): void {
    this.otherChoices.next();
    this.selectedTransferType.set(kind);
  }

  protected async onSelectOption({ value }: CompanyOption): Promise<void> {
    this.otherChoices.next();
    this.companyId.set(value);
    await this.company.keep({ selected: value });
  }

  protected async onSendHistory(): Promise<void> {
    this.otherChoices.next();
    // A link may have led away from a history that the exchange had opened. This one leads back here.
    await this.exchange.forget('history');
    // Tells the history which type of transfer to show.
    await this.data.keep({ transferType: this.selectedTransferType()?.code });
    await this.globalHandle.redirectTo(this.kind()?.history);
  }

  protected async onBack(): Promise<void> {
    // While the skeleton is shown, the page's own back button works only after a failure or when
    // the way leads home.
    if (this.target || !this.showSkeleton() || this.hasFailed()) await this.goBack();
  }

  /** The phone's back button works also while the page loads. After a link or a receipt it has no previous page. */
  private async goBack(): Promise<void> {
    if (this.target) {
      // Forgotten before leaving, or the next visit would read it again and also lead home.
      await this.company.forget('target');
      await this.nav.navigateBack(mainRoutesConst.home.fullPath);
    } else {
      const { TRANSFER: origin = mainRoutesConst.home.fullPath } = await this.wayBack.read('TRANSFER');
      await this.nav.navigateBack(origin);
    }
  }

  protected async onNewTransfer(): Promise<void> {
    const kind = this.selectedTransferType();
    if (!kind || this.hasStarted()) return;
    // Set before anything is awaited, so a quick second tap returns above and doesn't start
    // another transfer.
    this.hasStarted.set(true);
    this.otherChoices.next();
    if (kind === TRANSFER_TYPES.own) this.collector.sendContext('ZOVA_TRANSFER_OWN');
    await this.begin({ transferType: kind.code });
  }

  /** An exchange that the user couldn't make before has nothing to do with this transfer. */
  private async begin(steps: GivenSteps): Promise<void> {
    // These values are cleared before the navigation, so that the next page can't pick them up.
    this.moneyExchange.clearVariables();
    this.rate.clearVariables();
    this.moneyExchange.dataTransfer = undefined;
    await this.navigation.newTransfer(steps);
    // In a browser, the code of the next page may not arrive.
    this.hasStarted.set(false);
  }

  /** Starts a frequent transfer. Shows no overlay meanwhile, so that the user can still do something else. */
  protected async getTypeFrequentThird(frequent: FrequentTransfer): Promise<void> {
    // A second tap on the same transfer must not restart its look-up. A tap on another one goes on
    // and cancels the first.
    if (this.starting === frequent || this.hasStarted()) return;
    this.starting = frequent;
    await this.start(frequent);
    // If the user taps A and then B, the look-up of A ends while `starting` is already B. Without
    // the comparison it would clear B, and another tap on B would start its look-up again.
    if (this.starting === frequent) this.starting = undefined;
  }

  /** Whether a transfer has started. */
  private async start(frequent: FrequentTransfer): Promise<boolean> {
    const kind = this.selectedTransferType();
    if (!kind) return false;
    // Has to come before the new look-up listens to `otherChoices`, or it would cancel itself.
    this.otherChoices.next();
    // An unusable transfer ends here without a value, since `isUsable` has already told the user
    // why.
    const lookUp = from(this.lookUps.isUsable(frequent, kind)).pipe(
      switchMap((isUsable) => (isUsable ? this.lookUps.lookUp(frequent, kind) : EMPTY)),
      takeUntil(this.otherChoices),
    );
    // A failure is told to the user and becomes undefined, like a look-up without a result.
    // Between own accounts the result is an empty object, which is truthy, so that transfer goes
    // on.
    const found = await this.visit
      .ask(lookUp)
      .catch((failure: ApiFailure) => void this.lookUps.tellUnavailable(frequent, failure));
    if (!found) return false;
    this.hasStarted.set(true);
    // The picked transfer is described by its third party, so the other types leave it at null.
    if (kind === TRANSFER_TYPES.third) {
      this.dataService.frecuentAdobe = pickedFrequent(frequent, found.thirdTransferType);
    }
    // Adds what was found to the record, so the next page gets the destination as it is now and
    // not as it was saved.
    await this.begin({ ...found, frequent, transferType: kind.code });
    return true;
  }

  protected async goFilter(): Promise<void> {
    // Opening the full list counts as another choice, so a look-up begun on the page can't open a
    // page underneath it.
    this.otherChoices.next();
    const transferType = this.selectedTransferType();
    const opened = await this.sheets.open<string>({
      component: FrequentFilterModalComponent,
      componentProps: {
        frequentList: this.rows(),
        messageDelete: MESSAGE_DELETE,
        transferType,
        // The result tells the sheet whether the transfer has started.
        begins: (frequent: FrequentTransfer) => this.startFromModal(frequent),
      },
      htmlAttributes: { 'aria-label': frequentsTitle(transferType) },
    });
    // The sheet closes with the id of a transfer to delete, or with nothing. If it wasn't opened
    // at all, there is nothing to delete either.
    const { data: deleted } = (await opened?.closing) ?? {};
    if (deleted) this.deleteFrequent(deleted);
  }

  protected deleteFrequent(id: string): void {
    const code = this.selectedTransferType()?.code;
    if (!code) return;
    // The id belongs to the list of the type chosen now. A row without an id from the bank fails
    // before any request and ends in the same error message.
    this.frequents.delete(code, id).subscribe({
      next: () => void this.alertService.toastShow({ ...MESSAGE_TOAST.deleteFrequentSuccess, type: AlertType.success }),
      error: (failure: unknown) => void this.globalHandle.handlePageError(failure, { title: '' }),
    });
  }

  private async startFromModal(frequent: FrequentTransfer): Promise<boolean> {
    // Unlike a start from the page itself, this one covers the screen while it waits. `start`
    // answers false for a failed look-up and doesn't throw, so the overlay goes away then too.
    await this.loading.show();
    const isStarted = await this.start(frequent);
    await this.loading.dismiss();
    return isStarted;
  }
}
