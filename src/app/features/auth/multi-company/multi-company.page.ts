import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { Store } from '@ngrx/store';
import { CustomerService } from '@bank/customer/customer.service';
import type { PreAuthCompany } from '@bank/customer/second-factor';
import { exchangeByCompanyReset, productReset } from '@bank/store/home.actions';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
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
  private readonly loading = inject(LoadingService);
  private readonly store = inject(Store);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.load(), back: () => undefined });

  protected readonly fullName = signal('');
  /** Undefined until the bank has answered once. */
  protected readonly companies = signal<readonly PreAuthCompany[] | undefined>(undefined);

  private load(): void {
    // The home must load the data of the chosen company.
    this.store.dispatch(productReset());
    this.store.dispatch(exchangeByCompanyReset());
    void this.userPreAuth();
  }

  private async userPreAuth(): Promise<void> {
    const user = await this.companySignIn.user();
    if (!user || !this.visit.isShown) return;
    this.fullName.set(user.fullName);
    this.customerService
      .userPreAuth(user.identity)
      .pipe(this.visit.whileShown())
      .subscribe({
        next: ({ data }) => this.companies.set(data),
        error: () => this.companies.update((companies) => companies ?? []),
      });
  }

  protected async onUserOtpGenerator(company: PreAuthCompany): Promise<void> {
    // A second tap would have another code sent, which makes the first one invalid.
    if (this.loading.isLoading || !this.visit.isShown) return;
    void this.loading.show();
    await this.companySignIn.choose(company, this.visit);
  }

  protected goBack(): void {
    void this.nav.navigateBack(publicRoutesConst.login.path);
  }
}
