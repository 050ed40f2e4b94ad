import { inject, Injectable } from '@angular/core';
import type { ProductMonitor } from '@bank/product/product-detail';
import { MonitorService } from '@phone/device/monitor.service';

/** Device-risk data as it goes out with a look at an account. Without any the user sees the account all the same. */
@Injectable({ providedIn: 'root' })
export class ProductMonitorService {
  private readonly monitor = inject(MonitorService);

  async params(): Promise<ProductMonitor> {
    return { monitor: riskText(await this.monitor.monitorResponse()), sendPM: true };
  }
}

/** The phone gives a text or a record; the bank takes a text, and no place that is empty. */
function riskText(data: unknown): string {
  if (!data) return '';
  const text = typeof data === 'string' ? data : JSON.stringify(data);
  try {
    const { Geoip, ...others } = JSON.parse(text) as { Geoip?: unknown };
    return Geoip ? text : JSON.stringify(others);
  } catch {
    return text;
  }
}
