import { HttpErrorResponse } from '@angular/common/http';
import { computed, Directive, ElementRef, inject, input, type OnInit, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { firstValueFrom, type Observable } from 'rxjs';
import type { ApiAnswer, ApiFailure, ApiRefusal } from '@bank/api-answer';
import { DigitalEvidenceService } from '@bank/evidence/digital-evidence.service';
import type { Amount } from '@bank/operation';
import type { DeviceEvidence } from '@bank/save-operation';
import { TokenService } from '@bank/token/token.service';
import { MonitorService } from '@phone/device/monitor.service';
import { MessageHelper } from '@session/errors/message.helper';
import { CURRENCY } from '@shared/tables/currency.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { AlertType, type ErrorRecord } from '@shared/texts/alert.types';
import { CODE_INVALID_PASSWORD_CORE } from '@shared/texts/code-error.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { InputComponent } from '@ui/input/input.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TokenInformationService } from '../token-information-modal/token-information.service';
import { DeviceInfoService } from './device-info.service';
import { DuplicatedService } from './duplicated.service';

export const CONFIRM_SHEET_IMPORTS = [
  ButtonComponent,
  CardMessageComponent,
  InputComponent,
  IonContent,
  ReactiveFormsModule,
];

/** What the user confirms with, and what the bank wants to know of the phone. */
export interface Approval {
  readonly password: string;
  /** Empty where the password is enough. */
  readonly token: string;
  /** "D" for the digital token of this phone, "F" for a physical one. */
  readonly tokenType: 'D' | 'F';
  readonly monitor: unknown;
  readonly device: DeviceEvidence;
}

export interface Payment extends Amount {
  /** Account that pays. */
  readonly charge: string | number | null | undefined;
}

type Answer<Saved> = Observable<ApiAnswer<Saved>>;

/** What most openers get when the sheet closes by itself. */
export interface SheetResult {
  readonly success?: boolean;
  readonly error?: ErrorRecord;
}

/**
 * The sheet on which the user confirms that money goes out. One confirmation sends one request: the sheet is busy from
 * the tap on, sends nothing once it is gone, and asks before it repeats what the user has not seen the end of.
 */
