import { Injectable, inject } from '@angular/core';
import type { ErrorReport } from '../stand-ins/error-report';
import { TelemetryProviderRepository } from './telemetry-provider.repository';

@Injectable({ providedIn: 'root' })
export class TelemetryProviderUsecase {
  private readonly repository = inject(TelemetryProviderRepository);

  reportError(error: ErrorReport): void {
    this.repository.reportError(error);
  }

  sendBizEvent(type: string, fields: object): void {
    this.repository.sendBizEvent(type, fields);
  }

  identifyUser(value: unknown): void {
    this.repository.identifyUser(value);
  }
}
