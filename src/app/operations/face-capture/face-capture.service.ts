import { inject, Injectable } from '@angular/core';
import type { FaceCheckRequest } from '@bank/customer/face-check';
import { SelphiPluginService } from '@phone/selphi-plugin.service';
import { DataService } from '@session/data.service';
import { attempt } from '@shared/helpers/attempt';
import type { MessageEntry } from '@shared/texts/alert.types';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import type { Visit } from '@ui/page/visit';

const FINISHED = { success: 1, error: 2, cancelled: 3, timeout: 4 } as const;
const NO_PERMISSION = '3';

type Face = Required<FaceCheckRequest['face']>;

/** The page that asks for a selfie. */
export interface FaceCaptureStep {
  /** A selfie that ends after the page was left is ignored. */
  readonly visit: Visit;
  /** Makes the page usable again. Called before a dialog opens, because a dialog may never answer. */
  readonly release: () => void;
  /** Result of a capture without permission for the camera. */
  readonly cameraRefused?: () => void;
}

/**
 * Takes selfies for identity checks. A page disables its button, asks for the selfie and sends it:
 *
 *     this.busy.set(true);
 *     const face = await this.faceCapture.take({ visit: this.visit, release: () => this.busy.set(false) });
 *     if (face) this.send(this.faceCapture.request(face, numberDocument, fullName));
 *
 * Without a selfie there is nothing left to do: the user has seen the reason or has cancelled, and the page is usable
 * again. Such pages also use `qno-biometric-data-card` and `qno-identity-waiting`, which are beside this file.
 */
@Injectable({ providedIn: 'root' })
export class FaceCaptureService {
  private readonly selphi = inject(SelphiPluginService);
  private readonly dataService = inject(DataService);
  private readonly alerts = inject(AlertService);

  async take(step: FaceCaptureStep): Promise<Face | undefined> {
    const { twoFactorPermissionError, twoFactorStatusTimeout } = MESSAGE_SESSION;
    if (await this.isCameraDenied()) return this.tell(twoFactorPermissionError, step);
    const capture = await this.selphi.launchSelphiExtraction().catch(() => undefined);
    if (!step.visit.isShown) return undefined;

    const { finishStatus, errorType, bestImage: imageQuality, templateRaw: templateSelfie } = capture ?? {};
    if (finishStatus === FINISHED.success && imageQuality && templateSelfie) return { imageQuality, templateSelfie };
    if (finishStatus === FINISHED.timeout) return this.tell(twoFactorStatusTimeout, step);
    if (finishStatus === FINISHED.error && errorType === NO_PERMISSION) {
      step.cameraRefused?.();
      return this.tell(twoFactorPermissionError, step);
    }
    if (finishStatus === FINISHED.cancelled) step.release();
    else await this.tellFailure(step);
    return undefined;
  }

  /** Shows the error of a failed check, or that the permission for the camera is missing. */
  async tellFailure(step: Pick<FaceCaptureStep, 'release'>): Promise<void> {
    const { twoFactorPermissionError, twoFactorError } = MESSAGE_SESSION;
    await this.tell((await this.isCameraDenied()) ? twoFactorPermissionError : twoFactorError, step);
  }

  /** The selfie and whose face it should show. Some requests add a member at the end. */
  request(face: Face, numberDocument: string, fullName?: string): FaceCheckRequest {
    return {
      address: '',
      // The bank expects this fixed address.
      device: {
        deviceId: this.dataService.deviceId,
        ip: '',
        latitude: '',
        longitude: '',
        macAddress: 'a3:br:er:5t',
      },
      face,
      firstName: fullName,
      identityDocument: { number: numberDocument, type: 'DNI', expirationDate: '' },
      lastName: fullName,
    };
  }

  private async isCameraDenied(): Promise<boolean> {
    return (await attempt(() => this.selphi.checkPermissionDenied())) ?? false;
  }

  private async tell(message: MessageEntry, { release }: Pick<FaceCaptureStep, 'release'>): Promise<undefined> {
    release();
    await this.alerts.warn(message);
  }
}
