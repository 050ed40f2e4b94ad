import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';
import { shellPlugin } from './stand-ins/shell-plugin';
import type { FaceCapturePlugin, FaceCaptureResult } from './stand-ins/shell-plugins.model';
import { STAND_INS } from './stand-ins/stand-ins.token';

/** File with the texts and pictures of the capture, part of the plugin. */
export const SELPHI_RESOURCES_PATH = 'selphi-resources.zip';

/** Takes a selfie and checks that it shows a living person, not a picture. */
@Injectable({ providedIn: 'root' })
export class SelphiPluginService {
  private readonly platform = inject(PlatformService);
  private readonly standIn = inject(STAND_INS).faceCapture;
  private opened = false;

  /** Whether the camera is open. It covers the app. */
  get isOpen(): boolean {
    return this.opened;
  }

  /** Undefined when this device can't take a selfie. */
  async launchSelphiExtraction(): Promise<FaceCaptureResult | undefined> {
    this.opened = true;
    try {
      return await this.extract();
    } finally {
      this.opened = false;
    }
  }

  /** Checks without asking the user. On Android only the result of the capture shows it. */
  async checkPermissionDenied(): Promise<boolean> {
    if (!this.platform.ios) return false;
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.checkPermissions()).camera === 'denied';
  }

  private async extract(): Promise<FaceCaptureResult | undefined> {
    const plugin = this.platform.native ? (await shellPlugin<FaceCapturePlugin>('Selphi'))?.plugin : this.standIn;
    return plugin?.startExtraction({
      debug: false,
      livenessMode: 'PASSIVE',
      resourcesPath: SELPHI_RESOURCES_PATH,
      templateRawOptimized: true,
      sceneTimeout: 60,
      showResultAfterCapture: false,
      tutorial: false,
      locale: 'es',
    });
  }
}
