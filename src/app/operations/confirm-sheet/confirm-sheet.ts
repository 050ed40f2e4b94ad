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
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { findCurrency } from '@shared/helpers/find-currency';
import { AlertType, type ErrorRecord } from '@shared/texts/alert.types';
import { CODE_INVALID_PASSWORD_CORE } from '@shared/texts/code-error.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { ConfirmFormSheet } from './confirm-form.component';
import { DeviceInfoService } from './device-info.service';
import { DuplicatedService } from './duplicated.service';
import type { Operation } from './outcome-memory.service';
import { readFailedSave } from './save-outcome';
import { TOKEN_NOTE, type TypedSecrets } from './secret-fields.component';

/** Higher than the page's handler. Ionic closes sheets with priority 100, but not below the loading overlay. */
const BACK_PRIORITY = 50;

const NO_CODE = new Error('The phone made no token code');

/** Password and code of the user, and data about the phone. */
export interface Approval {
  readonly password: string;
  /** Empty when the password is enough. */
  readonly token: string;
  /** "D" for the digital token of this phone, "F" for a physical token. */
  readonly tokenType: 'D' | 'F';
  readonly monitor: unknown;
  readonly device: DeviceEvidence;
}

type Answer<Saved> = Observable<ApiAnswer<Saved>>;

/** The result of most sheets. */
export interface SheetResult {
  readonly success?: boolean;
  readonly error?: ErrorRecord;
}

/**
 * Base of the sheets that confirm an operation with money. One confirmation sends one request:
 * - The sheet is busy from the first tap on.
 * - It sends nothing after it is closed.
 * - The phone's back button closes it only until the request is sent: then the user must see the result.
 * - When the outcome of an operation is unknown, it asks before it sends the same one again.
 *
 * Use `<qno-confirm-form [sheet]="this" />` as the template.
 */
