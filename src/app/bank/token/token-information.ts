/** A token of the user: a physical device or a phone. */
export interface UserToken {
  readonly type: 'HARD' | 'DIGITAL';
  readonly status?: string;
  readonly serialNumber?: string;
  readonly observation?: string | null;
}

/** Tells the bank that the phone is now the digital token. Missing consents are left out. */
export interface AffiliateTokenRequest {
  readonly derivationCode: string;
  readonly monitor: { readonly event: string; readonly data: unknown };
  readonly autoUnassign?: boolean | undefined;
  readonly termsAndConditions?: boolean | undefined;
}
