/** A token of the user: a device of its own or a phone. */
export interface UserToken {
  readonly type: 'HARD' | 'DIGITAL';
  readonly status: string;
  readonly serialNumber: string;
  readonly observation?: string | null;
}

/** Tells the bank that the phone has taken the digital token. A consent that is not stored is left out. */
export interface AffiliateTokenRequest {
  readonly derivationCode: string;
  readonly monitor: { readonly event: string; readonly data: unknown };
  readonly autoUnassign?: boolean | undefined;
  readonly termsAndConditions?: boolean | undefined;
}
