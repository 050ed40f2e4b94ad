/*
 * Holds the header, the countdown and an inner outlet for the two steps after the quote, so these
 * parts stay in place when the step changes. The rate, its time and the signature mode live in the
 * shared flow service; the countdown shows only with a rate and a single signature. On entry the
 * page returns to the quote if no rate is held. The header arrow and the back handler take the
 * same way out, which depends on the current step.
 */
import { Component, inject, linkedSignal } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NavController } from '@ionic/angular/nav-controller';
import { DataService } from '@session/data.service';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import type { RouteData } from '@shared/routes/route-node.model';
import { MESSAGE_EXCHANGE } from '@shared/texts/message-exchange.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { ProgressBarPage } from '@ui/progress-bar/progress-bar.page';
import { MoneyExchangeGeneralService } from './money-exchange-general.service';

const { quote, accountConfirmOutlet } = moneyExchangeRoutesConst;
const { accounts, confirmation } = accountConfirmOutlet;
const STEPS: readonly Partial<RouteData>[] = [accounts.data, confirmation.data];

/** The frame of the two steps after the quote. The time of the reserved rate goes on when the step changes. */
@Component({
  selector: 'qno-account-confirm-outlet',
  imports: [HeaderComponent, IonRouterOutlet, ProgressBarPage],
  template: `
    <qno-header [title]="step()?.title" showActionLeft borderBottom (qnoActionLeft)="onBack()" />
    @if (flow.form().exchangeRate && flow.isSingleSignature()) {
      <qno-progress-bar
        [exchangeRate]="flow.form().exchangeRate"
        [durationTime]="flow.durationTime"
        [currentDate]="flow.currentDate()"
        (qnoTimerEnded)="flow.onTimerEnded($event)"
      />
    }
    <main><ion-router-outlet /></main>
  `,
  styles: `
    main {
      position: relative;
      flex: 1;
      contain: layout size style;
    }
  `,
})
export class AccountConfirmOutletPage {
  private readonly dataService = inject(DataService);
  private readonly nav = inject(NavController);
  private readonly loading = inject(LoadingService);
  protected readonly flow = inject(MoneyExchangeGeneralService);

  /** Keeps its title while the next page slides in. */
  protected readonly step = linkedSignal<Partial<RouteData> | undefined, Partial<RouteData> | undefined>({
    source: () => this.dataService.navegateData,
    // Matches by code. While the route data belongs to neither step, the earlier value stays, so
    // the title doesn't vanish; before the first match it is undefined.
    computation: (shown, before) => STEPS.find(({ code }) => code === shown?.code) ?? before?.value,
  });

  constructor() {
    // While something loads, back is swallowed: the left side is true and `onBack` isn't called.
    pageVisit({ enter: () => this.checkRate(), back: () => this.loading.isLoading || this.onBack() });
  }

  /** A link can lead here without a reserved rate, or after the exchange was sent. */
  private async checkRate(): Promise<void> {
    // Navigating as root drops this page from the stack, so back can't return to a step without a
    // rate.
    if (!this.flow.isHeld) await this.nav.navigateRoot(quote.fullPath);
  }

  /**
   * From the accounts step back means leaving the exchange, which the flow handles. Otherwise it
   * returns to the accounts, and the held rate is left alone.
   */
  protected async onBack(): Promise<void> {
    if (this.step()?.code === accounts.data.code) {
      await this.flow.leave(MESSAGE_EXCHANGE.moneyExchangePreferentialRateMayChange.buttonFirstLabel);
    } else {
      await this.nav.navigateBack(accounts.fullPath);
    }
  }
}
