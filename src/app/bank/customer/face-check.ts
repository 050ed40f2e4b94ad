/** A face capture and whose face it should be. */
export interface FaceCheckRequest {
  readonly address: string;
  readonly device: {
    readonly deviceId: string;
    readonly ip: string;
    readonly latitude: string;
    readonly longitude: string;
    readonly macAddress: string;
  };
  readonly face: { readonly imageQuality?: string; readonly templateSelfie?: string };
  readonly firstName: string;
  readonly lastName: string;
  readonly identityDocument: { readonly number: string; readonly type: string; readonly expirationDate: string };
  readonly event?: boolean;
}

/** Makes the phone the token of the person whose face it is. */
export interface FaceEnrolmentRequest extends FaceCheckRequest {
  readonly termsAndConditions: boolean;
  readonly autoUnassign: boolean;
}

/** `token` is the activation code of the digital token. */
export interface FaceEnrolment {
  readonly user: { readonly token: string; readonly serialNumber: string };
}
