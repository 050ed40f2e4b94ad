import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { merge, type Observable, Subject, switchMap, tap } from 'rxjs';
import { DataService } from '@session/data.service';
import { pageVisit } from '@ui/page/page-visit';
import { HomePreloader } from '../home-preloader.service';
import { HomeActionsComponent } from './home-actions/home-actions.component';
import { HomeCampaignsService } from './home-campaigns.service';
import { HomeExchangeRateComponent } from './home-exchange-rate/home-exchange-rate.component';
import { HomeNewsComponent } from './home-news/home-news.component';
import { HomeProductComponent } from './home-product/home-product.component';
import { HomeTutorialService } from './home-tutorial.service';
import { HomeService } from './home.service';
import { PushRegistrationService } from './push-registration.service';

/** The first page after sign-in: products, the dollar rate, shortcuts and news. */
@Component({
  selector: 'qno-home',
  imports: [
    HomeActionsComponent,
    HomeExchangeRateComponent,
    HomeNewsComponent,
    HomeProductComponent,
    IonContent,
    IonRefresher,
    IonRefresherContent,
  ],
  providers: [HomeCampaignsService, HomeService],
  templateUrl: './home.page.html',
})
export class HomePage {
  private readonly dataService = inject(DataService);
  private readonly home = inject(HomeService);
  private readonly preloader = inject(HomePreloader);
  private readonly tutorial = inject(HomeTutorialService);
  private readonly pushRegistration = inject(PushRegistrationService);

  private readonly visit = pageVisit({ enter: () => this.start(), back: () => undefined });
  private readonly pulls = new Subject<true>();

  private start(): void {
    merge(this.dataService.accountExistChangeHome(), this.pulls)
      .pipe(
        switchMap((afresh) => merge(this.tutorial.open(), this.load(afresh))),
        this.visit.whileShown(),
      )
      .subscribe();
  }

  protected doRefresh(indicator: { complete(): Promise<void> }): void {
    void indicator.complete();
    this.tutorial.forget();
    this.home.forget();
    this.pulls.next(true);
  }

  private load(afresh: boolean): Observable<unknown> {
    return this.home.load(afresh).pipe(
      tap(() => this.preloader.startNext()),
      switchMap(() => this.pushRegistration.register(this.home.customer())),
    );
  }
}
