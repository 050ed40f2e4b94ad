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

/** The sign-out doesn't wait longer for the bank. */
const LOGOUT_WAIT_MS = 5000;

/** Ends a session in all cases, and deletes its data. */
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

  /** Emits when a session ends. Flows then stop their timers, so that no dialog opens on the sign-in page. */
  readonly ended$ = this.endings.asObservable();

  private leaving = false;

  /** True from the start of the sign-out until the sign-in page is shown. */
  get isLeaving(): boolean {
    return this.leaving;
  }

  /**
   * Signs out at the bank, then ends the session here, also when the bank refuses. It uses the stored token, because a
   * renewal may have replaced the one that the caller knows.
   */
  async signOut(known?: TokenRecord | null): Promise<void> {
    this.leave();
    await this.loading.show();
    const login = (await this.storage.get<TokenRecord>(TOKEN)) ?? known;
    const told = this.authService.logout(login?.token, login?.refreshToken).pipe(
      timeout(LOGOUT_WAIT_MS),
      catchError(() => of(undefined)),
      map(() => true),
      // The session may have ended in another way by then. A late answer must not end the next session.
      takeUntil(this.ended$),
    );
    if (await firstValueFrom(told, { defaultValue: false })) await this.end();
  }

  /**
   * Ends the session only here. When the bank has ended it, the monitoring of the user continues (`endsVisit` false).
   */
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
    // Removes all earlier pages, so that "back" never shows the last user's home.
    const moved = await this.nav.navigateRoot(publicRoutesConst.login.path);
    // The sign-in page closes all dialogs when it opens. A dialog with the reason must come after that.
    if (moved) await entered;
    this.leaving = false;
  }

  private leave(): void {
    this.leaving = true;
    this.dataService.expiredToken = null;
    // Operations that are not sent yet are cancelled.
    this.evidence.endSession();
  }
}
