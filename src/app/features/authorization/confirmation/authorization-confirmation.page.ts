/*
 * Takes the decision that the inbox stored, shows it, and sends it to the bank once the user has
 * given a password and a token code. Entering the page loads the decision; confirming runs one
 * chain: get the code, build the request, send it, then handle the answer or the failure. A
 * complete answer leads to the result page. A failure either keeps the user here or leads back to
 * the inbox, depending on its error code. The busy signal spans the whole chain and blocks both a
 * second confirmation and the way back.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { type AuthorizationResult, isUnsigned } from '@bank/authorization/authorization-result';
import { AuthorizationService } from '@bank/authorization/authorization.service';
import { SendAuthorizationCamRequest, SendAuthorizationRequest } from '@bank/authorization/send-authorization-request';
import { TokenService } from '@bank/token/token.service';
import { readFailedSave } from '@operations/confirm-sheet/save-outcome';
import { SecretFieldsComponent, secretsForm } from '@operations/confirm-sheet/secret-fields.component';
import { RateHolderService } from '@operations/exchange/rate-holder.service';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { DataService } from '@session/data.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { RefusalService } from '@session/errors/refusal.service';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { REGEX } from '@shared/tables/regex.constants';
import { AlertType } from '@shared/texts/alert.types';
import { CODE_ERROR, CODE_INVALID_PASSWORD_CORE } from '@shared/texts/code-error.constants';
import { MESSAGE_ACCOUNT } from '@shared/texts/message-account.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { ProgressBarPage } from '@ui/progress-bar/progress-bar.page';
import { AuthorizationGeneralService } from '../authorization-general.service';
import { authorizationVariant } from '../authorization-variant';
import { AUTHORIZATION_TYPES } from '../authorization.constants';
import { AuthorizationData, type Decision } from '../authorization-data';
import { ExchangeToSignComponent } from './exchange-to-sign.component';
import { RequestsToSignComponent } from './requests-to-sign.component';

/** The user confirms the decision about the chosen requests. One confirmation sends one request. */
@Component({
  selector: 'qno-authorization-confirmation',
  imports: [
    ButtonComponent,
    ExchangeToSignComponent,
    FooterComponent,
    HeaderComponent,
    InputComponent,
    IonContent,
    ProgressBarPage,
    ReactiveFormsModule,
    RequestsToSignComponent,
    SecretFieldsComponent,
  ],
  templateUrl: './authorization-confirmation.page.html',
  styleUrl: './authorization-confirmation.page.css',
})
export class AuthorizationConfirmationPage {
  private readonly variant = authorizationVariant();
  private readonly data = inject(AuthorizationData);
  private readonly dataService = inject(DataService);
  private readonly authorizations = inject(AuthorizationService);
  private readonly tokenService = inject(TokenService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly rates = inject(RateHolderService);
  private readonly receipt = inject(ReceiptOpenerService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly refusals = inject(RefusalService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  protected readonly general = inject(AuthorizationGeneralService);

  /**
   * Undefined until enter has finished and again after leave. The ready signal does not look at
   * it, so onConfirm tests it separately.
   */
  protected readonly decision = signal<Decision | undefined>(undefined);
  protected readonly hasDigitalToken = signal(false);
  protected readonly busy = signal(false);
  protected readonly msgInvalidPassword = signal('');
  protected readonly form = secretsForm();
  /**
   * An optional reason for a lock. Both validators accept an empty text, so leaving it blank does
   * not block the confirmation.
   */
  protected readonly block = new FormControl('', {
    nonNullable: true,
    validators: [Validators.maxLength(30), Validators.pattern(REGEX.description.regular)],
  });
  protected readonly description = REGEX.description.reverse;
  /**
   * A computed signal cannot follow a form by itself. These two signals turn the status changes
   * into something that ready can depend on.
   */
  private readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });
  private readonly blockStatus = toSignal(this.block.statusChanges, { initialValue: 'VALID' });
  /**
   * The last condition fails just for a last signer without a reserved rate. Any other decision
   * gets an empty text as its reserve id, which is not undefined and so passes.
   */
  protected readonly ready = computed(
    () => this.status() === 'VALID' && this.blockStatus() === 'VALID' && !this.busy() && this.reserveId() !== undefined,
  );

  protected readonly isAuthorize = computed(() => this.decision()?.action === 'authorize');
  /** The exchange to authorize. It is always the only request. */
  protected readonly exchange = computed(() => this.exchangeIn(this.decision()));
  /** The last signer holds a reserved rate. */
  protected readonly isReserved = computed(() => this.exchange()?.isLastSigner === true);
  /** Undefined once the rate has ended: the bank would then exchange the money at a rate that nobody has seen. */
  private readonly reserveId = computed(() => (this.isReserved() ? this.general.form()?.reserveId : ''));

  private readonly visit = pageVisit({
    enter: () => this.enter(),
    leave: () => this.leave(),
    back: () => undefined,
  });

  /**
   * Runs on each entry, and checks that the decision can still be confirmed before anything is
   * shown.
   */
  private async enter(): Promise<void> {
    const decision = await this.data.decision();
    // The user may have left while the decision was read. Without this test, a page that is no
    // longer shown could still navigate.
    if (!this.visit.isShown) return;
    // A link may lead back here after the rate was released. The inbox reserves a new one.
    const hasLostRate = this.exchangeIn(decision)?.isLastSigner && !this.general.isHeld;
    if (!decision || hasLostRate) return this.navigateBack();
    // The token check comes before the decision is set, so that the page already knows whether to
    // ask for a typed code when the decision appears.
    this.hasDigitalToken.set(await this.digitalToken.isOwnTokenAfterCheck());
    this.general.showAlerts = true;
    this.decision.set(decision);
  }

  /**
   * Finds the request that needs a rate: the variant must support exchanges, the action must be
   * authorize, and the first request must carry the processOnlyOne mark. A lock or a cancellation
   * of the same request gives undefined. The decision is a parameter because enter calls this
   * before it sets the signal.
   */
  private exchangeIn(decision: Decision | undefined) {
    const [first] = decision?.requests ?? [];
    return this.variant.hasExchange && decision?.action === 'authorize' && first?.processOnlyOne ? first : undefined;
  }

  /** What was typed and chosen belongs to this visit only. */
  private leave(): void {
    // Clearing the decision also empties the signals derived from it: exchange becomes undefined
    // and isReserved false.
    this.decision.set(undefined);
    this.form.reset();
    this.block.reset();
    this.msgInvalidPassword.set('');
    void this.loading.dismiss();
  }

  /**
   * Sends the decision at most once per tap. Every path out of here must leave busy false, or the
   * user could neither confirm again nor go back.
   */
  protected readonly onConfirm = holdPage(async () => {
    const decision = this.decision();
    if (!decision || !this.ready()) return;
    // Set before the first await, so a second tap finds ready false and stops at the test above.
    this.busy.set(true);
    // The paths that leave the user on this page after a failure turn this on again, and so does
    // the next entry.
    this.general.showAlerts = false;
    await this.loading.show();
    // With a digital token the app makes the code itself. Otherwise the code is the one typed in
    // the form.
    const token = this.hasDigitalToken() ? await this.makeCode() : this.form.controls.token.value;
    // Nothing has been sent yet, so leaving while the code was made simply drops the confirmation.
    if (!this.visit.isShown) return this.busy.set(false);
    if (token) await this.saveAuthorization(decision, token);
    else await this.tellNoCode();
    this.busy.set(false);
  });

  /**
   * A failed call and an answer without a status both end as undefined, so the caller has one case
   * to handle: there is no code.
   */
  private async makeCode(): Promise<string | undefined> {
    const code = await firstValueFrom(this.tokenService.generateOTP()).catch(() => undefined);
    return code?.status ? code.body : undefined;
  }

  private async tellNoCode(): Promise<void> {
    this.busy.set(false);
    this.general.showAlerts = true;
    await this.alertService.dialogShow({ ...MESSAGE.unexpectedError, type: AlertType.warning });
  }

  /**
   * The awaits stay inside the try, so a failure while the result is stored or opened also reaches
   * errorConstancy. An empty answer from the visit ends without a message or a result page.
   */
  private async saveAuthorization(decision: Decision, token: string): Promise<void> {
    try {
      const answer = await this.visit.ask(this.rates.spend(this.send(decision, token), isUnsigned));
      if (answer) await this.successConstancy(answer.data.authorizations);
    } catch (failure) {
      await this.errorConstancy(failure);
    }
  }

  /**
   * The action and the variant together choose the service method. For example, a lock where
   * hasExchange is false goes to sendLockAuthorizationsCam. All of them take the same request
   * object.
   */
  private send(decision: Decision, token: string) {
    const { authorizations } = this;
    const { hasExchange } = this.variant;
    const request = this.request(decision, ValidateHelper.toString(token));
    // Shared through the general service, and set before the request goes out. A decision without
    // requests counts as false.
    this.general.isLastSigner = decision.requests[0]?.isLastSigner ?? false;
    switch (decision.action) {
      case 'authorize':
        return hasExchange
          ? authorizations.sendAuthorizeAuthorizations(request)
          : authorizations.sendAuthorizeAuthorizationsCam(request);
      case 'lock':
        return hasExchange
          ? authorizations.sendLockAuthorizations(request)
          : authorizations.sendLockAuthorizationsCam(request);
      case 'cancel':
        return hasExchange
          ? authorizations.sendCancelAuthorizations(request)
          : authorizations.sendCancelAuthorizationsCam(request);
    }
  }

  private request({ action, type, requests }: Decision, token: string): SendAuthorizationRequest {
    const { hasExchange } = this.variant;
    // Requests without a number are dropped: 5, undefined, 7 becomes 5, 7.
    const numbers = requests.flatMap(({ requestNumber }) => requestNumber ?? []);
    const password = ValidateHelper.toString(this.form.controls.password.value);
    // Only a lock of administration requests carries the typed reason. In all other cases the text
    // is ignored.
    if (action === 'lock' && type === AUTHORIZATION_TYPES.administration.code) {
      // The method is taken off its class and called on its own, so it must not use this.
      const { createFormObjectReasonLock } = hasExchange ? SendAuthorizationRequest : SendAuthorizationCamRequest;
      return createFormObjectReasonLock(numbers, password, token, ValidateHelper.toString(this.block.value));
    }
    if (!hasExchange) return SendAuthorizationCamRequest.createFormObject(numbers, password, token);
    return SendAuthorizationRequest.createFormObject(numbers, this.reserveId() ?? '', password, token);
  }

  /**
   * Accepts the results only if there is at least one and each has a success value. False counts
   * as known; null or undefined does not. Results of true and null therefore send the user to the
   * inbox instead of the result page.
   */
  private async successConstancy(results: readonly AuthorizationResult[]): Promise<void> {
    // The last page shows what became of each request. Without that, a signed one would look refused.
    const isComplete = results.every(({ success }) => success != null);
    if (!results.length || !isComplete) return this.reviewRequests();
    await this.data.keep({ results });
    await this.loading.dismiss();
    await this.receipt.open(this.variant.result);
  }

  /**
   * Sorts a failure by its code first and by its outcome second. The order matters: an expired
   * rate and a wrong password have their own handling, and only other failures are tested for an
   * unknown outcome.
   */
  private async errorConstancy(failure: unknown): Promise<void> {
    // Cleared before any dialog or navigation, since goBack does nothing while busy is true.
    this.busy.set(false);
    const { errorCode } = (failure as ApiFailure).error ?? {};
    if (errorCode === CODE_ERROR.errorExchangeRateTransferOwnExpired) {
      // The inbox reserves a new rate when the user chooses the request again.
      if (await this.refusals.tell(failure as ApiFailure)) await this.navigateBack();
    } else if (errorCode === CODE_INVALID_PASSWORD_CORE) {
      this.general.showAlerts = true;
      this.msgInvalidPassword.set('Contraseña inválida');
      await this.loading.dismiss();
    } else if (readFailedSave(failure).outcome === 'unknown') {
      await this.reviewRequests();
    } else {
      this.general.showAlerts = true;
      const { error } = failure as ApiFailure;
      // When the failure shows that the digital token has ended, the next confirmation uses a
      // typed code instead of a generated one.
      if (this.hasDigitalToken() && (await this.digitalToken.hasEndedBy(error))) this.hasDigitalToken.set(false);
      await this.globalHandle.handleError(failure, true);
    }
  }

  /** The user may have signed already: the inbox tells. */
  private async reviewRequests(): Promise<void> {
    this.busy.set(false);
    await this.alertService.dialogShow({ ...MESSAGE_ACCOUNT.authorizeErrorTimeout, type: AlertType.alert });
    // While it is shown, the inbox loads its list again when autorizationExistChange reports a
    // true value.
    this.dataService.autorizationExist = true;
    // A reserved rate has to be released on the way out, which the general service does. Without
    // one, plain navigation is enough.
    if (this.isReserved()) await this.general.releaseAndReturn();
    else await this.navigateBack();
  }

  protected async goBack(): Promise<void> {
    // The decision may be on its way: the user must see its result.
    if (this.busy()) return;
    if (this.isReserved()) await this.general.leave('Regresar');
    else await this.navigateBack();
  }

  private async navigateBack(): Promise<void> {
    // The stored decision goes first. If this address is opened again without a new choice, enter
    // finds nothing and returns to the inbox.
    await this.data.clear();
    await this.nav.navigateBack(this.variant.inbox);
  }
}
