import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { PayableCompany, PayableService } from '@bank/payment/payable-service';
import { PaymentService } from '@bank/payment/payment.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { REGEX } from '@shared/tables/regex.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { ButtonComponent } from '@ui/button/button.component';
import { FieldLabelComponent } from '@ui/field/field-label.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { SelectComponent } from '@ui/select/select.component';
import { BillData } from '../bill-data';
import { PayServiceTextModalService } from './pay-service-text-modal.service';

const MAX_CODE = 20;
/** The codes of such a service get zeros on the left. */
const FILLED = '1';

type ServiceOption = SelectOption<string, PayableService>;

/** Asks for the service and the customer code. */
@Component({
  selector: 'qno-pay-service-data',
  imports: [
    ButtonComponent,
    FieldLabelComponent,
    FooterComponent,
    HeaderComponent,
    InputComponent,
    IonContent,
    IonIcon,
    ReactiveFormsModule,
    SelectComponent,
  ],
  templateUrl: './pay-service-data.page.html',
  styleUrl: './pay-service-data.page.css',
})
export class PayServiceDataPage {
  private readonly paymentService = inject(PaymentService);
  private readonly data = inject(BillData);
  private readonly collector = inject(CollectorPluginService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly textModal = inject(PayServiceTextModalService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);

  protected readonly description = REGEX.description.reverse;
  protected readonly form = new FormGroup({
    service: new FormControl('', { nonNullable: true, validators: Validators.required }),
    debtorCode: new FormControl('', {
      nonNullable: true,
      validators: [
        Validators.required,
        Validators.minLength(3),
        Validators.maxLength(MAX_CODE),
        Validators.pattern(REGEX.description.regular),
      ],
    }),
  });
  private readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });
  protected readonly isValid = computed(() => this.status() === 'VALID');

  protected readonly company = signal<PayableCompany | undefined>(undefined);
  protected readonly services = signal<readonly ServiceOption[]>([]);
  protected readonly selectedService = signal<PayableService | undefined>(undefined);
  private readonly codeLength = computed(() => {
    const { autocomplete, debtorLength } = this.selectedService() ?? {};
    // Without a readable length, the code is free.
    return autocomplete === FILLED ? parseInt(String(debtorLength), 10) || undefined : undefined;
  });
  /** Rules for the code. They depend on the service. */
  protected readonly validateLength = computed(() => this.codeLength() ?? MAX_CODE);

  private readonly visit = pageVisit({ enter: () => this.enter(), leave: () => this.loading.dismiss() });

  /** Restores the form when the user comes back from the next page. */
  private async enter(): Promise<void> {
    if (this.services().length) return;
    const { company, debtorCode = '' } = await this.data.read('company', 'debtorCode');
    this.form.reset({ debtorCode });
    if (!company) {
      await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullPath);
      return;
    }
    this.company.set(company);
    await this.loadServices(company);
  }

  private async loadServices(company: PayableCompany): Promise<void> {
    await this.loading.show();
    try {
      const answer = await this.visit.ask(this.paymentService.listServicesByCompany(company));
      if (!answer) return;
      await this.loading.dismiss();
      const { services } = answer.data;
      const { service: stored } = await this.data.read('service');
      const only = services.length === 1 ? services[0] : undefined;
      const selected = only ?? services.find(({ serviceCode }) => serviceCode === stored?.serviceCode);
      this.selectedService.set(selected);
      this.form.controls.service.setValue(selected?.serviceCode ?? '');
      this.services.set(
        services.map((service) => ({ value: service.serviceCode, label: service.serviceName || '-', object: service })),
      );
    } catch (failure) {
      await this.loading.dismiss();
      await this.globalHandle.handleError(failure, true);
    }
  }

  protected async onSelectPaymentService({ object }: ServiceOption): Promise<void> {
    this.selectedService.set(object);
    await this.data.keep({ service: object });
  }

  protected async onTextModal(): Promise<void> {
    await this.textModal.presentModal();
  }

  protected readonly submitForm = holdPage(async () => {
    await this.data.keep({ service: this.selectedService() });
    const { origin = '' } = await this.data.read('origin');
    this.analityc.payServiceStep3Continue(origin);
    const company = this.company();
    if (company) await this.loadPayments(company);
  });

  private async loadPayments({ companyServiceCode, sectorCode }: PayableCompany): Promise<void> {
    const { service: serviceCode, debtorCode: typed } = this.form.getRawValue();
    const debtorCode = typed.trim().padStart(this.codeLength() ?? 0, '0');
    const request = { companyServiceCode, sectorCode, serviceCode, debtorCode, productChargeId: '' };
    await this.loading.show();
    try {
      const asked = this.visit.ask(this.paymentService.listPayments(request));
      // Support looks for this line in a phone's log to find the step.
      console.info('FRAUDE-PAYMENT-BILL-4');
      this.collector.sendContext('ZOVA_PAYMENT_BILL');
      const answer = await asked;
      if (!answer) return;
      await this.loading.dismiss();
      await this.data.forgetDebts();
      await this.data.keep({ payments: answer.data.payments, debtorCode });
      await this.router.navigateByUrl(payServiceRoutesConst.payServiceQuotes.fullPath);
    } catch (failure) {
      await this.loading.dismiss();
      await this.globalHandle.handleError(failure, true);
    }
  }

  protected async onBack(): Promise<void> {
    await this.data.forget('payments', 'debtorCode', 'service');
    await this.nav.navigateBack(payServiceRoutesConst.payServiceCompany.fullPath);
  }
}
