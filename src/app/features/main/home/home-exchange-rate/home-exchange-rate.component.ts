import { Component, computed, DestroyRef, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import { Store } from '@ngrx/store';
import { first, type Subscription } from 'rxjs';
import { type CompanyRate, dollarRateRequest } from '@bank/exchange/company-rate';
import { exchangeByCompanyRequest } from '@bank/store/home.actions';
import { selectExchangeRate } from '@bank/store/home.reducer';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { HomeCampaignsService } from '../home-campaigns.service';
import { HomeService } from '../home.service';

/** Wait for a pause in choosing companies: only the rate of the last one is needed. */
const COMPANY_CHOICE_MS = 800;

/** As long as a real rate, so that the placeholder has as many lines, also with large text. */
const PLACEHOLDER: CompanyRate = {
  purchase: { currencySymbol: 'S/', currencyValue: '3.750' },
  sale: { currencySymbol: 'S/', currencyValue: '3.750' },
};

/**
 * Shows the dollar rate of the chosen company, or the way to the money exchange while a campaign offers it. Payments
 * and transfers use the stored rate, so it must always be the rate of this company.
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
  private readonly company = inject(CompanyData);
  private readonly globalHandle = inject(GlobalHandleService);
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
  /** True also when the bank has no rate. */
  private readonly isAnswered = computed(() => (this.isHeld() && this.held().loaded) || this.hasFailed());
  protected readonly showSkeleton = computed(() => !this.home.loaded() || !this.isAnswered());
  protected readonly shownRate = computed(() => (this.showSkeleton() ? PLACEHOLDER : this.exchangeRate()));

  /** The bank may give only one of the two rates. */
  protected priceOf({ currencySymbol = '', currencyValue }: CompanyRate['sale']): string {
    return Number(currencyValue) ? `${currencySymbol} ${currencyValue}` : '-';
  }

  constructor() {
    effect((onCleanup) => {
      const companyID = this.home.companyId();
      // After a failure, only pulling down the page sends the request again.
      if (!companyID || this.isHeld() || this.hasFailed()) return;
      void this.company.forget('rate');
      const pause = setTimeout(() => this.getExchangeRateByCompany(companyID), COMPANY_CHOICE_MS);
      onCleanup(() => clearTimeout(pause));
    });
    // Other areas also change the stored rate, so each load of the home stores this company's rate again.
    effect(() => {
      if (this.home.loaded() && this.exchangeRate()) this.keep();
    });
  }

  protected async redirectionToMoneyExchange(): Promise<void> {
    await this.router.navigateByUrl(moneyExchangeRoutesConst.quote.fullPath);
  }

  /** The answer is stored even when the user has already opened a payment. */
  private getExchangeRateByCompany(companyID: string): void {
    this.asked.set(companyID);
    this.store.dispatch(exchangeByCompanyRequest({ payload: dollarRateRequest(companyID) }));
    this.answer?.unsubscribe();
    this.answer = this.store
      .select(selectExchangeRate)
      .pipe(
        first(({ loading }) => !loading),
        // After a sign-out the bank refuses the request, and the error would be shown on the sign-in page.
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(({ error }) => (error ? void this.globalHandle.handleError(error) : this.keep()));
  }

  private keep(): void {
    const rate = this.exchangeRate();
    if (rate) void this.company.keep({ rate });
  }
}
