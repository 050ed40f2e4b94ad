import type { ErrorReport } from './error-report';

/** The bank's monitoring agent has three sides; each comes with a script or plugin of its own and may be missing. */
export interface MonitoringAgent {
  readonly page?: {
    reportError(error: ErrorReport): void;
    identifyUser(id: unknown): void;
  };
  readonly business?: {
    sendBizEvent(type: string, fields: object): void;
  };
  readonly mobile?: {
    endVisit(done: () => void, failed: () => void): void;
  };
}
