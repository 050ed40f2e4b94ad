import type { MonitoringAgent } from './monitoring-agent.model';
import type {
  CertificatePinPlugin,
  CollectorNative,
  DigipassPlugin,
  DigitalBankingPlugin,
  FaceCapturePlugin,
} from './shell-plugins.model';

export type StopListening = () => void;

/** What a phone reports by itself and a browser does not. */
export interface PhoneEvents {
  readonly 'app-state': { readonly isActive: boolean };
  readonly 'app-url-open': { readonly url: string };
}

/** What plays the phone in a browser. Where a member is missing, the app gets what a plain browser can answer. */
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
