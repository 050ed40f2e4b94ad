/*
 * Has the bank mail a code on entry and sends the typed code back with device data; an accepted
 * one leads to the confirmation page. The clocks start with a short wait for the first code and
 * are restarted with the bank's own time once it has been sent. The loading overlay doubles as the
 * lock against a second tap. As on the selfie page, the password may turn out valid without this
 * check, and finish is then called directly. A locked code ends the visit and the session.
 */
import { Component, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiFailure } from '@bank/api-answer';
import { CustomerService } from '@bank/customer/customer.service';
import { DeviceInfoService } from '@operations/confirm-sheet/device-info.service';
import { MonitorService } from '@phone/device/monitor.service';
import { DataService } from '@session/data.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import { FormHelper } from '@shared/helpers/form.helper';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { AlertType } from '@shared/texts/alert.types';
import { SESSION_EXPIRED_CODE } from '@shared/tables/session.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { EmailTextComponent } from '@ui/email-text/email-text.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { CodeClocks } from '../mailed-code/code-clocks';
import { MailedCodeComponent } from '../mailed-code/mailed-code.component';
import { AcceptedPasswordService } from '../new-password/accepted-password.service';

/** Seconds for the bank to send the first code. */
const FIRST_CODE_WAIT = 30;

/** Identity check for a new web password, with a code from an e-mail. */
@Component({
  selector: 'qno-change-password-otp',
  imports: [ButtonComponent, EmailTextComponent, FooterComponent, HeaderComponent, IonContent, MailedCodeComponent],
  templateUrl: './change-password-otp.page.html',
  styleUrl: '../sign-in-step.css',
  providers: [AcceptedPasswordService],
})
export class ChangePasswordOtpPage {
  private readonly customerService = inject(CustomerService);
  private readonly acceptedPassword = inject(AcceptedPasswordService);
  private readonly monitorService = inject(MonitorService);
  private readonly deviceInfo = inject(DeviceInfoService);
  private readonly dataService = inject(DataService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly alerts = inject(AlertService);
  private readonly sheets = inject(FullSheetService);
  private readonly loading = inject(LoadingService);
  private readonly route = inject(ActivatedRoute);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => undefined });

  /** "otp", or "retry" after failed selfies. */
  protected readonly retry = signal('');
  protected readonly email = signal('');
  protected readonly otpControl = new FormControl('', {
    nonNullable: true,
    validators: FormHelper.codeValidators(6),
  });
  protected readonly isComplete = signal(false);
  protected readonly clocks = new CodeClocks(FIRST_CODE_WAIT);

  private initData(): void {
    this.retry.set(this.route.snapshot.paramMap.get('otp') ?? '');
    // Copies the control's validity into a signal, which the template can follow. The subscription
    // lasts while the page is shown.
    this.otpControl.statusChanges
      .pipe(this.visit.whileShown())
      .subscribe(() => this.isComplete.set(this.otpControl.valid));
    // Starts the 30 seconds at the entry, whatever time has passed since the field was built.
    this.clocks.restart(FIRST_CODE_WAIT);
    this.clocks.run(this.visit, () => this.onLogout());
    // Not awaited: otpGeneration handles a refusal itself, and its result matters only when the
    // user asks for another code.
    void this.otpGeneration();
  }

  /** Answers whether the bank has sent a code. Also hides the overlay that the page before has left. */
  private async otpGeneration(): Promise<boolean> {
    try {
      const answer = await this.visit.ask(this.customerService.doubleOtpGeneration());
      if (!answer) return false;
      this.email.set(answer.data.email ?? '');
      // With 120 from the bank, the clock goes from the first wait of 30 seconds to 120. Only null
      // or undefined brings in the constant; a 0 would be kept.
      this.clocks.restart(answer.data.expirationTimeInSeconds ?? SESSION_EXPIRED_CODE);
      await this.loading.dismiss();
      return true;
    } catch (failure) {
      await this.alerts.warn(MessageHelper.get((failure as ApiFailure).error));
      return false;
    }
  }

  protected async onUserOtpValidation(): Promise<void> {
    // A new code is refused while the generator's clock still runs or another request holds the
    // overlay.
    if (this.clocks.otpGeneratorBloqued() > 0 || this.loading.isLoading) return;
    void this.loading.show();
    // False means that no new code is known to be sent, so the message about a forwarded one is
    // skipped.
    if (!(await this.otpGeneration())) return;
    await this.alerts.dialogShow({ type: AlertType.success, ...MESSAGE_SESSION.forwardedCode });
  }

  protected readonly onNext = holdPage(async () => {
    if (this.otpControl.invalid || this.loading.isLoading) return;
    void this.loading.show();
    // Neither reading needs the other, so both run at once.
    const [monitor, evidenceData] = await Promise.all([
      this.monitorService.monitorResponse(),
      this.deviceInfo.getDeviceInfo(),
    ]);
    // When monitor is empty, spreading false adds nothing and the key is missing from the request.
    const request = {
      otpValue: this.otpControl.value,
      ...(Boolean(monitor) && { monitor: JSON.stringify(monitor) }),
      evidenceData,
    };
    try {
      // Asked before the code is sent: a password that is valid by now needs no code.
      if (await this.acceptedPassword.isValidByNow(this.visit)) return await this.finish();
      const answer = await this.visit.ask(this.customerService.otpValidation(request));
      if (!answer) return;
      // An answer that isn't ok keeps the user here and hides the overlay, which unlocks onNext
      // for another try.
      if (answer.data.ok) await this.finish();
      else await this.loading.dismiss();
    } catch (failure) {
      // The request can fail although the password was accepted, so this comes before the error
      // message.
      if (await this.acceptedPassword.isValidAfter(failure, this.visit)) return this.finish();
      if (!this.visit.isShown) return;
      const entry = MessageHelper.get((failure as ApiFailure).error);
      await this.alerts.warn(entry);
      // The message is awaited first, because onLogout takes the user off the page.
      if (entry.code === CODE_ERROR.validateUserOtpLocked) this.onLogout();
    }
  });

  private async finish(): Promise<void> {
    void this.loading.dismiss();
    // Cleared before the confirmation page opens, as after the selfie.
    this.dataService.expiredToken = null;
    await this.nav.navigateRoot(publicRoutesConst.changePasswordConfirm.path);
  }

  protected async showNotDataModal(): Promise<void> {
    // The import isn't awaited here; the sheet gets the promise.
    const component = import('@features/help/not-data-modal.component').then((code) => code.NotDataModalComponent);
    await this.sheets.open(component, '¿No son tus datos?');
  }

  /** Ends the visit first: an answer that comes later must not show anything on the sign-in page. */
  protected onLogout(): void {
    this.visit.end();
    void this.sessionEnd.end();
  }
}
