import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { catchError, firstValueFrom, map, of, Subject, takeUntil, timeout } from 'rxjs';
import { AuthService } from '@bank/auth/auth.service';
import type { TokenRecord } from '@bank/auth/token-record';
import { DigitalEvidenceService } from '@bank/evidence/digital-evidence.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { MonitoringAgentService } from '@phone/monitoring/monitoring-agent.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { DataService } from './data.service';
import { SessionService } from './session.service';

/** A silent bank holds nobody up who wants to leave. */
const LOGOUT_WAIT_MS = 5000;

/** Ends a session, whichever road leads out of it. Nothing of it is left for the next user. */
@Injectable({ providedIn: 'root' })
export class SessionEndService {
  private readonly authService = inject(AuthService);
  private readonly storage = inject(StorageService);
  private readonly dataService = inject(DataService);
  private readonly monitoring = inject(MonitoringAgentService);
  private readonly encryption = inject(EncryptionService);
  private readonly evidence = inject(DigitalEvidenceService);
  private readonly sessionService = inject(SessionService);
  private readonly collector = inject(CollectorPluginService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly endings = new Subject<void>();

  /** Flows stop their timers on it, so that no dialog of theirs opens over sign-in. */
  readonly ended$ = this.endings.asObservable();

  private leaving = false;

  /** From the first step out until sign-in stands. */
  get isLeaving(): boolean {
    return this.leaving;
  }

  /**
   * Tells the bank, then ends the session here whatever it answers. The record stored now is the one to
   * close: a renewal may have replaced the one that the caller knows.
   */
  async signOut(known?: TokenRecord | null): Promise<void> {
    this.leave();
    await this.loading.show();
    const login = (await this.storage.get<TokenRecord>(TOKEN)) ?? known;
    const told = this.authService.logout(login?.token, login?.refreshToken).pipe(
      timeout(LOGOUT_WAIT_MS),
      catchError(() => of(undefined)),
      map(() => true),
      // Another road may lead out first: a late answer would end the session of whoever signs in next.
      takeUntil(this.ended$),
    );
    if (await firstValueFrom(told, { defaultValue: false })) await this.end();
  }

  /** Ends the session here, without a word to the bank. A session that the bank ended leaves the visit open. */
  async end({ endsVisit = true } = {}): Promise<void> {
    this.leave();
    if (endsVisit) this.monitoring.endVisit();
    this.endings.next();
    await this.encryption.endEncryptionSession();
    await this.sessionService.clear();
    await this.collector.collectorLogout();
    await this.loading.dismiss();
    await this.dataService.modalsDismiss();
    const entered = new Promise((resolve) => {
      document.addEventListener('ionViewWillEnter', resolve, { capture: true, once: true });
    });
    // The page stack goes with the session: "back" must not show the last user's home.
    const moved = await this.nav.navigateRoot(publicRoutesConst.login.path);
    // Sign-in closes every dialog as it enters: whoever wants to say why the session ended must come after that.
    if (moved) await entered;
    this.leaving = false;
  }

  private leave(): void {
    this.leaving = true;
    this.dataService.expiredToken = null;
    // What has not been sent by now is not sent any more.
    this.evidence.endSession();
  }
}
