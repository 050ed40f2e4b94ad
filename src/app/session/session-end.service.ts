import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { Subject } from 'rxjs';
import { AuthService } from '@bank/auth/auth.service';
import type { TokenRecord } from '@bank/auth/token-record';
import { OpenSession } from '@bank/open-session';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { MonitoringAgentService } from '@phone/monitoring/monitoring-agent.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { attempt } from '@shared/helpers/attempt';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { DataService } from './data.service';
import { SessionMemory } from './session-memory';
import { SessionService } from './session.service';

/** Ends a session in all cases, and deletes its data. */
@Injectable({ providedIn: 'root' })
export class SessionEndService {
  private readonly authService = inject(AuthService);
  private readonly storage = inject(StorageService);
  private readonly dataService = inject(DataService);
  private readonly monitoring = inject(MonitoringAgentService);
  private readonly encryption = inject(EncryptionService);
  private readonly openSession = inject(OpenSession);
  private readonly session = inject(SessionService);
  private readonly memory = inject(SessionMemory);
  private readonly collector = inject(CollectorPluginService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly endings = new Subject<void>();

  /** Emits when a session ends. Flows then stop their timers, so that no dialog opens on the sign-in page. */
  readonly ended$ = this.endings.asObservable();

  /** What the bank must get before the logout. Each request gets the session's token. */
  readonly lastRequests = new Set<(token: string) => Promise<unknown>>();

  private leaving = false;

  /** True from the start of the sign-out until the sign-in page is shown. */
  get isLeaving(): boolean {
    return this.leaving;
  }

  /**
   * Signs out at the bank, and ends the session here without waiting for the answer. It uses the stored token, because a
   * renewal may have replaced the one that the caller knows.
   */
  async signOut(known?: TokenRecord | null): Promise<void> {
    this.leave();
    void this.loading.show();
    const login = (await attempt(() => this.storage.get<TokenRecord>(TOKEN))) ?? known;
    void this.logout(login);
    await this.end();
  }

  private async logout(login?: TokenRecord | null): Promise<void> {
    const { token, refreshToken } = login ?? {};
    if (token) await Promise.all([...this.lastRequests].map((request) => attempt(() => request(token))));
    this.authService.logout(token, refreshToken).subscribe({
      error: (failure: unknown) => console.warn('The bank did not confirm the sign-out', failure),
    });
  }

  /**
   * Ends the session only here. When the bank has ended it, the monitoring of the user continues (`endsVisit` false).
   */
  async end({ endsVisit = true } = {}): Promise<void> {
    this.leave();
    if (endsVisit) this.monitoring.endVisit();
    this.endings.next();
    await attempt(() => this.encryption.endEncryptionSession());
    await attempt(() => this.session.clear());
    void this.collector.collectorLogout();
    await this.loading.dismiss();
    await this.dataService.modalsDismiss();
    const entered = new Promise((resolve) => {
      document.addEventListener('ionViewWillEnter', resolve, { capture: true, once: true });
    });
    // Removes all earlier pages, so that "back" never shows the last user's home.
    const moved = await this.nav.navigateRoot(publicRoutesConst.login.path);
    // The sign-in page closes all dialogs when it opens. A dialog with the reason must come after that.
    if (moved) await entered;
    // Only now, because the earlier pages would react to it.
    this.memory.empty();
    this.leaving = false;
  }

  private leave(): void {
    this.leaving = true;
    this.dataService.expiredToken = null;
    this.openSession.end();
  }
}
