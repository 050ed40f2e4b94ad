import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiFailure } from '@bank/api-answer';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CustomerService } from '@bank/customer/customer.service';
import { HomePreloader } from '@features/main/home-preloader.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';
import { TruncateStringPipe } from '@ui/pipes/truncate-string.pipe';
import { IpLocationService } from '../ip-location.service';
import { AcceptedPasswordService } from '../new-password/accepted-password.service';
import { ConsentsComponent } from '../new-password/consents.component';
import { NewPasswordComponent } from '../new-password/new-password.component';
import { TokenKeyComponent } from '../new-password/token-key.component';
import { ChangePasswordForm } from './change-password.form';
import { ChangePasswordService } from './change-password.service';
import { isPasswordChange } from './password-change';

/** For a signed-in user without a valid web password: creates the first one, or replaces an old one. */
@Component({
  selector: 'qno-change-password',
  imports: [
    ButtonComponent,
    ConsentsComponent,
    FooterComponent,
    IonContent,
    NewPasswordComponent,
    TitleCasePipe,
    TokenKeyComponent,
    TruncateStringPipe,
  ],
  templateUrl: './change-password.page.html',
  styleUrls: ['../sign-in-step.css', './change-password.page.css'],
  providers: [AcceptedPasswordService, ChangePasswordService],
})
export class ChangePasswordPage {
  private readonly changes = inject(ChangePasswordService);
  private readonly acceptedPassword = inject(AcceptedPasswordService);
  private readonly customerService = inject(CustomerService);
  private readonly ipLocation = inject(IpLocationService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly encryption = inject(EncryptionService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly preloader = inject(HomePreloader);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly visit = pageVisit({
    enter: () => this.open(),
    leave: () => this.form.set(undefined),
    back: () => undefined,
  });

  protected readonly customer = signal<CustomerProfile | null>(null);
  protected readonly isChange = computed(() => isPasswordChange(this.customer()));
  /** Exists only while the page is shown, so that the typed password doesn't stay in memory. */
  protected readonly form = signal<ChangePasswordForm | undefined>(undefined);
  protected readonly isComplete = signal(false);
  protected readonly hasDigitalToken = signal(false);
  /** The user has an active token. Unknown until the bank has answered. */
  protected readonly hasToken = signal<boolean | undefined>(undefined);
  /** True until it is known whether the user has to type a token code. */
  protected readonly invalidToken = signal(false);
  private location?: string;
  private busy = false;

  private async open(): Promise<void> {
    this.busy = false;
    this.isComplete.set(false);
    this.hasToken.set(undefined);
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    if (!this.visit.isShown) return;
    if (!customer) {
      await this.alerts.warn(MessageHelper.get());
      return this.sessionEnd.signOut();
    }
    this.customer.set(customer);
    this.openForm();
    this.getLocations();
    this.preloader.startPassword();
    if (this.isChange()) await this.onChangeToken();
  }

  private openForm(): void {
    const form = new ChangePasswordForm(this.isChange());
    form.statusChanges.pipe(this.visit.whileShown()).subscribe(() => this.isComplete.set(form.valid));
    this.form.set(form);
  }

  private getLocations(): void {
    this.ipLocation
      .location()
      .pipe(this.visit.whileShown())
      // Without an answer the bank gets no location.
      .subscribe({ next: ({ city, countryName }) => (this.location = city ?? countryName), error: () => undefined });
  }

  private async onChangeToken(): Promise<void> {
    this.invalidToken.set(true);
    this.hasDigitalToken.set(await this.digitalToken.isOwnTokenAfterCheck());
    if (this.hasDigitalToken()) this.invalidToken.set(false);
    await this.isExistPhysicalToken();
    this.invalidToken.set(false);
  }

  /** Answers false when the bank does not tell. The user can then tap the button to ask again. */
  private async isExistPhysicalToken(): Promise<boolean> {
    try {
      const answer = await this.visit.ask(this.customerService.hasToken());
      if (!answer) return false;
      if (answer.data.hasTokenActive && !this.hasDigitalToken()) this.form()?.requireToken();
      this.hasToken.set(answer.data.hasTokenActive);
      return true;
    } catch (failure) {
      this.busy = false;
      this.invalidToken.set(false);
      if (!this.hasDigitalToken()) await this.alerts.warn(MessageHelper.get((failure as ApiFailure).error));
      return false;
    }
  }

  protected readonly onNext = holdPage(async () => {
    if (this.busy || !this.form()?.valid) return;
    this.busy = true;
    const mayHaveToken = this.isChange() && !this.hasDigitalToken() && this.hasToken() === undefined;
    if (mayHaveToken && !(await this.askForToken())) return;
    await this.changePassword();
  });

  /** Answers whether the form can be sent: the user may have a token, whose code is still missing. */
  private async askForToken(): Promise<boolean> {
    await this.loading.show();
    if (!(await this.isExistPhysicalToken())) return false;
    if (!this.hasToken()) return true;
    this.busy = false;
    await this.loading.dismiss();
    return false;
  }

  private async changePassword(): Promise<void> {
    const form = this.form();
    const customer = this.customer();
    if (!form || !customer) return;
    const { newPassword, token, termsAndPolicies, authorizedData } = form.getRawValue();
    const proof = { token, hasToken: this.hasToken() === true, hasDigitalToken: this.hasDigitalToken() };
    await this.changes.send(
      {
        customer,
        password: newPassword.password,
        termsAndPolicies,
        authorizedData,
        ...(this.isChange() && { proof }),
        location: this.location,
      },
      { visit: this.visit, release: () => this.release() },
    );
    // The bank may have ended the phone's token. The user then types a code.
    if (this.hasDigitalToken() && !(await this.digitalToken.isOwnToken())) await this.onChangeToken();
  }

  private release(): void {
    this.busy = false;
    const newPassword = this.form()?.controls.newPassword;
    // The bank may have accepted this password. If the user typed another one now, they wouldn't know which is valid.
    if (this.acceptedPassword.isUnknown) return newPassword?.disable();
    newPassword?.enable();
    // The bank may have left out that the user has a token, and then refuse the missing code. The next tap asks again.
    if (!this.hasToken()) this.hasToken.set(undefined);
  }

  protected onTokenExplained(): void {
    this.analityc.changePasswordTokenInfoLink();
  }
}
