/** Plugins that only the bank's native app has. Every call takes one record. */

export interface PinAnswer {
  readonly fingerprintMatched?: boolean;
}

export interface CertificatePinPlugin {
  /** Compares the certificate of the server at `origin` with a SHA-256 fingerprint. */
  check(request: { readonly origin: string; readonly fingerprint: string }): Promise<PinAnswer>;
}

export interface TokenStore {
  readonly salt: string;
  readonly storageName: string;
}

export interface TokenRegistration extends TokenStore {
  readonly staticVector: string;
  readonly serialNumber: string;
  readonly activationCode: string;
  readonly userId: string;
}

/** JSON text with `status`, `body` and, for a code, `date`. */
export interface TokenAnswer {
  readonly answer: string;
}

export interface DigipassPlugin {
  register(registration: TokenRegistration): Promise<TokenAnswer>;
  unregister(store: TokenStore): Promise<TokenAnswer>;
  checkRegistry(store: TokenStore): Promise<TokenAnswer>;
  checkRegistryWithUser(store: TokenStore & { readonly userId: string }): Promise<TokenAnswer>;
  generateOTP(store: TokenStore): Promise<TokenAnswer>;
}

export interface DigitalBankingPlugin {
  /** Device-risk data for the bank. The app doesn't read it. */
  getData(): Promise<unknown>;
}

export interface FaceCaptureOptions {
  readonly debug: boolean;
  readonly livenessMode: 'PASSIVE';
  readonly resourcesPath: string;
  readonly templateRawOptimized: boolean;
  /** Seconds. */
  readonly sceneTimeout: number;
  readonly showResultAfterCapture: boolean;
  readonly tutorial: boolean;
  readonly locale: string;
}

export interface FaceCaptureResult {
  /** 1 finished, 2 error, 3 cancelled by the user, 4 out of time. */
  readonly finishStatus: number;
  /** Number of the error as text; "3": the camera permission is missing. */
  readonly errorType?: string;
  /** Base64. */
  readonly bestImage?: string;
  readonly templateRaw?: string;
}

export interface FaceCapturePlugin {
  startExtraction(options: FaceCaptureOptions): Promise<FaceCaptureResult>;
}

export interface TouchRecord {
  readonly x: number;
  readonly y: number;
  readonly ah: number;
  readonly fh: number;
  readonly diffX: number;
  readonly diffY: number;
  readonly size: number;
  readonly pressure: number;
  readonly actionMasked: number;
  readonly actionIndex: number;
}

export interface InputRecord {
  readonly eventType: number;
  readonly elementId: string;
  readonly elementName: string;
  readonly inputType: number;
  readonly sourceClassName: string;
  readonly inputText: string;
}

export interface CollectorConfiguration {
  readonly enableInput: boolean;
  readonly enableTouch: boolean;
}

/** Collects the user's behaviour for the bank's fraud detection. */
export interface CollectorNative {
  initialize(service: { readonly baseUrl: string; readonly cid: string }): Promise<void>;
  start(): Promise<CollectorConfiguration | undefined>;
  setCsid(session: { readonly csid: string }): Promise<void>;
  setUserId(user: { readonly userId: string }): Promise<void>;
  sendContext(step: { readonly context: string }): Promise<void>;
  sendTouchEvents(touch: TouchRecord): Promise<void>;
  sendInputEvents(input: InputRecord): Promise<void>;
}

/** Registration for push messages. Without its members, the installation isn't registered yet. */
export interface PushRegistration {
  readonly userId?: string;
  readonly channelId?: string;
}

export interface PushPlugin {
  getRegistration(): Promise<PushRegistration>;
}

export interface DeepLinkNative {
  removeAllListeners(): Promise<void>;
}
