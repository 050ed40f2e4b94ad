import type { Outline } from '@bank/outline';

/** One kind of notice that the user can switch off. */
export interface AlertSetting {
  readonly configurationType?: string;
  readonly active?: boolean;
}

export interface AlertSettings {
  readonly configurationAlert: readonly AlertSetting[];
}

export const ALERT_SETTINGS: Outline<AlertSettings> = { configurationAlert: [{}] };
