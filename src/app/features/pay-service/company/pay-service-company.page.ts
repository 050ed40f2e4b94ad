import { Component, computed, inject, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { PayableCompany } from '@bank/payment/payable-service';
import { PaymentService } from '@bank/payment/payment.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { EmptyListComponent } from '@ui/empty-list/empty-list.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { oneAtATime } from '@ui/page/one-at-a-time';
import { pageVisit } from '@ui/page/page-visit';
import { BillData } from '../bill-data';
import { FIRTS_DATA_PAY_COMPANIES } from '../pay-companies.constants';

/** The search starts with this many characters. */
const MIN_SEARCH_LENGTH = 3;

/** Each company in the list has a name. */
type ListedCompany = Required<PayableCompany>;

const isFeatured = ({ companyServiceCode, sectorCode }: PayableCompany): boolean =>
  FIRTS_DATA_PAY_COMPANIES.some(({ code, sector }) => code === companyServiceCode && sector === sectorCode);

/** The bank's order of names: upper case before lower case, accents last. */
const byName = (a: ListedCompany, b: ListedCompany): number =>
  Number(a.companyServiceName > b.companyServiceName) - Number(a.companyServiceName < b.companyServiceName);

const isSame = (one: PayableCompany, other: PayableCompany | undefined): boolean =>
  one.companyServiceCode === other?.companyServiceCode &&
  one.sectorCode === other.sectorCode &&
  one.companyServiceName === other.companyServiceName;

/** Lets the user search for the company to pay. */
@Component({
  selector: 'qno-pay-service-company',
  imports: [EmptyListComponent, HeaderComponent, InputComponent, IonContent, IonIcon, ReactiveFormsModule],
  templateUrl: './pay-service-company.page.html',
  styleUrl: './pay-service-company.page.css',
})
export class PayServiceCompanyPage {
  private readonly paymentService = inject(PaymentService);
  private readonly data = inject(BillData);
  private readonly collector = inject(CollectorPluginService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);

  protected readonly showSkeleton = signal(true);
  protected readonly hasFailed = signal(false);
  protected readonly placeholders = FIRTS_DATA_PAY_COMPANIES;
  protected readonly searchControl = new FormControl('', { nonNullable: true });
  protected readonly text = signal('');
  private readonly companyServices = signal<readonly ListedCompany[]>([]);
  private readonly searched = computed(() =>
    this.companyServices().map((company) => ({ company, key: company.companyServiceName.toLowerCase() })),
  );
  private readonly featured = computed(() => this.companyServices().filter(isFeatured).sort(byName));
  protected readonly isSearch = computed(() => this.text().length >= MIN_SEARCH_LENGTH);
  protected readonly filteredCompanyServices = computed(() => {
    if (!this.isSearch()) return this.featured();
    const start = this.text().toLowerCase();
    return this.searched()
      .filter(({ key }) => key.startsWith(start))
      .map(({ company }) => company);
  });
  protected readonly countValues = computed(() => (this.isSearch() ? this.filteredCompanyServices().length : 0));

  private readonly visit = pageVisit({ enter: () => this.loadCompanies(), leave: () => this.showSkeleton.set(true) });

  private loadCompanies(): void {
    this.searchControl.reset();
    this.text.set('');
    this.companyServices.set([]);
    this.hasFailed.set(false);
    this.paymentService
      .listCompanies()
      .pipe(this.visit.whileShown())
      .subscribe({
        next: ({ data }) => {
          this.companyServices.set(data.companyServices);
          this.showSkeleton.set(false);
        },
        error: (failure: unknown) => {
          this.hasFailed.set(true);
          this.showSkeleton.set(false);
          void this.globalHandle.handleError(failure, true);
        },
      });
  }

  protected readonly selectCompany = oneAtATime(async (company: ListedCompany) => {
    this.collector.sendContext('ZOVA_PAYMENT_BILL');
    const { origin = '', company: earlier } = await this.data.read('origin', 'company');
    this.analityc.payServiceStep2Continue(origin);
    // Deletes the service and the code of another company, which must not be sent to this one.
    if (!isSame(company, earlier)) await this.data.forgetCustomer();
    await this.data.keep({ company });
    await this.router.navigateByUrl(payServiceRoutesConst.payServiceData.fullPath);
  });

  protected async onBack(): Promise<void> {
    await this.data.forget('company');
    await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullPath);
  }
}
