import { Component, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { firstValueFrom } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiFailure } from '@bank/api-answer';
import { BiometricService } from '@bank/customer/biometric.service';
import type { FaceEnrolment, FaceEnrolmentRequest } from '@bank/customer/face-check';
import { BiometricDataCardComponent } from '@operations/face-capture/biometric-data-card.component';
import { FaceCaptureService } from '@operations/face-capture/face-capture.service';
import { SelfieTipComponent } from '@operations/face-capture/selfie-tip.component';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import type { MessageEntry } from '@shared/texts/alert.types';
import { CODE_ERROR, SESSION_CODES } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import type { Visit } from '@ui/page/visit';
import { AffiliationService, type TokenUser } from './affiliation.service';

/** After these errors the user can't continue here: selfies are locked for a day, or the session has ended. */
const ENDS_SESSION: readonly string[] = [
  CODE_ERROR.numberFailedEnrollmentAttemptsException,
  CODE_ERROR.numberFailedAuthenticationAttemptsException,
  ...SESSION_CODES,
];

/** For users with a DNI: checks the identity with a selfie, then activates the token. */
@Component({
  selector: 'qno-confirmation-with-dni',
  imports: [BiometricDataCardComponent, ButtonComponent, FooterComponent, IonContent, SelfieTipComponent],
  templateUrl: './confirmation-with-dni.component.html',
  styleUrls: ['../token.css', './confirmation-with-dni.component.css'],
  providers: [AffiliationService],
})
export class ConfirmationWithDniComponent implements OnInit {
  private readonly affiliation = inject(AffiliationService);
  private readonly faceCapture = inject(FaceCaptureService);
  private readonly biometricService = inject(BiometricService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);

  readonly customer = input.required<TokenUser>();
  /** The visit of the page. */
  readonly visit = input.required<Visit>();

  /** True from the tap until the user can try again. */
  private busy = false;
  private readonly release = (): void => void (this.busy = false);

  ngOnInit(): void {
    void this.affiliation.fetchMonitor();
  }

  protected async onSubmitForm(): Promise<void> {
    if (this.busy) return;
    const { numberDocument, fullName } = this.customer();
    // Nobody could tell whose face it should be.
    if (!numberDocument) return this.tell(MESSAGE_SESSION.unexpectedError);
    this.busy = true;
    this.analityc.tokenAffiliateStep2();
    const face = await this.faceCapture.take({
      visit: this.visit(),
      release: this.release,
      cameraRefused: () => this.analityc.tokenAffiliateStep2DeniedPermission(),
    });
    if (!face) return;
    await this.loading.show();
    const consents = await this.affiliation.consents();
    await this.enrollExpress({ ...this.faceCapture.request(face, numberDocument, fullName), ...consents });
  }

  private async enrollExpress(request: FaceEnrolmentRequest): Promise<void> {
    let enrolment: FaceEnrolment;
    try {
      ({ data: enrolment } = await firstValueFrom(this.biometricService.enrollExpress(request)));
    } catch (failure) {
      await this.affiliation.mayBeAssigned(failure, this.visit());
      return this.handleEnrollExpressError(failure);
    }
    await this.affiliation.endFormerToken(this.customer().userID);
    if (this.visit().isShown) await this.handleEnrollExpressData(enrolment);
  }

  private async handleEnrollExpressData({ user: { token, serialNumber } }: FaceEnrolment): Promise<void> {
    await this.affiliation.register(token, serialNumber, this.customer().userID, {
      visit: this.visit(),
      release: this.release,
      refusal: MESSAGE_SESSION.unexpectedError,
    });
  }

  private async handleEnrollExpressError(failure: unknown): Promise<void> {
    if (!this.visit().isShown) return;
    const entry = MessageHelper.get((failure as ApiFailure).error);
    await this.tell(entry);
    if (ENDS_SESSION.includes(entry.code)) await this.sessionEnd.signOut();
  }

  private async tell(message: MessageEntry): Promise<void> {
    this.release();
    await this.alerts.warn(message);
  }
}
