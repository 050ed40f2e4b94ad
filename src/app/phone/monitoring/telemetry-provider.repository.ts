import type { ErrorReport } from '../stand-ins/error-report';

/** Reports failures, outcomes and the signed-in user to monitoring. The app doesn't wait for it. */
export abstract class TelemetryProviderRepository {
  abstract reportError(error: ErrorReport): void;
  abstract sendBizEvent(type: string, fields: object): void;
  abstract identifyUser(value: unknown): void;
}
