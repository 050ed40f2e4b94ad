/** One step of opening a new company's account at the bank. */
export interface OnboardingTray {
  readonly trayName?: string;
  readonly trayStatus?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly createdDate?: string;
  readonly powerObservationCode?: string | null;
}
