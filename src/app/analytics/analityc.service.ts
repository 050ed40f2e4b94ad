import { Injectable, inject } from '@angular/core';
import type { AnalitycRepository } from './analityc.repository';
import { AnalyticsTagService } from './analytics-tag.service';

@Injectable()
export class AnalitycService implements AnalitycRepository {
  private readonly tag = inject(AnalyticsTagService);

  general(event: string, general: object): void {
    this.datalayerPush({ event, general });
  }

  formSubmit(event: string, formSubmit: object): void {
    this.datalayerPush({ event, formSubmit });
  }

  formSubmitFull(event: string, formSubmit: object): void {
    this.formSubmit(event, formSubmit);
  }

  action(event: string, action: object): void {
    this.datalayerPush({ event, action });
  }

  actionFull(event: string, action: object): void {
    this.action(event, action);
  }

  view(event: string, view: object): void {
    this.datalayerPush({ event, view });
  }

  viewFull(event: string, view: object): void {
    this.view(event, view);
  }

  user(event: string, user: object, action: object): void {
    this.datalayerPush({ event, user, action });
  }

  trackAction(event: string, action: object): void {
    this.action(event, action);
  }

  datalayerPush(data: object): void {
    this.tag.push(data);
  }
}
