import type { ErrorReport } from './error-report';

/** The three parts of the bank's monitoring agent. Each has its own script or plugin, which may be missing. */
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
