import { inject, Injectable } from '@angular/core';
import { MonitorService } from '@phone/device/monitor.service';
import { MessageHelper } from '@session/errors/message.helper';
import { AlertService } from '@ui/dialogs/alert.service';

/** The device-risk data that the bank wants with a sign-in or a new password. */
@Injectable({ providedIn: 'root' })
export class RiskDataService {
  private readonly monitor = inject(MonitorService);
  private readonly alerts = inject(AlertService);

  /** Shows a dialog when there is none. Then nothing may be sent. */
  async read(): Promise<unknown> {
    const data = await this.monitor.monitorResponse();
    if (!data) void this.alerts.warn(MessageHelper.get());
    return data;
  }
}
