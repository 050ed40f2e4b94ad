/** One desk of the bank that a new company's papers pass. */
export interface OnboardingTray {
  readonly trayName: string;
  readonly trayStatus: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly createdDate: string;
  readonly powerObservationCode?: string | null;
}
