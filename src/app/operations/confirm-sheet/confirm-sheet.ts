import { computed, DestroyRef, Directive, ElementRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { firstValueFrom, type Observable } from 'rxjs';
import type { ApiAnswer, ApiRefusal } from '@bank/api-answer';
import { DigitalEvidenceService } from '@bank/evidence/digital-evidence.service';
import type { Amount } from '@bank/operation';
import type { DeviceEvidence } from '@bank/save-operation';
import { TokenService } from '@bank/token/token.service';
import { MonitorService } from '@phone/device/monitor.service';
import { PhoneBackButtonService } from '@phone/phone-back-button.service';
import { MessageHelper } from '@session/errors/message.helper';
import { CURRENCY } from '@shared/tables/currency.constants';
import { AlertType, type ErrorRecord } from '@shared/texts/alert.types';
import { CODE_INVALID_PASSWORD_CORE } from '@shared/texts/code-error.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { ConfirmFormSheet, TypedSecrets } from './confirm-form.component';
import { DeviceInfoService } from './device-info.service';
import { DuplicatedService } from './duplicated.service';
import { readFailedSave } from './save-outcome';

/** Above the page's own handler. Ionic closes a sheet with 100, but not while the loading overlay covers it. */
const BACK_PRIORITY = 50;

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
 * The sheet on which the user confirms that money goes out. One confirmation sends one request:
 * - it is busy from the tap on;
 * - once it is closed it sends nothing;
 * - the phone's back button closes it until the request has left, and from then on does nothing: the user must see how
 *   the operation ended;
 * - it asks before it repeats an operation whose outcome is unknown.
 *
 * A sheet shows the common form with the template `<qno-confirm-form [sheet]="this" />`.
 */
@Directive()
export abstract class ConfirmSheet<Saved, Result> implements ConfirmFormSheet {
  private readonly evidence = inject(DigitalEvidenceService);
  private readonly tokenService = inject(TokenService);
  private readonly monitorService = inject(MonitorService);
  private readonly deviceInfo = inject(DeviceInfoService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly money = inject(MoneyPipe);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly duplicated = inject(DuplicatedService);

  readonly hasDigitalToken = input(false);
  readonly busy = signal(false);
  readonly msgInvalidPassword = signal('');
  readonly tokenNote: readonly [string, string, string] = [
    'Esta operación está siendo validada de forma automática con tu ',
    'Token digital',
    '.',
  ];
  readonly shownAmount = computed(() =>
    this.amounts()
      .map(({ amount, currency }) => {
        const known = Object.values(CURRENCY).find(({ value }) => value === currency);
        return this.money.transform(amount, { currency: known?.code ?? currency });
      })
      .join('\n'),
  );

  /** Whether the bank takes the operation only with device-risk data. */
  protected readonly needsMonitor: boolean = true;
  /** Closes the sheet when nothing could be sent; otherwise it stays open for another try. */
  protected readonly unsent?: Result;
  /** Flow with a reserved rate: its end must not close the sheet while money may be on its way. */
  protected readonly flow?: { showAlerts: boolean };

  private isSending = false;
  private isDone = false;
  private isClosed = false;
  private stopWaiting?: () => void;
  private readonly closed = new Promise<undefined>((resolve) => (this.stopWaiting = () => resolve(undefined)));

  constructor() {
    const releaseBackButton = inject(PhoneBackButtonService).register(BACK_PRIORITY, () => {
      if (!this.isSending) void this.close();
    });
    inject(DestroyRef).onDestroy(releaseBackButton);
    const navigations = inject(Router).events.pipe(takeUntilDestroyed());
    navigations.subscribe((event) => {
      // The browser's way back is the back button's, see above.
      if (event instanceof NavigationStart && event.navigationTrigger !== 'popstate') void this.close();
    });
  }

  /** With the amount as the user typed it, without what the bank takes on top. */
  protected abstract payment(): Payment;
  /** The request; it goes out when it is listened to. */
  protected abstract save(approval: Approval): Answer<Saved> | Promise<Answer<Saved>>;
  /** Keeps what the receipt needs. The sheet closes with the answer, as it does with that of `refused`. */
  protected abstract saved(answer: ApiAnswer<Saved>): Promise<Result>;
  /** `refusal` names the dialog of `entry`: the bank's own refusal, or that the outcome is unknown. */
  protected abstract refused(refusal: ApiRefusal, entry: ErrorRecord): Result | Promise<Result>;

  /** Money that stays with the company needs no token code. */
  needsToken(): boolean {
    return true;
  }

  /** For a payment in two currencies. */
  protected amounts(): readonly Amount[] {
    return [this.payment()];
  }

  /** Tells the same operation from others while its outcome is unknown. */
  protected operation(): string {
    const { charge, amount, currency } = this.payment();
    return [charge, amount, currency].join(' ');
  }

  /** A last question before the operation goes out. */
  protected isWanted(): Promise<boolean> {
    return Promise.resolve(true);
  }

  ionViewWillLeave(): void {
    this.end();
  }

  async onConfirm(typed: TypedSecrets): Promise<void> {
    if (this.busy()) return;
    this.busy.set(true);
    if (this.flow) this.flow.showAlerts = false;
    this.msgInvalidPassword.set('');
    await this.loading.show();
    const result = await Promise.race([this.confirm(typed), this.closed]);
    if (this.flow) this.flow.showAlerts = !this.isDone;
    await this.loading.dismiss();
    if (result) await this.close(result);
    else this.busy.set(false);
  }

  private async close(result?: Result): Promise<void> {
    this.end();
    await this.host.closest('ion-modal')?.dismiss(result);
  }

  private end(): void {
    this.isClosed = true;
    this.stopWaiting?.();
    void this.duplicated.dismissAlert();
  }

  private async confirm(typed: TypedSecrets): Promise<Result | undefined> {
    const operation = this.operation();
    let request: Answer<Saved>;
    try {
      const isWanted = (await this.duplicated.confirmIfOutcomeUnknown(operation)) && (await this.isWanted());
      if (!isWanted) return undefined;
      request = await this.prepare(typed);
    } catch (failure) {
      if (this.isClosed) return undefined;
      console.warn('Nothing was sent', failure);
      void this.alertService.dialogShow({ ...MESSAGE.unexpectedError, type: AlertType.warning });
      return this.unsent;
    }
    return this.pay(request, operation);
  }

  private async prepare({ password, token }: TypedSecrets): Promise<Answer<Saved>> {
    await this.evidence.getValidHash();
    const code = this.needsToken() && this.hasDigitalToken() ? await this.makeCode() : token;
    const monitor = await this.monitorService.monitorResponse();
    if (this.needsMonitor && !monitor) throw new Error('No device-risk data');
    return this.save({
      password,
      token: code,
      tokenType: this.hasDigitalToken() ? 'D' : 'F',
      monitor,
      device: await this.deviceInfo.getDeviceInfo(),
    });
  }

  private async makeCode(): Promise<string> {
    const { status, body } = await firstValueFrom(this.tokenService.generateOTP());
    if (!status) throw new Error('The phone made no token code');
    return body;
  }

  private async pay(request: Answer<Saved>, operation: string): Promise<Result | undefined> {
    await this.duplicated.markOutcome(operation, 'unknown');
    this.isSending = true;
    let answer: ApiAnswer<Saved>;
    try {
      if (this.isClosed) throw new Error('The sheet was closed before anything went out');
      answer = await firstValueFrom(request);
    } catch (failure) {
      return await this.fail(failure, operation);
    } finally {
      this.isSending = false;
    }
    this.isDone = true;
    // The user has not seen the end of it.
    if (this.isClosed) return undefined;
    await this.duplicated.markOutcome(operation, 'known');
    return this.saved(answer);
  }

  private async fail(failure: unknown, operation: string): Promise<Result | undefined> {
    const { outcome, refusal } = readFailedSave(failure);
    if (outcome !== 'unknown') await this.duplicated.markOutcome(operation, 'known');
    if (this.isClosed) return undefined;
    const entry = { ...MessageHelper.get(refusal) };
    if (entry.code !== CODE_INVALID_PASSWORD_CORE) return this.refused(refusal, entry);
    this.msgInvalidPassword.set(entry.msgPattern ?? entry.message);
    return undefined;
  }
}
