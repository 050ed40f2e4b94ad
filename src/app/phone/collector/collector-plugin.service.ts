import { Injectable, inject } from '@angular/core';
import { environment } from '@env';
import { PhoneDeviceService } from '../device/phone-device.service';
import { PlatformService } from '../platform.service';
import { shellPlugin } from '../stand-ins/shell-plugin';
import type { CollectorNative } from '../stand-ins/shell-plugins.model';
import { STAND_INS } from '../stand-ins/stand-ins.token';
import { initializeInput } from './input-collector';
import { initializeTouch } from './touch-collector';

const CSID = 'BIOMETRIC_BEHAVIOR_CSID';
const DEVICE_CHARACTERS = 20;

/**
 * Sends the user's behaviour to the bank's fraud detection. Requests contain the same session id (`csid`), so that the
 * bank can match both. Nothing here fails or makes the user wait.
 */
@Injectable({ providedIn: 'root' })
export class CollectorPluginService {
  private readonly device = inject(PhoneDeviceService);
  private readonly native = inject(PlatformService).native;
  private readonly standIn = inject(STAND_INS).collector;

  /** Call once, at start-up. Without the collector there is no session id. */
  async initializeCollectorPlugin(): Promise<void> {
    const { baseUrl, cid } = environment.collector;
    if (!(await this.ask((plugin) => plugin.initialize({ baseUrl, cid })))) return;
    void this.ask(startCollecting);
    void this.setCSID();
  }

  /** Makes a new session id for the next user. Without the phone's identifier the old one stays. */
  async setCSID(): Promise<void> {
    try {
      const csid = (await this.device.identifier()).slice(0, DEVICE_CHARACTERS) + Date.now();
      sessionStorage.setItem(CSID, csid);
      await this.ask((plugin) => plugin.setCsid({ csid }));
    } catch {
      return;
    }
  }

  getCSID(): string | null {
    return sessionStorage.getItem(CSID);
  }

  /** Reports the sensitive step that the user has reached, for example "ZOVA_LOGIN". */
  sendContext(context: string): void {
    void this.ask((plugin) => plugin.sendContext({ context }));
  }

  setUserId(userId: string): void {
    void this.ask((plugin) => plugin.setUserId({ userId }));
  }

  async collectorLogout(): Promise<void> {
    // Support looks for this line in a phone's log to find a sign-out.
    console.info('FRAUDE-LOGOUT');
    this.sendContext('ZOVA_LOGOUT');
    this.setUserId('');
    await this.setCSID();
  }

  /** Whether the call succeeded. True in a plain browser, which has no collector. */
  private async ask(call: (plugin: CollectorNative) => Promise<void>): Promise<boolean> {
    try {
      const shell = this.native ? await shellPlugin<CollectorNative>('Collector') : undefined;
      if (shell === null) return false;
      const plugin = shell?.plugin ?? this.standIn;
      if (plugin) await call(plugin);
      return true;
    } catch {
      return false;
    }
  }
}

async function startCollecting(plugin: CollectorNative): Promise<void> {
  const configuration = await plugin.start();
  const ignoreFailure = (): void => undefined;
  if (configuration?.enableInput) {
    initializeInput({ listener: (input) => void plugin.sendInputEvents(input).catch(ignoreFailure) });
  }
  if (configuration?.enableTouch) {
    initializeTouch({
      listener: (touches) => touches.forEach((touch) => void plugin.sendTouchEvents(touch).catch(ignoreFailure)),
    });
  }
}
