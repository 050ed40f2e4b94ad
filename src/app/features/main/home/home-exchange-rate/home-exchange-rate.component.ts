import { Component, computed, DestroyRef, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import { Store } from '@ngrx/store';
import { first, type Subscription } from 'rxjs';
import { dollarRateRequest } from '@bank/exchange/company-rate';
import { exchangeByCompanyRequest } from '@bank/store/home.actions';
import { selectExchangeRate } from '@bank/store/home.reducer';
import { MoneyExchangeGeneralService } from '@features/money-exchange/money-exchange-general.service';
import { EXCHANGE_RATE } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionService } from '@session/session.service';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { HomeCampaignsService } from '../home-campaigns.service';
import { HomeService } from '../home.service';

/** Whoever looks through his companies asks only for the rate of the one at which he stops. */
const PAUSE = 800;

/**
 * The price of a dollar for the company in front, or the way to the money exchange while that is offered. Payments and
 * transfers read the stored rate, so what is shown and stored is always this company's own.
 */
@Component({
  selector: 'qno-home-exchange-rate',
  imports: [IonIcon],
  templateUrl: './home-exchange-rate.component.html',
  styleUrl: './home-exchange-rate.component.css',
})
export class HomeExchangeRateComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly store = inject(Store);
  private readonly storage = inject(StorageService);
  private readonly session = inject(SessionService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly moneyExchangeGeneral = inject(MoneyExchangeGeneralService);
  private readonly router = inject(Router);
  private readonly home = inject(HomeService);

  protected readonly activeMoneyExchange = inject(HomeCampaignsService).activeMoneyExchange;
  private readonly held = this.store.selectSignal(selectExchangeRate);
  private readonly asked = signal<string | undefined>(undefined);
  private answer?: Subscription;

  private readonly isHeld = computed(() => this.held().companyID === this.home.companyId());
  private readonly hasFailed = computed(() => !!this.held().error && this.asked() === this.home.companyId());
  protected readonly exchangeRate = computed(() => (this.isHeld() ? this.held().data : undefined));
  protected readonly hidden = computed(() => this.home.loaded() && (this.home.isEmpty() || !this.home.companyId()));
  /** Also when the bank knows of no rate. */
  private readonly isAnswered = computed(() => (this.isHeld() && this.held().loaded) || this.hasFailed());
  protected readonly showSkeleton = computed(() => !this.home.loaded() || !this.isAnswered());

  constructor() {
    effect((onCleanup) => {
      const companyID = this.home.companyId();
      // After a failure only a pull on the page asks again.
      if (!companyID || this.isHeld() || this.hasFailed()) return;
      void this.storage.remove(EXCHANGE_RATE);
      const pause = setTimeout(() => this.getExchangeRateByCompany(companyID), PAUSE);
      onCleanup(() => clearTimeout(pause));
    });
    // Other areas write the record as well: each load of the home puts this company's rate back.
    effect(() => {
      if (this.home.loaded() && this.exchangeRate()) this.keep();
    });
  }

  protected async redirectionToMoneyExchange(): Promise<void> {
    this.moneyExchangeGeneral.dataTransfer = undefined;
    this.moneyExchangeGeneral.clearVariables();
    await this.router.navigateByUrl(moneyExchangeRoutesConst.quote.fullPath);
  }

  /** The answer is stored also when the user has gone on to a payment meanwhile. */
  private getExchangeRateByCompany(companyID: string): void {
    this.asked.set(companyID);
    this.store.dispatch(exchangeByCompanyRequest({ payload: dollarRateRequest(companyID) }));
    this.answer?.unsubscribe();
    this.answer = this.store
      .select(selectExchangeRate)
      .pipe(
        first(({ loading }) => !loading),
        // After a sign-out the bank refuses it, which would be told over the sign-in page.
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(({ error }) => (error ? void this.globalHandle.handleError(error) : this.keep()));
  }

  private keep(): void {
    const rate = this.exchangeRate();
    if (rate) void this.session.keep({ [EXCHANGE_RATE]: rate });
  }
}
