import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';
import type { MonitoringAgent } from '../stand-ins/monitoring-agent.model';
import { STAND_INS } from '../stand-ins/stand-ins.token';

/** Used on pages without the agent's script: reports go nowhere. */
const SILENT_PAGE: MonitoringAgent['page'] = { reportError: () => undefined, identifyUser: () => undefined };

@Injectable({ providedIn: 'root' })
export class MonitoringAgentService {
  private readonly native = inject(PlatformService).native;
  private readonly standIn = inject(STAND_INS).monitoring;

  /** Looked up at each use: the agent's script may load after the app. */
  sides(): MonitoringAgent {
    const { monitoringAgent } = globalThis as { monitoringAgent?: MonitoringAgent };
    return { page: SILENT_PAGE, ...(monitoringAgent ?? this.standIn) };
  }

  /** Ends the monitoring of the signed-in user, in the installed app only. A failure never stops a sign-out. */
  endVisit(): void {
    const ignore = (): void => undefined;
    try {
      if (this.native) this.sides().mobile?.endVisit(ignore, ignore);
    } catch (failure) {
      console.error('Monitoring failed at endVisit', failure);
    }
  }
}
