import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { interval, lastValueFrom, map } from 'rxjs';
import type { ProductWithBalances } from '@bank/product/product';
import { ProductShareMovementRequest } from '@bank/product/product-share-movement-request';
import { ProductService } from '@bank/product/product.service';
import { EconomicGroupService } from '@operations/accounts/economic-group.service';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { ChipsComponent } from '@operations/history/chips/chips.component';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { joinTexts } from '@shared/helpers/join-texts';
import { addMonths, dayText } from '@shared/helpers/day';
import { FormHelper } from '@shared/helpers/form.helper';
import { WayBackData } from '@session/way-back-data';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { FILE_TYPE } from '@shared/tables/file-type.constants';
import { PRODUCT_TYPE } from '@shared/tables/product-type.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { ButtonGroupItemComponent } from '@ui/button-group/button-group-item.component';
import { ButtonGroupComponent } from '@ui/button-group/button-group.component';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CheckedLinesComponent } from '@ui/checked-lines/checked-lines.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputDateComponent } from '@ui/input-date/input-date.component';
import { InputComponent } from '@ui/input/input.component';
import { pageVisit } from '@ui/page/page-visit';
import { SelectComponent } from '@ui/select/select.component';
import { DateRangeComponent } from '@ui/date-range/date-range.component';
import { REPORT_TYPE_MOVEMENT } from '../movement-filter.constants';
import { rangeFrom } from '../movement-range';

const { specific_day, date_range } = REPORT_TYPE_MOVEMENT;

/** With so many accounts, the page shows only how many there are of each type. */
const SUMMARY_FROM = 6;
const MINUTE_MS = 60_000;

const required = <Value>(value: Value) =>
  new FormControl(value, { nonNullable: true, validators: Validators.required });

/** Lets the user get the movements of several accounts by e-mail, for one day or for a range. */
@Component({
  selector: 'qno-send-movements',
  imports: [
    ButtonComponent,
    ButtonGroupComponent,
    ButtonGroupItemComponent,
    CardMessageComponent,
    CheckedLinesComponent,
    ChipsComponent,
    CompanyPickerComponent,
    DateRangeComponent,
    FooterComponent,
    HeaderComponent,
    InputComponent,
    InputDateComponent,
    IonContent,
    ReactiveFormsModule,
    SelectComponent,
  ],
  templateUrl: './send-movements.page.html',
  styleUrl: './send-movements.page.css',
})
export class SendMovementsPage {
  private readonly productService = inject(ProductService);
  private readonly economicGroupService = inject(EconomicGroupService);
  private readonly loader = inject(LoadProductsBalancesService);
  private readonly company = inject(CompanyData);
  private readonly wayBack = inject(WayBackData);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly nav = inject(NavController);

  protected readonly reportTypes = [specific_day, date_range];
  protected readonly fileTypes = [FILE_TYPE.pdf, FILE_TYPE.xls, FILE_TYPE.xlsOld, FILE_TYPE.txt];
  protected readonly filterDocument = signal<number>(FILE_TYPE.pdf.value);

  /** Today. It changes at midnight while the page is open. */
  protected readonly maxDate = signal(dayText(new Date()));
  protected readonly rule = rangeFrom;
  protected readonly minDate = computed(() => addMonths(this.maxDate(), -12));

