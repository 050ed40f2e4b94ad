/** The phone that an operation was entered on. */
export interface DeviceEvidence {
  readonly deviceType: string | null;
  readonly deviceModel: string | null;
}

/** What the app never tells of its user's machine. The bank still expects the members. */
export const EMPTY_CLIENT = { operativeSystem: '', browser: '', location: '', ipAddress: '' } as const;

export const EMPTY_AUTHORIZATION = { idCombination: '' } as const;
