import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { firstValueFrom, interval, takeWhile } from 'rxjs';
import { TokenService } from '@bank/token/token.service';
import { SteadyClock } from '@phone/steady-clock';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { FormHelper } from '@shared/helpers/form.helper';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { OTP_GENERATOR_BLOCKED } from '@shared/tables/session.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { EmailTextComponent } from '@ui/email-text/email-text.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { InputComponent } from '@ui/input/input.component';
import { KeyboardDirective } from '@ui/page/keyboard.directive';
import type { Visit } from '@ui/page/visit';
import { TokenTermsConditionsModalService } from '../token-terms-conditions-modal/token-terms-conditions-modal.service';
import { AffiliationService, type TokenUser } from './affiliation.service';
import { obfuscateEmail } from './obfuscate-email';

/** For users without a DNI: asks for the activation code from an e-mail, then activates the token. */
@Component({
  selector: 'qno-confirmation-without-dni',
  imports: [
    ButtonComponent,
    CheckboxComponent,
    EmailTextComponent,
    FooterComponent,
    InputComponent,
    IonContent,
    KeyboardDirective,
    ReactiveFormsModule,
  ],
  templateUrl: './confirmation-without-dni.component.html',
  styleUrls: ['../token.css', './confirmation-without-dni.component.css'],
  providers: [AffiliationService],
})
export class ConfirmationWithoutDniComponent implements OnInit {
  private readonly affiliation = inject(AffiliationService);
  private readonly tokenService = inject(TokenService);
  private readonly terms = inject(TokenTermsConditionsModalService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly sheets = inject(FullSheetService);
  private readonly clock = inject(SteadyClock);

  readonly customer = input.required<TokenUser>();
  /** The visit of the page. */
  readonly visit = input.required<Visit>();

  protected readonly obfuscatedEmail = computed(() => obfuscateEmail(this.customer().email));
  protected readonly activationCode = new FormControl('', {
    nonNullable: true,
    validators: FormHelper.codeValidators(21),
  });
  private readonly codeStatus = toSignal(this.activationCode.statusChanges);
  protected readonly termsAndPolicies = signal(false);
  protected readonly canReSendOTP = signal(true);
  /** Serial number of the last assigned token. The code in the last e-mail is only for this one. */
  private readonly serialNumber = signal<string | undefined>(undefined);
  protected readonly isReady = computed(
    () => this.codeStatus() === 'VALID' && this.termsAndPolicies() && this.serialNumber() !== undefined,
  );

  /** True during a request. Asking for another code makes the earlier one invalid. */
  private busy = false;
  private readonly release = (): void => void (this.busy = false);

  ngOnInit(): void {
    void this.affiliation.fetchMonitor();
    void this.sendCode();
  }

  protected async sendCode(isReSend = false): Promise<void> {
    if (this.busy || !this.canReSendOTP()) return;
    this.busy = true;
    await this.loading.show();
    try {
      const { data } = await firstValueFrom(this.tokenService.assign());
      await this.affiliation.endFormerToken(this.customer().userID);
      this.serialNumber.set(data.serialNumber);
    } catch (failure) {
      // The code that the user has may be dead, and the serial number of the new one is unknown.
      if (await this.affiliation.mayBeAssigned(failure, this.visit())) this.serialNumber.set(undefined);
      this.release();
      if (this.visit().isShown) await this.globalHandle.handleError(failure, true);
      return;
    }
    this.release();
    if (!this.visit().isShown) return;
    this.holdReSend();
    await this.loading.dismiss();
    if (!isReSend) return;
    await this.alerts.dialogShow({ type: AlertType.success, ...MESSAGE_SESSION.invalitConfirmationWithoutDni });
  }

  /**
   * Timers may stop while the user reads the e-mail in another app, so the remaining time comes from the steady clock.
   */
  private holdReSend(): void {
    const opens = this.clock.now() + OTP_GENERATOR_BLOCKED * 1000;
    this.canReSendOTP.set(false);
    interval(500)
      .pipe(
        takeWhile(() => this.clock.now() < opens),
        this.visit().whileShown(),
      )
      .subscribe({ complete: () => this.canReSendOTP.set(true) });
  }

  protected async onSubmitForm(): Promise<void> {
    const serialNumber = this.serialNumber();
    if (this.busy || !this.isReady() || !serialNumber) return;
    this.busy = true;
    await this.loading.show();
    await this.affiliation.register(this.activationCode.value, serialNumber, this.customer().userID, {
      visit: this.visit(),
      release: this.release,
      refusal: MESSAGE_SESSION.digipassInvalidOtp,
      metadata: [{ key: 'checkTerminos', value: ValidateHelper.boolToZeroOrOne(this.termsAndPolicies()) }],
    });
  }

  protected showTokenTermsAndCondition(): void {
    void this.terms.presentModal();
  }

  protected async showNotDataModal(): Promise<void> {
    const component = import('@features/help/not-data-modal.component').then((code) => code.NotDataModalComponent);
    await this.sheets.open(component, '¿No son tus datos?');
  }
}
