import { Component, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiFailure } from '@bank/api-answer';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { PhoneBrowserService } from '@phone/phone-browser.service';
import { CompanyData } from '@session/company-data';
import { MessageHelper } from '@session/errors/message.helper';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { MANAGEMENT_CREDIT } from '../credits.constants';

/** Conditions for paying off a credit or part of it. The user then continues in the bank's chat. */
@Component({
  selector: 'qno-credit-management',
  imports: [ButtonComponent, CardMessageComponent, CheckboxComponent, FooterComponent, HeaderComponent, IonContent],
  templateUrl: './credit-management.page.html',
  styleUrls: ['../credit-payment-step.css', './credit-management.page.css'],
})
export class CreditManagementPage {
  private readonly credits = inject(CreditPaymentService);
  private readonly alertService = inject(AlertService);
  private readonly company = inject(CompanyData);
  private readonly loading = inject(LoadingService);
  private readonly browser = inject(PhoneBrowserService);
  private readonly nav = inject(NavController);

  private readonly id = inject(ActivatedRoute).snapshot.paramMap.get('id');
  protected readonly data = MANAGEMENT_CREDIT.find(({ value }) => value === this.id);
  protected readonly termsAndPolicies = signal(false);
  private readonly visit = pageVisit({ enter: () => this.initForm(), back: () => this.onBack() });

  private initForm(): void {
    this.termsAndPolicies.set(false);
    if (!this.data) void this.onBack();
  }

  protected async submitForm({ tag: process, url }: (typeof MANAGEMENT_CREDIT)[number]): Promise<void> {
    await this.loading.show();
    try {
      const { selected: companyId = null } = await this.company.read('selected');
      const accepted = await this.visit.ask(this.credits.acceptTyC({ process, companyId }));
      // The phone may never say that the chat is open.
      await this.loading.dismiss();
      if (accepted) await this.browser.openInApp(url);
    } catch (failure) {
      void this.alertService.warn(MessageHelper.get((failure as ApiFailure).error));
    } finally {
      await this.loading.dismiss();
    }
  }

  protected async onBack(): Promise<void> {
    await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullCreditPath);
  }
}
