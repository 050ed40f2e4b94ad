import { Component, computed, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import { concatMap, filter, map } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { PageEventsService } from '@analytics/page-events.service';
import { AuthorizationData } from '@features/authorization/authorization-data';
import { BillData } from '@features/pay-service/bill-data';
import { TransferData } from '@features/transfer/transfer-data';
import { VALIDATELOADPRODUCTS, VALIDATEPOPOVER } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { MainGeneralService } from '@session/main-general.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { HomeTutorialService } from '../home/home-tutorial.service';
import { DiscoverSpotlightComponent } from './discover-spotlight.component';

const { home, operation, discover, authorization, authorizationCam, account } = mainRoutesConst;

/** The tabs of the main area. */
@Component({
  selector: 'qno-footer-tab',
  imports: [DiscoverSpotlightComponent, IonIcon],
  templateUrl: './footer-tab.component.html',
  styleUrl: './footer-tab.component.css',
})
export class FooterTabComponent {
  private readonly dataService = inject(DataService);
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly storage = inject(StorageService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly bill = inject(BillData);
  private readonly transfer = inject(TransferData);
  private readonly decision = inject(AuthorizationData);
  private readonly router = inject(Router);

  /** Whether the user has an account for operations. */
  private readonly state = toSignal(this.dataService.accountExistChange(), { requireSync: true });
  private readonly current = computed(() => this.dataService.navegateData?.code);
  protected readonly popoverModal = signal(false);

  protected readonly tabs = computed(() =>
    [
      { label: 'Inicio', icon: 'home', page: home },
      { label: 'Operar', icon: 'operation', page: operation.list, disabled: !this.state() },
      ...(this.mainGeneral.activeDiscover()
        ? [{ label: '+Negocio', icon: 'business-growth', page: discover.discoverList, disabled: !this.state() }]
        : []),
      { label: 'Autorizar', icon: 'authorization', page: authorization },
      { label: 'Cuenta', icon: 'account', page: account },
    ].map((tab) => ({ ...tab, active: tab.page.data.code === this.current() })),
  );

  constructor() {
    this.dataService
      .accountExistChange()
      .pipe(
        filter(Boolean),
        concatMap(() => this.reportProducts()),
        takeUntilDestroyed(),
      )
      .subscribe();
    inject(PageEventsService)
      .on('activeDiscover')
      .pipe(
        map(({ activeDiscover }) => Boolean(activeDiscover)),
        takeUntilDestroyed(),
      )
      .subscribe((active) => this.mainGeneral.activeDiscover.set(active));
    const tutorial = inject(HomeTutorialService);
    effect(() => {
      if (this.mainGeneral.activeDiscover() && tutorial.isOver()) void this.pointToDiscover();
    });
  }

  protected async goPage(path: string): Promise<void> {
    // Data of an unfinished operation must not appear in the next one.
    await Promise.all([this.bill.forgetPayment(), this.transfer.forget('amountForm'), this.decision.clear()]);
    // There are two pages for authorizations: with and without reserved exchange rates.
    const withRate = this.mainGeneral.activeTransfersWithCVD;
    await this.router.navigateByUrl(path === authorization.fullPath && !withRate ? authorizationCam.fullPath : path);
  }

  /** Reports it once in a session. */
  private async reportProducts(): Promise<void> {
    if (await this.storage.get(VALIDATELOADPRODUCTS)) return;
    await this.storage.set(VALIDATELOADPRODUCTS, true);
    this.analityc.validateProducts();
  }

  /** Once on this phone. */
  private async pointToDiscover(): Promise<void> {
    if (await this.storage.get(VALIDATEPOPOVER)) return;
    this.popoverModal.set(true);
    await this.storage.set(VALIDATEPOPOVER, true);
  }
}
