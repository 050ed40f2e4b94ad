import type { ErrorReport } from '../stand-ins/error-report';

/** Tells monitoring about failures, outcomes and the signed-in user. Nobody waits for it. */
export abstract class TelemetryProviderRepository {
  abstract reportError(error: ErrorReport): void;
  abstract sendBizEvent(type: string, fields: object): void;
  abstract identifyUser(value: unknown): void;
}