  protected readonly form = new FormGroup({
    movementButton: required<string>(date_range.value),
    startDate: required(this.monthStart()),
    endDate: required(this.maxDate()),
    chargeAccount: required<readonly ProductWithBalances[]>([]),
    email: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, FormHelper.emailValidator()],
    }),
  });
  protected readonly value = toSignal(this.form.valueChanges.pipe(map(() => this.form.getRawValue())), {
    initialValue: this.form.getRawValue(),
  });
  protected readonly isRange = computed(() => this.value().movementButton === date_range.value);

  protected readonly showSkeleton = signal(true);
  protected readonly economicGroups = signal<readonly SelectOption<string>[]>([]);
  protected readonly companyId = signal<string | undefined>(undefined);
  protected readonly chargeAccounts = signal<readonly SelectOption<ProductWithBalances>[]>([]);
  protected readonly summary = computed(() => summaryOf(this.value().chargeAccount));

  private readonly isSending = signal(false);
  protected readonly canSend = computed(() => {
    this.value();
    return this.form.valid && !!this.companyId() && !this.isSending();
  });

  private readonly visit = pageVisit({ enter: () => this.initData() });

  private async initData(): Promise<void> {
    interval(MINUTE_MS)
      .pipe(this.visit.whileShown())
      .subscribe(() => this.followToday());
    // The user can get here before the home has loaded the products.
    if (!(await this.company.read('products')).products) await this.loadProducts();
    this.economicGroups.set(await this.economicGroupService.loadEconomicGroups());
    await this.loadChargeAccounts((await this.company.read('selected')).selected);
    this.showSkeleton.set(false);
  }

  private async loadProducts(): Promise<void> {
    const loaded = await lastValueFrom(this.loader.load().pipe(this.visit.whileShown()), { defaultValue: undefined });
    if (loaded?.failure) void this.globalHandle.handlePageError(loaded.failure);
  }

  private async loadChargeAccounts(companyId?: string): Promise<void> {
    this.companyId.set(companyId);
    this.chargeAccounts.set(await this.economicGroupService.loadProducts(companyId));
  }

  protected async onSelectEconomicGroup(companyId: string): Promise<void> {
    if (companyId === this.companyId()) return;
    this.form.patchValue({ chargeAccount: [] });
    await this.loadChargeAccounts(companyId);
  }

  protected rangeMovements(): void {
    if (this.isRange()) this.form.patchValue({ startDate: this.monthStart(), endDate: this.maxDate() });
    else this.form.patchValue({ startDate: this.maxDate() });
  }

  /** The earliest start changes with the date. */
  private followToday(): void {
    this.maxDate.set(dayText(new Date()));
    const startDate = this.minDate();
    if (this.value().startDate >= startDate) return;
    const { endDate } = rangeFrom({ startDate, endDate: this.value().endDate }, this.maxDate());
    this.form.patchValue({ startDate, endDate });
  }

  private monthStart(): string {
    return `${this.maxDate().slice(0, 7)}-01`;
  }

  protected async onSendFilter(): Promise<void> {
    if (!this.canSend()) return;
    this.isSending.set(true);
    const { chargeAccount, startDate, endDate, email } = this.value();
    const days = { startDate, endDate: this.isRange() ? endDate : startDate, email };
    const report = ProductShareMovementRequest.createFormObjectPerDay(this.filterDocument(), chargeAccount, days);
    const taken = await lastValueFrom(this.productService.productShareMovements(report)).then(
      ({ data }) => Boolean(data),
      () => false,
    );
    // If the user has left this page, only the notice is shown.
    if (this.visit.isShown) await this.goBack();
    await this.alertService.toastShow(
      taken
        ? { ...MESSAGE_TOAST.movementShareSuccess, type: AlertType.success }
        : { ...MESSAGE_TOAST.movementShareError, type: AlertType.warning },
    );
  }

  protected async goBack(): Promise<void> {
    const { MOVEMENT: origin = mainRoutesConst.home.fullPath } = await this.wayBack.read('MOVEMENT');
    await this.nav.navigateBack(origin);
  }
}

function summaryOf(products: readonly ProductWithBalances[]): string[] {
  if (products.length < SUMMARY_FROM) {
    return products.map(
      ({ shortDescription, identifier }) => `${joinTexts('Cuenta', shortDescription)} | ${identifier || '-'}`,
    );
  }
  return Object.values(PRODUCT_TYPE)
    .map(({ value, label }) => ({ label, count: products.filter(({ type }) => type === value).length }))
    .filter(({ count }) => count)
    .map(({ label, count }) => `Seleccionaste ${count} ${label}`);
}
