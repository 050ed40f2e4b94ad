import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { Store } from '@ngrx/store';
import type { ApiFailure, ApiRefusal } from '@bank/api-answer';
import { CustomerService } from '@bank/customer/customer.service';
import type { PreAuthCompany } from '@bank/customer/second-factor';
import { exchangeByCompanyReset, productReset } from '@bank/store/home.actions';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionTimersService } from '@session/session-timers.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { CompanySignInService } from './company-sign-in.service';
import { MultiCompanyItemComponent } from './multi-company-item.component';

/** Lets a user with several companies choose one. */
@Component({
  selector: 'qno-company',
  imports: [HeaderComponent, IonContent, MultiCompanyItemComponent],
  templateUrl: './multi-company.page.html',
  styleUrls: ['../sign-in-step.css', './multi-company.page.css'],
})
export class MultiCompanyPage {
  private readonly companySignIn = inject(CompanySignInService);
  private readonly customerService = inject(CustomerService);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly store = inject(Store);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.load(), back: () => undefined });

  protected readonly fullName = signal('');
  /** Undefined until the bank has answered once. */
  protected readonly companies = signal<readonly PreAuthCompany[] | undefined>(undefined);
  /** The user has been away for a minute since this page opened, perhaps while a later one was shown. */
  private wasLeftAlone = false;

  constructor() {
    // The next person who picks up the phone must not open the session with one tap.
    const { awayTooLong } = inject(SessionTimersService);
    awayTooLong.pipe(takeUntilDestroyed()).subscribe(() => {
      this.wasLeftAlone = true;
      if (this.visit.isShown) this.goBack();
    });
  }

  private load(): void {
    if (this.wasLeftAlone) return this.goBack();
    // The home must load the data of the chosen company.
    this.store.dispatch(productReset());
    this.store.dispatch(exchangeByCompanyReset());
    void this.userPreAuth();
  }

  private async userPreAuth(): Promise<void> {
    const user = await this.companySignIn.user();
    if (!this.visit.isShown) return;
    if (!user) return this.startOver();
    this.fullName.set(user.fullName);
    try {
      const answer = await this.visit.ask(this.customerService.userPreAuth(user.identity));
      if (answer) this.companies.set(answer.data);
      if (answer?.data.length === 0) await this.startOver();
    } catch (failure) {
      // The companies from the first visit can still be chosen.
      if (!this.companies()) await this.startOver((failure as ApiFailure).error);
    }
  }

  /** Without companies the user can only sign in again. */
  private async startOver(refusal?: ApiRefusal | null): Promise<void> {
    await this.alerts.warn(MessageHelper.get(refusal));
    this.goBack();
  }

  protected async onUserOtpGenerator(company: PreAuthCompany): Promise<void> {
    // A second tap would have another code sent, which makes the first one invalid.
    if (this.loading.isLoading || this.wasLeftAlone || !this.visit.isShown) return;
    void this.loading.show();
    await this.companySignIn.choose(company, this.visit);
  }

  protected goBack(): void {
    void this.nav.navigateBack(publicRoutesConst.login.path);
  }
}