@Directive()
export abstract class ConfirmSheet<Saved, Result> implements OnInit {
  private readonly evidence = inject(DigitalEvidenceService);
  private readonly tokenService = inject(TokenService);
  private readonly monitorService = inject(MonitorService);
  private readonly deviceInfo = inject(DeviceInfoService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly tokenInformation = inject(TokenInformationService);
  private readonly money = inject(MoneyPipe);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly duplicated = inject(DuplicatedService);

  /** This phone is the user's digital token and makes the code by itself. */
  readonly hasDigitalToken = input(false);

  protected readonly form = new FormGroup({
    password: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, Validators.minLength(8), Validators.maxLength(25)],
    }),
    token: new FormControl('', { nonNullable: true }),
  });
  private readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });
  protected readonly busy = signal(false);
  protected readonly ready = computed(() => this.status() === 'VALID' && !this.busy());
  protected readonly msgInvalidPassword = signal('');
  protected readonly numeric = REGEX.numeric.reverse;
  /** Whether the bank takes the operation only with device-risk data. */
  protected readonly needsMonitor: boolean = true;
  /** Stands beside the token's picture; the middle part is written stronger. */
  protected readonly tokenNote: readonly [string, string, string] = [
    'Esta operación está siendo validada de forma automática con tu ',
    'Token digital',
    '.',
  ];
  protected readonly shownAmount = computed(() => {
    const { amount, currency } = this.payment();
    const known = Object.values(CURRENCY).find(({ value }) => value === currency);
    return this.money.transform(amount, { currency: known?.code ?? currency });
  });
  /** Closes the sheet when nothing could be sent; otherwise it stays open for another try. */
  protected readonly unsent?: Result;
  /** Flow with a reserved rate: its end must not close the sheet while money may be on its way. */
  protected readonly flow?: { showAlerts: boolean };
  private gone = false;
  private done = false;

  /** With the amount as the user typed it, without what the bank takes on top. */
  protected abstract payment(): Payment;
  /** The request; it goes out when it is listened to. */
  protected abstract save(approval: Approval): Answer<Saved> | Promise<Answer<Saved>>;
  /** Keeps what the receipt needs. The sheet closes with the answer, as it does with that of `refused`. */
  protected abstract saved(answer: ApiAnswer<Saved>): Promise<Result>;
  /** `refusal` is the bank's own, or empty when it gave none. */
  protected abstract refused(refusal: ApiRefusal, entry: ErrorRecord): Result | Promise<Result>;

  /** Money that stays with the company needs no token code. */
  protected needsToken(): boolean {
    return true;
  }

  /** A last question before the operation goes out. */
  protected isWanted(): Promise<boolean> {
    return Promise.resolve(true);
  }

  ngOnInit(): void {
    if (!this.needsToken() || this.hasDigitalToken()) return;
    const { token } = this.form.controls;
    token.setValidators([
      Validators.required,
      Validators.minLength(6),
      Validators.maxLength(6),
      Validators.pattern(REGEX.numeric.regular),
    ]);
    token.updateValueAndValidity();
  }

  ionViewWillLeave(): void {
    this.gone = true;
    void this.duplicated.dismissAlert();
  }

  protected onPasswordFocus(left: boolean): void {
    if (!left) this.msgInvalidPassword.set('');
  }

  protected async showTokenInformationModal(): Promise<void> {
    await this.tokenInformation.presentModal();
  }

  protected async onConfirm(): Promise<void> {
    if (!this.ready()) return;
    this.busy.set(true);
    if (this.flow) this.flow.showAlerts = false;
    this.msgInvalidPassword.set('');
    await this.loading.show();
    const result = await this.confirm();
    if (this.flow) this.flow.showAlerts = !this.done;
    await this.loading.dismiss();
    if (result) await this.host.closest('ion-modal')?.dismiss(result);
    else this.busy.set(false);
  }

  private async confirm(): Promise<Result | undefined> {
    const { charge, amount, currency } = this.payment();
    const operation = [charge, amount, currency].join(' ');
    const isWanted = (await this.duplicated.confirmIfUntold(operation)) && (await this.isWanted());
    if (!isWanted) return undefined;
    let request: Answer<Saved>;
    try {
      request = await this.prepare();
    } catch (failure) {
      console.warn('Nothing was sent', failure);
      void this.alertService.dialogShow({ ...MESSAGE.unexpectedError, type: AlertType.warning });
      return this.unsent;
    }
    return this.gone ? undefined : this.pay(request, operation);
  }

  private async prepare(): Promise<Answer<Saved>> {
    await this.evidence.getValidHash();
    const token = await this.tokenCode();
    const monitor = await this.monitorService.monitorResponse();
    if (this.needsMonitor && !monitor) throw new Error('No device-risk data');
    return this.save({
      password: this.form.controls.password.value,
      token,
      tokenType: this.hasDigitalToken() ? 'D' : 'F',
      monitor,
      device: await this.deviceInfo.getDeviceInfo(),
    });
  }

  private async tokenCode(): Promise<string> {
    if (!this.needsToken()) return '';
    if (!this.hasDigitalToken()) return this.form.controls.token.value;
    const { status, body } = await firstValueFrom(this.tokenService.generateOTP());
    if (!status) throw new Error('The phone made no token code');
    return body;
  }

  private async pay(request: Answer<Saved>, operation: string): Promise<Result | undefined> {
    this.duplicated.setTold(operation, false);
    let answer: ApiAnswer<Saved>;
    try {
      answer = await firstValueFrom(request);
    } catch (failure) {
      return this.fail(failure as ApiFailure, operation);
    }
    this.done = true;
    if (this.gone) return undefined;
    this.duplicated.setTold(operation, true);
    return this.saved(answer);
  }

  private async fail(failure: ApiFailure, operation: string): Promise<Result | undefined> {
    const refusal = failure.error?.errorCode ? failure.error : {};
    // A request that left the phone and was not refused may have been carried out.
    const mayBeDone = !refusal.errorCode && failure instanceof HttpErrorResponse;
    this.duplicated.setTold(operation, !mayBeDone);
    if (this.gone) return undefined;
    const entry = { ...MessageHelper.get(refusal) };
    if (entry.code !== CODE_INVALID_PASSWORD_CORE) return this.refused(refusal, entry);
    this.msgInvalidPassword.set(entry.msgPattern ?? entry.message);
    return undefined;
  }
}
