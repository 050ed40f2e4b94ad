import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';
import type { MonitoringAgent } from '../stand-ins/monitoring-agent.model';
import { STAND_INS } from '../stand-ins/stand-ins.token';

/** Stands by on pages without the agent's script, where nobody listens to reports. */
const SILENT_PAGE: MonitoringAgent['page'] = { reportError: () => undefined, identifyUser: () => undefined };

@Injectable({ providedIn: 'root' })
export class MonitoringAgentService {
  private readonly native = inject(PlatformService).native;
  private readonly standIn = inject(STAND_INS).monitoring;

  /** Asked for at each use: the agent's script may load after the app. */
  sides(): MonitoringAgent {
    const { monitoringAgent } = globalThis as { monitoringAgent?: MonitoringAgent };
    return { page: SILENT_PAGE, ...(monitoringAgent ?? this.standIn) };
  }

  /** Closes the signed-in user's visit; only the installed app has one. A sign-out goes on whatever the agent does. */
  endVisit(): void {
    const ignore = (): void => undefined;
    try {
      if (this.native) this.sides().mobile?.endVisit(ignore, ignore);
    } catch (failure) {
      console.error('Monitoring failed at endVisit', failure);
    }
  }
}
