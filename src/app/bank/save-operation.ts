/** The phone on which an operation was entered. */
export interface DeviceEvidence {
  readonly deviceType: string | null;
  readonly deviceModel: string | null;
}

/** The app doesn't fill these members, but the bank expects them. */
export const EMPTY_CLIENT = { operativeSystem: '', browser: '', location: '', ipAddress: '' } as const;

export const EMPTY_AUTHORIZATION = { idCombination: '' } as const;
