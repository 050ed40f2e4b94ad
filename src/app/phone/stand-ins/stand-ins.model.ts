import type { MonitoringAgent } from './monitoring-agent.model';
import type {
  CertificatePinPlugin,
  CollectorNative,
  DigipassPlugin,
  DigitalBankingPlugin,
  FaceCapturePlugin,
} from './shell-plugins.model';

export type StopListening = () => void;

/** Events of a phone that a browser doesn't have. */
export interface PhoneEvents {
  readonly 'app-state': { readonly isActive: boolean };
  readonly 'app-url-open': { readonly url: string };
}

/** Replaces the phone's plugins in a browser. When a member is missing, the app gets the plain browser's answer. */
export interface StandIns {
  readonly certificatePin?: CertificatePinPlugin;
  readonly digipass?: DigipassPlugin;
  readonly digitalBanking?: DigitalBankingPlugin;
  readonly faceCapture?: FaceCapturePlugin;
  readonly collector?: CollectorNative;
  readonly monitoring?: MonitoringAgent;
  readonly recaptcha?: (action: string) => Promise<string>;
  readonly listen?: <K extends keyof PhoneEvents>(name: K, listener: (event: PhoneEvents[K]) => void) => StopListening;
}
