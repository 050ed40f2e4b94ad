import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';
import type { StopListening } from './stand-ins/stand-ins.model';

@Injectable({ providedIn: 'root' })
export class PhoneNetworkService {
  private readonly native = inject(PlatformService).native;

  async connected(): Promise<boolean> {
    if (!this.native) return navigator.onLine;
    const { Network } = await import('@capacitor/network');
    return (await Network.getStatus()).connected;
  }

  async onChange(listener: (connected: boolean) => void): Promise<StopListening> {
    if (this.native) {
      const { Network } = await import('@capacitor/network');
      const handle = await Network.addListener('networkStatusChange', ({ connected }) => listener(connected));
      return () => void handle.remove();
    }
    const stop = new AbortController();
    addEventListener('online', () => listener(true), { signal: stop.signal });
    addEventListener('offline', () => listener(false), { signal: stop.signal });
    return () => stop.abort();
  }
}
