/*
 * Takes a selfie, sends it to the bank with the stored customer's document number and name, and
 * moves on to the success page once the bank accepts it. Before sending and after a failure it
 * asks whether the new password has become valid anyway, which ends the check early. Refusals run
 * through one method, which frees the page, shows the message and decides between another try,
 * signing out and a code by e-mail. isBusy blocks a second tap, and the visit keeps late answers
 * from acting on a page that is gone.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiFailure, ApiRefusal } from '@bank/api-answer';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CustomerService } from '@bank/customer/customer.service';
import type { FaceCheckRequest } from '@bank/customer/face-check';
import { BiometricDataCardComponent } from '@operations/face-capture/biometric-data-card.component';
import { FaceCaptureService } from '@operations/face-capture/face-capture.service';
import { IdentityWaitingComponent } from '@operations/face-capture/identity-waiting.component';
import { SelfieTipComponent } from '@operations/face-capture/selfie-tip.component';
import { SELFIES_LOCKED } from '@operations/face-capture/selfies-locked.constants';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { AcceptedPasswordService } from '../new-password/accepted-password.service';

/** After this many failures of the face service, the user has to come back later. */
const MAX_SERVICE_FAILURES = 3;

/** Identity check for a new web password, with a selfie. */
@Component({
  selector: 'qno-change-password-biometrics',
  imports: [
    BiometricDataCardComponent,
    ButtonComponent,
    FooterComponent,
    HeaderComponent,
    IdentityWaitingComponent,
    IonContent,
    SelfieTipComponent,
  ],
  templateUrl: './change-password-biometrics.page.html',
  styleUrls: ['../sign-in-step.css', './change-password-biometrics.page.css'],
  providers: [AcceptedPasswordService],
})
export class ChangePasswordBiometricsPage {
  private readonly faceCapture = inject(FaceCaptureService);
  private readonly customerService = inject(CustomerService);
  private readonly acceptedPassword = inject(AcceptedPasswordService);
  private readonly encryption = inject(EncryptionService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.load(), back: () => undefined });

  /** The bank is checking the selfie. */
  protected readonly loadPage = signal(false);
  private customerInfo: CustomerProfile | null = null;
  /**
   * Set from the tap until release runs; unlike loadPage it also covers the time of the capture.
   */
  private isBusy = false;
  /** Failures of the face service, whatever happened between them. */
  private count = 0;

  private async load(): Promise<void> {
    // A page entered again may still carry the busy state of an earlier selfie.
    this.release();
    this.customerInfo = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
  }

  protected async onSubmitForm(): Promise<void> {
    if (this.isBusy) return;
    const { numberDocument, fullName } = this.customerInfo ?? {};
    // Nobody could tell whose face it should be.
    if (!numberDocument) return void (await this.alerts.warn(MessageHelper.get()));
    this.isBusy = true;
    this.analityc.tokenAffiliateStep2();
    // The capture gets release because this method returns without clearing isBusy when there is
    // no face.
    const face = await this.faceCapture.take({ visit: this.visit, release: () => this.release() });
    if (!face) return;
    this.loadPage.set(true);
    await this.biometricsValidate(this.faceCapture.request(face, numberDocument, fullName));
  }

  private async biometricsValidate(request: FaceCheckRequest): Promise<void> {
    try {
      // When the password is valid already, the selfie isn't sent at all.
      if (await this.acceptedPassword.isValidByNow(this.visit)) return await this.finish();
      // A missing answer is neither success nor refusal, so nothing happens then.
      const answer = await this.visit.ask(this.customerService.biometricValidation(request));
      if (answer) await this.finish();
    } catch (failure) {
      // A failed request doesn't prove that the bank refused: the password may be valid all the
      // same.
      if (await this.acceptedPassword.isValidAfter(failure, this.visit)) return this.finish();
      if (this.visit.isShown) await this.biometricsValidateResponse((failure as ApiFailure).error);
    }
  }

  private async finish(): Promise<void> {
    await this.nav.navigateRoot(publicRoutesConst.changePasswordBiometricsSuccess.path);
  }

  private async biometricsValidateResponse(refusal?: ApiRefusal | null): Promise<void> {
    // After the first and second service failure the refusal keeps its own code. The third makes 3
    // >= 3 true, and from then on the limit code replaces the refusal's code, whatever it was.
    if (refusal?.errorCode === CODE_ERROR.bioServiceIntermittent) this.count += 1;
    const isOver = this.count >= MAX_SERVICE_FAILURES;
    const entry = MessageHelper.get(
      isOver ? { ...refusal, errorCode: CODE_ERROR.bioServiceIntermittentLimit } : refusal,
    );
    // Released before the dialog, so that the waiting view isn't behind the message.
    this.release();
    await this.alerts.warn(entry);
    if (entry.code === CODE_ERROR.bioServiceIntermittentLimit) {
      // Ended before the session, so that answers still on their way don't act on this page.
      this.visit.end();
      await this.sessionEnd.end({ endsVisit: false });
    } else if (SELFIES_LOCKED.includes(entry.code)) {
      // A code from an e-mail replaces the selfie. The next page hides the overlay, when the bank has sent it.
      await this.loading.show();
      // The word "retry" fills the route parameter, which the next page reads to tell this case
      // from a first "otp".
      await this.nav.navigateRoot(publicRoutesConst.changePasswordOtp.path.replace(':otp', 'retry'));
    }
  }

  private release(): void {
    this.isBusy = false;
    this.loadPage.set(false);
  }

  protected async goBack(): Promise<void> {
    // Shows the waiting view only while it is unknown whether the bank took the password.
    this.loadPage.set(this.acceptedPassword.isUnknown);
    try {
      // If the password is valid by now, the bank refuses another one without a token code: the form has no field for it.
      if (await this.acceptedPassword.isValidByNow(this.visit)) return await this.finish();
      if (this.visit.isShown) await this.nav.navigateBack(publicRoutesConst.changePassword.path);
    } catch (failure) {
      // A refusal of this question is treated like one of a selfie, and can count towards the
      // limit of service failures.
      if (this.visit.isShown) await this.biometricsValidateResponse((failure as ApiFailure).error);
    }
  }
}
