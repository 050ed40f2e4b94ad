import { Injectable } from '@angular/core';
import { MIGRATION, SESSION, TOKEN_AUTO_UNASSIGN, TOKEN_TERMS_CONDITIONS } from '@phone/storage/storage-keys.constants';
import { FlowData } from '@session/flow-data';

/** "company": this phone is another user's token. "device": the user already has a token, on this phone or another. */
export type TokenObstacle = 'company' | 'device' | '';

interface Affiliation {
  readonly termsAndConditions: boolean;
  /** The user agrees to lose the present token. */
  readonly autoUnassign: boolean;
  /** The home's banner has already looked for an obstacle. */
  readonly isChecked: boolean;
  readonly errorType: TokenObstacle;
  /** A user who is changing from the card to a document has come here, and is led back there. */
  readonly isMigrating: boolean;
}

/** What the pages of the digital token's affiliation share, also with those that lead to it. */
@Injectable({ providedIn: 'root' })
export class AffiliationData extends FlowData<Affiliation> {
  protected readonly keys = {
    termsAndConditions: TOKEN_TERMS_CONDITIONS,
    autoUnassign: TOKEN_AUTO_UNASSIGN,
    isChecked: SESSION.bannerActive,
    errorType: SESSION.errorTokenType,
    isMigrating: MIGRATION.migrationVkt,
  };
}
