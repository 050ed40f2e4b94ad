import { needed, type Outline } from '@bank/outline';

/** A selfie, and whose face it should show. Unknown members are left out. */
export interface FaceCheckRequest {
  readonly address: string;
  readonly device: {
    readonly deviceId?: string | null;
    readonly ip: string;
    readonly latitude: string;
    readonly longitude: string;
    readonly macAddress: string;
  };
  readonly face: { readonly imageQuality?: string; readonly templateSelfie?: string };
  readonly firstName?: string;
  readonly identityDocument: { readonly number: string; readonly type: string; readonly expirationDate: string };
  readonly lastName?: string;
  readonly event?: boolean;
}

/** Makes the phone the digital token of the person on the selfie. */
export interface FaceEnrolmentRequest extends FaceCheckRequest {
  readonly termsAndConditions?: boolean | undefined;
  readonly autoUnassign?: boolean | undefined;
}

/** `token` is the activation code of the digital token. */
export interface FaceEnrolment {
  readonly user: { readonly token: string; readonly serialNumber: string };
}

/** Without them the phone can't become a token. */
export const FACE_ENROLMENT: Outline<FaceEnrolment> = { user: { token: needed(), serialNumber: needed() } };
