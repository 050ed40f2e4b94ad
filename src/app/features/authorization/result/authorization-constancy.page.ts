import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import type { AuthorizationResult } from '@bank/authorization/authorization-result';
import { receiptTime } from '@operations/receipt/operation-track.component';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { pageVisit } from '@ui/page/page-visit';
import { AuthorizationGeneralService } from '../authorization-general.service';
import { authorizationVariant } from '../authorization-variant';
import { AUTHORIZATION_STATES } from '../authorization.constants';
import { AuthorizationRequestComponent } from '../request/authorization-request.component';
import { AuthorizationData, type DecisionResult } from '../authorization-data';

const { authorized, aurhorized_part, bloqued, cancel } = AUTHORIZATION_STATES;
const SIGNED: readonly (string | undefined)[] = [authorized.code, aurhorized_part.code];
const STOPPED: readonly (string | undefined)[] = [bloqued.code, cancel.code];

const pictureOf = ({ success, authorization: { requestStatus } }: AuthorizationResult): string | undefined => {
  if (!success) return 'icon_regular_fallo';
  if (SIGNED.includes(requestStatus)) return 'regular_done';
  return STOPPED.includes(requestStatus) ? 'icon_regular_bloqueo' : undefined;
};

/** Tells which of the requests the bank has processed. */
@Component({
  selector: 'qno-authorization-constancy',
  imports: [AuthorizationRequestComponent, ButtonComponent, CardMessageComponent, FooterComponent, IonContent, IonIcon],
  templateUrl: './authorization-constancy.page.html',
  styleUrl: './authorization-constancy.page.css',
})
export class AuthorizationConstancyPage {
  private readonly variant = authorizationVariant();
  private readonly data = inject(AuthorizationData);
  private readonly general = inject(AuthorizationGeneralService);
  private readonly nav = inject(NavController);

  protected readonly result = signal<DecisionResult | undefined>(undefined);
  protected readonly isAuthorize = computed(() => this.result()?.action === 'authorize');
  private readonly processed = computed(() => this.result()?.results.filter(({ success }) => success) ?? []);
  protected readonly successConst = computed(() => this.processed().length);
  protected readonly errorConst = computed(() => (this.result()?.results.length ?? 0) - this.successConst());
  protected readonly signedDate = computed(() => receiptTime(this.processed().at(-1)?.signedDate));
  protected readonly heading = computed(() => {
    if (!this.successConst()) return `No pudimos ${this.isAuthorize() ? 'autorizar' : 'bloquear'} tus solicitudes`;
    return `Has ${this.isAuthorize() ? 'autorizado' : 'bloqueado'} de forma exitosa`;
  });
  protected readonly picture = computed(() => {
    if (!this.successConst()) return 'warning';
    return this.isAuthorize() ? 'success' : 'regular_bloqueo';
  });
  /** Some requests were processed, and others were not. */
  protected readonly unprocessed = computed(() => {
    const count = this.errorConst();
    if (!count || !this.successConst()) return '';
    const [one, many] = this.isAuthorize()
      ? ['autorización no procesada', 'autorizaciones no procesadas']
      : ['bloqueo no procesado', 'bloqueos no procesados'];
    return `Se encontró ${count} ${count === 1 ? one : many}.`;
  });
  protected readonly cards = computed(() => {
    const results = this.result()?.results ?? [];
    const isExchange = this.variant.hasExchange && results[0]?.authorization.processOnlyOne;
    const hasOthers = isExchange && !this.general.isLastSigner;
    return results.map((result) => ({
      ...result,
      picture: pictureOf(result),
      waitsForOthers: hasOthers && result.success && SIGNED.includes(result.authorization.requestStatus),
    }));
  });

  private readonly visit = pageVisit({
    enter: () => this.initData(),
    leave: () => this.data.clear(),
    back: () => undefined,
  });

  private async initData(): Promise<void> {
    // The page may still hold the last result.
    this.result.set(undefined);
    const result = await this.data.result();
    if (!this.visit.isShown) return;
    if (!result) return this.openInbox();
    this.result.set(result);
  }

  protected async goNewAuthorization(): Promise<void> {
    if (this.variant.hasExchange) this.general.clearVariables();
    await this.openInbox();
  }

  private async openInbox(): Promise<void> {
    await this.nav.navigateRoot(this.variant.inbox);
  }
}
