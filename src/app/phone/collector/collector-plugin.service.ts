import { Injectable, inject } from '@angular/core';
import { environment } from '@env';
import { PhoneDeviceService } from '../device/phone-device.service';
import { CollectorPlugin } from './collector-plugin';

const CSID = 'BIOMETRIC_BEHAVIOR_CSID';
const DEVICE_CHARACTERS = 20;

/**
 * Sends the user's behaviour to the bank's fraud detection. Requests contain the same session id (`csid`), so that the
 * bank can match both. Nothing here fails or makes the user wait.
 */
@Injectable({ providedIn: 'root' })
export class CollectorPluginService {
  private readonly device = inject(PhoneDeviceService);
  private readonly plugin = inject(CollectorPlugin);

  /** Call once, at start-up. Without the collector there is no session id. */
  async initializeCollectorPlugin(): Promise<void> {
    const { baseUrl, cid } = environment.collector;
    if (!(await succeeds(this.plugin.initialize({ baseUrl, cid })))) return;
    void succeeds(this.plugin.start());
    void this.setCSID();
  }

  /** Makes a new session id for the next user. Without the phone's identifier the old one stays. */
  async setCSID(): Promise<void> {
    try {
      const csid = (await this.device.identifier()).slice(0, DEVICE_CHARACTERS) + Date.now();
      sessionStorage.setItem(CSID, csid);
      await this.plugin.setCsid({ csid });
    } catch {
      return;
    }
  }

  getCSID(): string | null {
    return sessionStorage.getItem(CSID);
  }

  /** Reports the sensitive step that the user has reached, for example "ZOVA_LOGIN". */
  sendContext(context: string): void {
    void succeeds(this.plugin.sendContext({ context }));
  }

  setUserId(userId: string): void {
    void succeeds(this.plugin.setUserId({ userId }));
  }

  async collectorLogout(): Promise<void> {
    // Support looks for this line in a phone's log to find a sign-out.
    console.info('FRAUDE-LOGOUT');
    this.sendContext('ZOVA_LOGOUT');
    this.setUserId('');
    await this.setCSID();
  }
}

const succeeds = (call: Promise<unknown>): Promise<boolean> =>
  call.then(
    () => true,
    () => false,
  );
