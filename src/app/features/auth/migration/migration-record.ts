import type { CustomerDocument, MigrationForm } from '@bank/customer/update-profile-request';

/** What the user has entered to change from the card to a document. The confirmation sends it. */
export interface MigrationRecord {
  readonly document: CustomerDocument & {
    /** False for a further company of a user who has already changed. Such a user needs no new password. */
    readonly firtsMigration: boolean;
    /** Only a further company needs it. */
    readonly userType?: number;
  };
  readonly forms: MigrationForm & { readonly authorizedData: boolean };
  readonly hasToken: boolean;
  /** This phone is the user's digital token. */
  readonly isDeviceAffiliated: boolean;
}

/** The profile's data, to find out what the user has changed. */
export interface KnownData {
  readonly name?: string;
  readonly numberDocument?: string;
  readonly email?: string;
  readonly phone?: string;
}
