import { Injectable, inject } from '@angular/core';
import type { ErrorReport } from '../stand-ins/error-report';
import { MonitoringAgentService } from './monitoring-agent.service';
import type { TelemetryProviderRepository } from './telemetry-provider.repository';

/** Sends reports to the monitoring agent. A failure there never reaches the caller. */
@Injectable({ providedIn: 'root' })
export class TelemetryProviderService implements TelemetryProviderRepository {
  private readonly agent = inject(MonitoringAgentService);

  reportError(error: ErrorReport): void {
    tell(this.agent.sides().page, 'reportError', error);
  }

  sendBizEvent(type: string, fields: object): void {
    tell(this.agent.sides().business, 'sendBizEvent', type, fields);
  }

  identifyUser(value: unknown): void {
    tell(this.agent.sides().page, 'identifyUser', value);
  }
}

function tell<Side extends object>(side: Side | undefined, operation: keyof Side & string, ...args: unknown[]): void {
  const call = side?.[operation];
  if (typeof call !== 'function') return console.error(`Monitoring takes no ${operation}`);
  console.debug(`Monitoring: ${operation}`, args.at(-1));
  try {
    call.apply(side, args);
  } catch (failure) {
    console.error(`Monitoring failed at ${operation}`, failure);
  }
}
