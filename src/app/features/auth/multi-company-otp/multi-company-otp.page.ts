/*
 * Lets the user type the mailed code and signs in to the company chosen before. Each entry first
 * makes sure that a user is still choosing, then starts the clocks and follows the code field.
 * CompanySignInService does the talking to the bank, both for another code and for the sign-in,
 * and gets this page's visit so that answers are tied to it. The clocks limit how soon another
 * code can be asked for.
 */
import { Component, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { EMAIL_OTP } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SessionEndService } from '@session/session-end.service';
import { FormHelper } from '@shared/helpers/form.helper';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { SESSION_EXPIRED_CODE } from '@shared/tables/session.constants';
import { AlertType } from '@shared/texts/alert.types';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
import { EmailTextComponent } from '@ui/email-text/email-text.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { CodeClocks } from '../mailed-code/code-clocks';
import { MailedCodeComponent } from '../mailed-code/mailed-code.component';
import { CompanySignInService } from '../multi-company/company-sign-in.service';
import { UnidentifiedMailModalComponent } from './unidentified-mail-modal.component';

/** Asks for the code that the bank has sent by e-mail for the chosen company. */
@Component({
  selector: 'qno-multi-company-otp',
  imports: [ButtonComponent, EmailTextComponent, FooterComponent, HeaderComponent, IonContent, MailedCodeComponent],
  templateUrl: './multi-company-otp.page.html',
  styleUrls: ['../sign-in-step.css', './multi-company-otp.page.css'],
})
export class MultiCompanyOtpPage {
  private readonly companySignIn = inject(CompanySignInService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly collector = inject(CollectorPluginService);
  private readonly storage = inject(StorageService);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly sheets = inject(SheetOpenerService);
  private readonly visit = pageVisit({ enter: () => this.start(), back: () => undefined });

  protected readonly otpControl = new FormControl('', {
    nonNullable: true,
    validators: FormHelper.codeValidators(6),
  });
  protected readonly isComplete = signal(false);
  protected readonly email = signal('');
  protected readonly clocks = new CodeClocks(SESSION_EXPIRED_CODE);
  protected readonly nextDisabled = signal(false);

  private async start(): Promise<void> {
    // Without a stored login and its token for choosing, neither a resend nor a sign-in can work.
    // The check comes first, so no clock starts for a page that is being left.
    if (!(await this.companySignIn.user())) return this.goBack();
    // A page that is entered again may still have the button disabled from its last sign-in.
    this.nextDisabled.set(false);
    // Passes on the session time that the clocks hold now. A resend passes the full
    // SESSION_EXPIRED_CODE instead.
    this.clocks.restart(this.clocks.sessionExpired());
    this.clocks.run(this.visit, () => this.onLogout());
    // Subscribed at each entry, so whileShown has to end the subscription of the visit before.
    // Otherwise they would add up.
    this.otpControl.statusChanges
      .pipe(this.visit.whileShown())
      .subscribe(() => this.isComplete.set(this.otpControl.valid));
    // CompanySignInService stores the address before it opens this page. Without one the text
    // stays blank.
    this.email.set((await this.storage.get<string>(EMAIL_OTP)) ?? '');
  }

  protected async onUserOtpGenerator(): Promise<void> {
    // Another request would make the code just sent invalid, so nothing is sent while the wait
    // runs or an overlay is showing.
    if (this.clocks.otpGeneratorBloqued() > 0 || this.loading.isLoading) return;
    void this.loading.show();
    // False means that no new code is known to be sent: no user, an empty answer or a refusal. The
    // clocks then go on for the earlier code.
    if (!(await this.companySignIn.resend(this.visit))) return;
    this.clocks.restart(SESSION_EXPIRED_CODE);
    await this.alerts.dialogShow({ type: AlertType.success, ...MESSAGE_SESSION.forwardedCode });
  }

  protected async onNext(): Promise<void> {
    // Read from storage again. CompanySignInService stored this login with the userId of the
    // chosen company, so it already says where to sign in.
    const user = await this.companySignIn.user();
    if (!user || this.otpControl.invalid) return;
    this.nextDisabled.set(true);
    void this.loading.show();
    this.collector.sendContext('ZOVA_LOGIN');
    // signIn gets this function and decides when the button works again. It isn't called here.
    const release = () => this.nextDisabled.set(false);
    const refusal = await this.companySignIn.signIn(user.login, this.otpControl.value, { visit: this.visit, release });
    // signIn answers after the user has closed the dialog, so the message is read before the page
    // changes. For other refusals onNext itself leaves the user here.
    if (refusal === CODE_ERROR.exceededLimitAttemptsAlternativeCode) this.goBack();
  }

  protected async showModal(): Promise<void> {
    await this.sheets.open({ component: UnidentifiedMailModalComponent });
  }

  /** Ends the visit at once: a late answer must not open a session after the sign-out. */
  protected onLogout(): void {
    this.visit.end();
    void this.sessionEnd.end();
  }

  protected goBack(): void {
    void this.nav.navigateBack(publicRoutesConst.multiCompany.path);
  }
}
