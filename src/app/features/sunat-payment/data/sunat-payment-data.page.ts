import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import type { Account } from '@bank/product/product';
import { SUNAT_TRANSACTION } from '@bank/sunat/save-request';
import type { SunatDebt } from '@bank/sunat/sunat-payment';
import { SunatService } from '@bank/sunat/sunat.service';
import { TransferService } from '@bank/transfer/transfer.service';
import { PAY_TYPES } from '@features/pay-service/pay-types.constants';
import { PaymentHubData } from '@features/pay-service/payment-hub-data';
import { createDescription, DescriptionFieldComponent } from '@operations/description/description-field.component';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { sunatPaymentRoutesConst } from '@shared/routes/sunat-payment-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { EButtonType } from '@ui/button/button.types';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { SelectComponent } from '@ui/select/select.component';
import { TaxData, taxSymbol } from '../tax-data';
import { SunatPaymentInfoComponent } from './sunat-payment-info.component';
import { TaxAccountsService } from './tax-accounts.service';

const NPS_LENGTH = 13;
const PAYABLE: readonly (string | undefined)[] = [CURRENCY.pen.value, CURRENCY.usd.value];

/** Asks for SUNAT's number of a tax, shows its amount, and lets the user choose the account that pays. */
@Component({
  selector: 'qno-sunat-payment-data',
  imports: [
    ButtonComponent,
    CompanyPickerComponent,
    DescriptionFieldComponent,
    FooterComponent,
    HeaderComponent,
    InputComponent,
    IonContent,
    MoneyPipe,
    ReactiveFormsModule,
    SelectComponent,
  ],
  providers: [TaxAccountsService],
  templateUrl: './sunat-payment-data.page.html',
  styleUrl: './sunat-payment-data.page.css',
})
export class SunatPaymentDataPage {
  private readonly data = inject(TaxData);
  private readonly sunatService = inject(SunatService);
  private readonly transferService = inject(TransferService);
  private readonly company = inject(CompanyData);
  private readonly hub = inject(PaymentHubData);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly sheets = inject(FullSheetService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  protected readonly charge = inject(TaxAccountsService);

  protected readonly nps = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, Validators.maxLength(NPS_LENGTH), Validators.pattern(REGEX.numeric.regular)],
  });
  protected readonly description = createDescription(20);
  private readonly npsStatus = toSignal(this.nps.statusChanges, { initialValue: this.nps.status });
  private readonly descriptionStatus = toSignal(this.description.statusChanges, { initialValue: 'VALID' });
  /** The bank's answer for the number in the field. */
  protected readonly debt = signal<ApiAnswer<SunatDebt> | undefined>(undefined);
  /** The form is drawn after the last value is restored. Otherwise a picker could choose by itself before that. */
  protected readonly isLoaded = signal(false);

  protected readonly canSearch = computed(() => this.npsStatus() === 'VALID');
  /** The bank takes taxes only in soles and dollars. */
  protected readonly canBePaid = computed(() => PAYABLE.includes(this.debt()?.data.currency));
  protected readonly canContinue = computed(
    () => this.canBePaid() && this.charge.account() !== undefined && this.descriptionStatus() === 'VALID',
  );
  protected readonly symbol = computed(() => taxSymbol(this.debt()?.data));
  protected readonly circle = EButtonType.circle;
  protected readonly digits = REGEX.numeric.reverse;

  private readonly visit = pageVisit({
    enter: () => this.enter(),
    leave: () => this.loading.dismiss(),
    back: () => undefined,
  });

  private async enter(): Promise<void> {
    this.isLoaded.set(false);
    await this.loading.show();
    if ((await this.data.read('sent')).sent) await this.data.forgetPayment();
    const { payment } = await this.data.read('payment');
    await this.charge.load(payment?.dataForm);
    this.nps.reset(payment?.nps ?? '');
    this.description.reset(payment?.dataForm.description ?? '');
    this.debt.set(payment?.sunatValidate);
    if (!this.visit.isShown) return;
    this.isLoaded.set(true);
    await this.loading.dismiss();
  }

  protected readonly searchSunatPayment = holdPage(async () => {
    // The tax may have been paid or changed since the last search, so an earlier amount doesn't count any more.
    await this.reset();
    await this.loading.show();
    try {
      const paymentId = this.nps.value.padStart(NPS_LENGTH, '0');
      const answer = await this.visit.ask(this.sunatService.getAmount({ paymentId }));
      if (!answer) return;
      this.debt.set(answer);
      await this.data.keep({ nps: paymentId });
      await this.loading.dismiss();
    } catch (failure) {
      await this.loading.dismiss();
      await this.globalHandle.handleError(failure, true);
    }
  });

  /** An amount counts only for the number that was looked up. */
  protected async reset(): Promise<void> {
    this.debt.set(undefined);
    await this.data.forget('nps');
  }

  protected async showSunatPaymentInfoModal(): Promise<void> {
    await this.sheets.open(SunatPaymentInfoComponent, '¿Cómo puedo hacer mi pago SUNAT?');
  }

  protected readonly onNext = holdPage(async () => {
    const [sunatValidate, chargeAccount] = [this.debt(), this.charge.account()];
    // The tap may have taken the focus out of the number's field, which removes the amount.
    if (!sunatValidate || !chargeAccount) return;
    const [nps, description] = [this.nps.value, this.description.value];
    const dataForm = { economicGroup: this.charge.companyId(), nps, chargeAccount, description };
    await this.data.keep({ payment: { dataForm, nps: nps.padStart(NPS_LENGTH, '0'), sunatValidate } });
    const { amount, currency } = sunatValidate.data;
    if (!(await this.acceptsBalance(chargeAccount, sunatValidate.data)) || !this.visit.isShown) return;
    await this.loading.show();
    try {
      const answer = await this.visit.ask(
        this.transferService.combinations({
          amounts: [{ amount, currency }],
          ticketExchangeRate: '',
          transactionType: SUNAT_TRANSACTION,
          idChargeProduct: chargeAccount.id,
        }),
      );
      if (!answer) return;
      await this.loading.dismiss();
      await this.router.navigateByUrl(sunatPaymentRoutesConst.confirmation.fullPath);
    } catch (failure) {
      await this.loading.dismiss();
      const isOverLimit = (failure as ApiFailure).error?.errorCode === CODE_ERROR.errorExceedsTransactionalLimits;
      if (isOverLimit) await this.alertService.warn(MESSAGE_PAYMENT.paymentSunatUpToTransactionalLimit);
      else await this.globalHandle.handleError(failure, true);
    }
  });

  /** Asks the user whether to go on with a balance that is too low. The balance is rounded to whole units. */
  private async acceptsBalance({ balances, currency }: Account, debt: SunatDebt): Promise<boolean> {
    const { rate } = await this.company.read('rate');
    let balance = balances.available;
    // The bank decides about a balance that it hasn't told.
    if (balance == null) return true;
    if (currency.code === CURRENCY.pen.value && debt.currency === CURRENCY.usd.value) {
      balance /= Number(rate?.sale?.currencyValue) || 1;
    } else if (currency.code === CURRENCY.usd.value && debt.currency === CURRENCY.pen.value) {
      balance *= Number(rate?.purchase?.currencyValue) || 1;
    }
    if (Math.round(balance) >= debt.amount) return true;
    const { role } = await this.alertService.dialogShow(MESSAGE_PAYMENT.paymentUpToAccountAmount);
    return role === 'primary';
  }

  protected async onBack(): Promise<void> {
    await this.data.forgetPayment();
    await this.hub.keep({ payType: PAY_TYPES.sunat });
    await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullPath);
  }
}
