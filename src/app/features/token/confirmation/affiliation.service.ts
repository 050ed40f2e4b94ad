import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiFailure, ApiRefusal } from '@bank/api-answer';
import type { DigipassAnswer } from '@bank/token/otp-entity';
import { TokenService } from '@bank/token/token.service';
import { environment } from '@env';
import { MonitorService } from '@phone/device/monitor.service';
import { TOKEN_AUTO_UNASSIGN, TOKEN_TERMS_CONDITIONS } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import type { MessageEntry } from '@shared/texts/alert.types';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';

/** The check that ends here. */
interface IdentityCheck {
  /** The showing of its page. */
  readonly visit: Visit;
  /** Frees the page before a dialog shows. */
  readonly release: () => void;
  /** What the user reads when the phone does not take the token. */
  readonly refusal: MessageEntry & { readonly message: string };
  /** Of a typed code: analytics hears when the phone refuses it. */
  readonly metadata?: readonly { readonly key: string; readonly value: string }[];
}

/**
 * The end of both identity checks: the phone has taken a new token and the bank is told so. Until the bank agrees the
 * phone counts as nobody's token, and whatever goes wrong takes the token off it again. One for each check, since the
 * device-risk data serve all its tries.
 */
@Injectable()
export class AffiliationService {
  private readonly tokenService = inject(TokenService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly monitorService = inject(MonitorService);
  private readonly storage = inject(StorageService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private monitor: unknown;

  async fetchMonitor(): Promise<void> {
    this.monitor = await this.monitorService.monitorResponse();
  }

  /** What the user has agreed to on the page before. */
  async consents() {
    const [termsAndConditions, autoUnassign] = await Promise.all([
      this.storage.get<boolean>(TOKEN_TERMS_CONDITIONS),
      this.storage.get<boolean>(TOKEN_AUTO_UNASSIGN),
    ]);
    return { termsAndConditions: termsAndConditions ?? undefined, autoUnassign: autoUnassign ?? undefined };
  }

  /** The bank has given the user a new token, with which the one before has ended: it must not confirm any more. */
  async endFormerToken(): Promise<void> {
    if (await this.digitalToken.isOwnToken()) await this.digitalToken.remove();
  }

  /** Gives the phone the token that the bank has assigned to the user, then tells the bank. */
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
    if (answer.status === 'success') return this.affiliate(answer.body, check);
    release();
    if (metadata) this.tellAnalytics(metadata, refusal.message);
    if (visit.isShown) await this.alerts.warn(refusal);
  }

  private async affiliate(derivationCode: string, check: IdentityCheck): Promise<void> {
    const { visit, release, metadata } = check;
    if (!this.monitor || !visit.isShown) {
      // A user who is still here confirms once more, which gives the phone a token anew.
      await Promise.all([this.digitalToken.remove(), this.fetchMonitor()]);
      release();
      return this.loading.dismiss();
    }
    await this.loading.show();
    const monitor = { event: environment.digitalBanking.event, data: this.monitor };
    const { autoUnassign, termsAndConditions } = await this.consents();
    const request = { derivationCode, monitor, autoUnassign, termsAndConditions };
    try {
      // Also after the page was left: the phone has to know how this ends.
      await firstValueFrom(this.tokenService.affiliate(request));
    } catch (failure) {
      return this.takeBack(failure, check);
    }
    this.analityc.tokenAffiliateStep2Otp(true, metadata);
    if (!visit.isShown) return;
    await this.digitalToken.confirm();
    await this.loading.dismiss();
    await this.nav.navigateRoot(tokenRoutesConst.congratulations.fullpath);
  }

  private async takeBack(failure: unknown, { visit, release, metadata }: IdentityCheck): Promise<void> {
    const { analitycMsg } = MessageHelper.get((failure as ApiFailure).error);
    void this.digitalToken.remove();
    this.tellAnalytics(metadata, analitycMsg);
    release();
    if (visit.isShown) await this.globalHandle.handleError(failure, true);
  }

  private tellAnalytics(metadata: IdentityCheck['metadata'], error: string): void {
    this.analityc.tokenAffiliateStep2Otp(false, metadata, error);
  }
}
