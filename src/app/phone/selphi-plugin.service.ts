import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';
import { shellPlugin } from './stand-ins/shell-plugin';
import type { FaceCapturePlugin, FaceCaptureResult } from './stand-ins/shell-plugins.model';
import { STAND_INS } from './stand-ins/stand-ins.token';

/** Bundle with the texts and pictures of the capture; it comes with the plugin. */
export const SELPHI_RESOURCES_PATH = 'selphi-resources.zip';

/** Takes a selfie and makes sure that a living person stands before the phone. */
@Injectable({ providedIn: 'root' })
export class SelphiPluginService {
  private readonly platform = inject(PlatformService);
  private readonly standIn = inject(STAND_INS).faceCapture;

  /** Answers nothing where no face can be captured. */
  async launchSelphiExtraction(): Promise<FaceCaptureResult | undefined> {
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

  /** Looks without asking the user. Only iOS can tell before the capture; Android tells through its result. */
  async checkPermissionDenied(): Promise<boolean> {
    if (!this.platform.ios) return false;
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.checkPermissions()).camera === 'denied';
  }
}