@Directive({ host: { '(ionViewWillLeave)': 'end()' } })
export abstract class ConfirmSheet<Saved, Result> implements ConfirmFormSheet {
  private readonly evidence = inject(DigitalEvidenceService);
  private readonly tokenService = inject(TokenService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly monitorService = inject(MonitorService);
  private readonly deviceInfo = inject(DeviceInfoService);
  protected readonly globalHandle = inject(GlobalHandleService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly money = inject(MoneyPipe);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly duplicated = inject(DuplicatedService);

  readonly hasDigitalToken = input(false);
  readonly busy = signal(false);
  readonly msgInvalidPassword = signal('');
  readonly tokenNote: readonly [string, string, string] = TOKEN_NOTE;
  readonly shownAmount = computed(() =>
    this.amounts()
      .map(({ amount, currency }) =>
        this.money.transform(amount, { currency: findCurrency(currency)?.code ?? currency }),
      )
      .join('\n'),
  );

  /** Whether the operation needs device-risk data. */
  protected readonly needsMonitor: boolean = true;
  /** The result when this phone makes no token code. Without it, the sheet stays open for another try. */
  protected readonly withoutCode?: Result;
  /** A flow with a reserved rate. The end of the rate must not close the sheet while the operation is being sent. */
  protected readonly flow?: { showAlerts: boolean };

  private isSending = false;
  private isDone = false;
  private isClosed = false;
  private stopWaiting?: () => void;
  private readonly closed = new Promise<undefined>((resolve) => (this.stopWaiting = () => resolve(undefined)));

  constructor() {
    // In a browser this loads code, so it begins while the user types.
    void this.deviceInfo.getDeviceInfo();
    const releaseBackButton = inject(PhoneBackButtonService).register(BACK_PRIORITY, () => {
      if (!this.isSending) void this.close();
    });
    inject(DestroyRef).onDestroy(releaseBackButton);
    const navigations = inject(Router).events.pipe(takeUntilDestroyed());
    navigations.subscribe((event) => {
      if (event instanceof NavigationStart) void this.close();
    });
  }

  /** The amount that the user typed, without fees. */
  protected abstract payment(): Amount;
  protected abstract operation(): Operation;
  /** The request. It is sent when it is subscribed to. */
  protected abstract save(approval: Approval): Answer<Saved> | Promise<Answer<Saved>>;
  /** Stores the data for the receipt. The sheet closes with the returned result, also with that of `refused`. */
  protected abstract saved(answer: ApiAnswer<Saved>): Promise<Result>;
  /** `entry` is the dialog for the `refusal`: either the bank has refused, or the outcome is unknown. */
  protected abstract refused(refusal: ApiRefusal, entry: ErrorRecord): Result | Promise<Result>;

  /** Operations between the company's own accounts need no token code. */
  needsToken(): boolean {
    return true;
  }

  /** Override it for a payment in two currencies. */
  protected amounts(): readonly Amount[] {
    return [this.payment()];
  }

  /** Asks before the operation is sent a second time. Answers whether it goes on. */
  protected confirmRepetition(operation: Operation): Promise<boolean> {
    return this.duplicated.confirmIfRepeated(operation);
  }

  async onConfirm(typed: TypedSecrets): Promise<void> {
    if (this.busy()) return;
    this.busy.set(true);
    if (this.flow) this.flow.showAlerts = false;
    this.msgInvalidPassword.set('');
    await this.loading.show();
    const result = await Promise.race([this.confirm(typed), this.closed]);
    if (this.flow) this.flow.showAlerts = !this.isDone;
    // Once the overlay is gone, the button gets the focus back. It has to be enabled then.
    if (!result) this.busy.set(false);
    await this.loading.dismiss();
    if (result) await this.close(result);
  }

  private async close(result?: Result): Promise<void> {
    this.end();
    await this.host.closest('ion-modal')?.dismiss(result);
  }

  /** Once the sheet starts to close, nothing may be sent any more. */
  protected end(): void {
    this.isClosed = true;
    this.stopWaiting?.();
    void this.duplicated.dismissAlert();
  }

  private async confirm(typed: TypedSecrets): Promise<Result | undefined> {
    const operation = this.operation();
    let request: Answer<Saved>;
    try {
      if (!(await this.confirmRepetition(operation))) return undefined;
      request = await this.prepare(typed);
    } catch (failure) {
      if (this.isClosed) return undefined;
      console.warn('Nothing was sent', failure);
      if (!(await this.globalHandle.handleError(failure))) return undefined;
      void this.alertService.dialogShow({ ...MESSAGE.unexpectedError, type: AlertType.warning });
      return failure === NO_CODE ? this.withoutCode : undefined;
    }
    return this.pay(request, operation);
  }

  private async prepare({ password, token }: TypedSecrets): Promise<Answer<Saved>> {
    const [device] = await Promise.all([this.deviceInfo.getDeviceInfo(), this.evidence.getValidHash()]);
    const code = this.needsToken() && this.hasDigitalToken() ? await this.tokenService.makeCode() : token;
    if (code === undefined) throw NO_CODE;
    const monitor = await this.monitorService.monitorResponse();
    if (this.needsMonitor && !monitor) throw new Error('No device-risk data');
    return this.save({
      password,
      token: code,
      tokenType: this.hasDigitalToken() ? 'D' : 'F',
      monitor,
      device,
    });
  }

  private async pay(request: Answer<Saved>, operation: Operation): Promise<Result | undefined> {
    await this.duplicated.markOutcome(operation, 'unknown');
    this.hold(true);
    let answer: ApiAnswer<Saved>;
    try {
      if (this.isClosed) throw new Error('The sheet was closed before anything went out');
      answer = await firstValueFrom(request);
    } catch (failure) {
      return await this.fail(failure, operation);
    } finally {
      this.hold(false);
    }
    this.isDone = true;
    // The user hasn't seen the result, so the outcome stays unknown.
    if (this.isClosed) return undefined;
    await this.duplicated.markOutcome(operation, 'known');
    return this.saved(answer);
  }

  /**
   * While the request is out, only the app closes the sheet: any dialog removes the overlay that catches the taps. Ionic
   * names a role when it is the user who closes it.
   */
  private hold(isSending: boolean): void {
    this.isSending = isSending;
    const sheet = this.host.closest('ion-modal');
    if (sheet) sheet.canDismiss = !isSending || ((_, role) => Promise.resolve(!role));
  }

  private async fail(failure: unknown, operation: Operation): Promise<Result | undefined> {
    const { outcome, refusal } = readFailedSave(failure);
    if (outcome !== 'unknown') await this.duplicated.markOutcome(operation, 'not done');
    // The next sheet then has a field for a typed code.
    if (this.hasDigitalToken()) await this.digitalToken.hasEndedBy(refusal);
    if (this.isClosed || !(await this.globalHandle.handleError({ error: refusal }))) return undefined;
    const entry = { ...MessageHelper.get(refusal) };
    if (entry.code !== CODE_INVALID_PASSWORD_CORE) return this.refused(refusal, entry);
    this.msgInvalidPassword.set(entry.msgPattern ?? entry.message);
    return undefined;
  }
}
