import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiFailure, ApiRefusal } from '@bank/api-answer';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { DigipassAnswer } from '@bank/token/otp-entity';
import { TokenService } from '@bank/token/token.service';
import { environment } from '@env';
import { readFailedSave } from '@operations/confirm-sheet/save-outcome';
import { MonitorService } from '@phone/device/monitor.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import type { MessageEntry } from '@shared/texts/alert.types';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { AffiliationData } from '../affiliation-data';

/** A user whom the phone's token can belong to. */
export type TokenUser = CustomerProfile & { readonly userID: string };

/** The identity check before. */
interface IdentityCheck {
  /** The visit of its page. */
  readonly visit: Visit;
  /** Makes the page usable again, before a dialog opens. */
  readonly release: () => void;
  /** Dialog for a failure on the phone. */
  readonly refusal: MessageEntry & { readonly message: string };
  /** For a typed code: reports to analytics that the phone has refused it. */
  readonly metadata?: readonly { readonly key: string; readonly value: string }[];
}

/**
 * Activates the digital token after an identity check: first on the phone, then at the bank. Until the bank accepts it,
 * the phone doesn't count as a token, and every failure removes it from the phone. Each check has its own instance,
 * which uses the same device-risk data for all tries.
 */
@Injectable()
export class AffiliationService {
  private readonly tokenService = inject(TokenService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly monitorService = inject(MonitorService);
  private readonly data = inject(AffiliationData);
  private readonly encryption = inject(EncryptionService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private monitor: unknown;

  async fetchMonitor(): Promise<void> {
    this.monitor = await this.monitorService.monitorResponse();
  }

  /** The consents from the page before. */
  consents() {
    return this.data.read('termsAndConditions', 'autoUnassign');
  }

  /** The bank has assigned a new token. The old one is no longer valid, so the app must not use it any more. */
  async endFormerToken(userID: string): Promise<void> {
    // The answer may come after a sign-out, when the phone may be the next user's token.
    const isOwn = (await this.isSignedIn(userID))
      ? this.digitalToken.isOwnToken()
      : this.digitalToken.isRegisteredFor(userID);
    if (await isOwn) await this.digitalToken.remove();
  }

  /**
   * Answers whether the bank may have assigned a new token, although its answer got lost. The app then stops using the
   * old one, unless the bank still knows it.
   */
  async mayBeAssigned(failure: unknown, visit: Visit): Promise<boolean> {
    if (readFailedSave(failure).outcome !== 'unknown') return false;
    if (await this.digitalToken.isOwnToken()) {
      const answer = await visit.ask(this.tokenService.status()).catch(() => undefined);
      const status = answer?.data?.status;
      if (status && status !== 'ACTIVE') await this.digitalToken.remove();
    }
    return true;
  }

  /** Activates the assigned token on the phone, then at the bank. */
  async register(activationCode: string, serialNumber: string, userID: string, check: IdentityCheck): Promise<void> {
    const { visit, release, refusal, metadata } = check;
    let answer: DigipassAnswer;
    try {
      answer = await firstValueFrom(this.tokenService.digipassRegister(activationCode, serialNumber, userID));
    } catch (failure) {
      release();
      if (metadata) this.tellAnalytics(metadata, MessageHelper.get(failure as ApiRefusal).message);
      if (visit.isShown) await this.globalHandle.handleError(failure, true);
      return;
    }
    if (answer.status === 'success') {
      await this.digitalToken.forgetSerial();
      return this.affiliate(answer.body, userID, check);
    }
    release();
    if (metadata) this.tellAnalytics(metadata, refusal.message);
    if (visit.isShown) await this.alerts.warn(refusal);
  }

  private async affiliate(derivationCode: string, userID: string, check: IdentityCheck): Promise<void> {
    const { visit, release, metadata } = check;
    if (!this.monitor || !visit.isShown) {
      // The user can confirm again, which activates another token.
      await Promise.all([this.digitalToken.remove(), this.fetchMonitor()]);
      release();
      if (visit.isShown) await this.loading.dismiss();
      return;
    }
    await this.loading.show();
    const monitor = { event: environment.digitalBanking.event, data: this.monitor };
    const { autoUnassign, termsAndConditions } = await this.consents();
    const request = { derivationCode, monitor, autoUnassign, termsAndConditions };
    try {
      // Continues after the page was left, because the phone must know the result.
      await firstValueFrom(this.tokenService.affiliate(request));
    } catch (failure) {
      return this.takeBack(failure, check);
    }
    this.analityc.tokenAffiliateStep2Otp(true, metadata);
    // A link may have opened another page. After a sign-out, the next sign-in asks the phone.
    if (visit.isShown || (await this.isSignedIn(userID))) await this.digitalToken.confirm();
    if (!visit.isShown) return;
    await this.loading.dismiss();
    await this.nav.navigateRoot(tokenRoutesConst.congratulations.fullpath);
  }

  private async isSignedIn(userID: string): Promise<boolean> {
    return (await this.encryption.decryptData<CustomerProfile>(CUSTOMER))?.userID === userID;
  }

  private async takeBack(failure: unknown, { visit, release, metadata }: IdentityCheck): Promise<void> {
    const { analitycMsg } = MessageHelper.get((failure as ApiFailure).error);
    // A late removal would take the next try's token off the phone.
    await this.digitalToken.remove();
    this.tellAnalytics(metadata, analitycMsg);
    release();
    if (visit.isShown) await this.globalHandle.handleError(failure, true);
  }

  private tellAnalytics(metadata: IdentityCheck['metadata'], error: string): void {
    this.analityc.tokenAffiliateStep2Otp(false, metadata, error);
  }
}
