import { inject, Injectable } from '@angular/core';
import type { ProductMonitor } from '@bank/product/product-detail';
import { MonitorService } from '@phone/device/monitor.service';

/** Device-risk data for the requests about an account. They also work without it. */
@Injectable({ providedIn: 'root' })
export class ProductMonitorService {
  private readonly monitor = inject(MonitorService);

  async params(): Promise<ProductMonitor> {
    return { monitor: riskText(await this.monitor.monitorResponse()), sendPM: true };
  }
}

/** The phone gives a text or a record. The bank accepts a text only, and no empty `Geoip`. */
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
