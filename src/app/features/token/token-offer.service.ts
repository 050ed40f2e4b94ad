import { inject, Injectable } from '@angular/core';
import { catchError, firstValueFrom, from, map, type Observable, of, switchMap, timeout } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { BiometricService } from '@bank/customer/biometric.service';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { TokenService } from '@bank/token/token.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import type { MessageEntry } from '@shared/texts/alert.types';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { AffiliationData, type TokenObstacle } from './affiliation-data';

/** Documents of persons. Only persons can have a digital token. */
const PERSONAL: readonly (number | undefined)[] = [
  DOCUMENT_TYPE.dni.value,
  DOCUMENT_TYPE.cex.value,
  DOCUMENT_TYPE.pex.value,
];

const TOKEN_LOCKED: MessageEntry = {
  title: 'Lo sentimos, por el momento no puedes afiliarte al Token Digital',
  message:
    'Superaste el límite de intentos de afiliación al Token. Por tu seguridad, no podrás afiliarte en máximo 24 horas.',
};

/** The user doesn't wait longer for the phone's answer. */
const PHONE_WAIT_MS = 10_000;

/** Checks whether the user can get a digital token, for the page with the offer and for all links to it. */
@Injectable({ providedIn: 'root' })
export class TokenOfferService {
  private readonly biometricService = inject(BiometricService);
  private readonly tokenService = inject(TokenService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly affiliation = inject(AffiliationData);
  private readonly loading = inject(LoadingService);
  private readonly analityc = inject(AnalitycUsecase);

  /**
   * Whether face checks are possible. If not, it shows why before it answers. Pass another dialog as `locked` when it
   * is not about the token.
   */
  async mayTry(locked = TOKEN_LOCKED): Promise<boolean> {
    try {
      const { data } = await firstValueFrom(this.biometricService.validate());
      if (!data.isLocked) return true;
      await this.alertService.warn(locked);
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    }
    return false;
  }

  /** Finds a token that a new one would replace. Fails when the bank doesn't answer. */
  findObstacle(): Observable<TokenObstacle> {
    return from(this.digitalToken.isOwnToken()).pipe(
      switchMap((isOwn) => (isOwn ? of(false) : this.isSomebodysToken())),
      switchMap((isTaken) => (isTaken ? of('company' as const) : this.findOwnToken())),
    );
  }

  /** Makes the checks of the affiliation page before it opens. Does nothing once the calling page is left. */
  async openFromBanner(customer: CustomerProfile | null | undefined, visit: Visit): Promise<void> {
    this.analityc.bannerTokenAffiliate();
    await this.loading.show();
    if (!(await this.mayTry())) return;
    try {
      const errorType = visit.isShown ? await visit.ask(this.findObstacle()) : undefined;
      if (errorType === undefined) return await this.loading.dismiss();
      await this.affiliation.keep({ errorType, isChecked: true });
      await this.loading.dismiss();
      await this.openAffiliation(customer);
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    }
  }

  /** Opens the page with the offer. A user without a personal document sees a dialog instead. */
  async openAffiliation(customer?: CustomerProfile | null): Promise<void> {
    if (!(await this.begin(customer))) return;
    await this.globalHandle.redirectTo(tokenRoutesConst.affiliation.fullPath);
  }

  /** Answers whether the user can get a token. If not, it shows a dialog. */
  async begin(customer?: CustomerProfile | null): Promise<boolean> {
    const isPerson = PERSONAL.includes(customer?.userType);
    // The phone stores a token under the user's id.
    const isKnown = Boolean(customer?.userID);
    if (!isPerson) await this.alertService.warn(MESSAGE_SESSION.twoFactorInvalidDcoument);
    else if (!isKnown) await this.globalHandle.handleError(undefined, true);
    else this.analityc.tokenAffiliateStep1();
    return isPerson && isKnown;
  }

  /** A failure counts as "no": the activation will find out. */
  private isSomebodysToken(): Observable<boolean> {
    return this.tokenService.digipassCheckRegistry().pipe(
      timeout(PHONE_WAIT_MS),
      map(({ status, body }) => status === 'success' && body === 'enabled'),
      catchError(() => of(false)),
    );
  }

  private findOwnToken(): Observable<TokenObstacle> {
    return this.tokenService.status().pipe(map(({ data }) => (data?.status === 'ACTIVE' ? 'device' : '')));
  }
}
