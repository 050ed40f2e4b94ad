import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { balancesReset, productReset } from '@bank/store/home.actions';
import { countriesReset, frequentTransferReset } from '@bank/store/transfer.actions';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import {
  CHECK_FIRST_LOGIN,
  DOCUMENT_REMEMBER,
  INACTIVEONB,
  type PHONE_KEYS,
  SECURITY_MASK,
  SESSION,
  SUGGESTIONS_MODAL_WAS_SHOWN,
  VALIDATEPOPOVER,
} from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { attempt } from '@shared/helpers/attempt';
import { DataService } from './data.service';
import { MainGeneralService } from './main-general.service';
import { SessionStorageService } from './session-storage.service';

/** Gives the value for the next session, or `undefined` to delete it. */
type Keep = (value: unknown) => unknown;

const whenTrue: Keep = (value) => value || undefined;

const SURVIVORS: Record<(typeof PHONE_KEYS)[number], Keep> = {
  [SESSION.hasDigitalToken]: whenTrue,
  [SESSION.digitalTokenSerial]: whenTrue,
  [CHECK_FIRST_LOGIN]: whenTrue,
  [DOCUMENT_REMEMBER]: whenTrue,
  [SUGGESTIONS_MODAL_WAS_SHOWN]: forNextSession,
  [VALIDATEPOPOVER]: whenTrue,
  [SECURITY_MASK]: (value) => value,
};

interface Suggestions {
  readonly data: readonly { readonly sentReply: unknown; readonly modalWasShown: unknown }[];
}

/** A suggestion that the user has answered counts as shown. The others are shown again. */
function forNextSession(record: unknown): unknown {
  const { data } = (record ?? {}) as Partial<Suggestions>;
  if (!Array.isArray(data)) return undefined;
  const rows = data.filter(Boolean).map((entry) => ({ ...entry, modalWasShown: entry.sentReply }));
  return { ...(record as Suggestions), data: rows };
}

/** Deletes the data of a session at its end. */
@Injectable({ providedIn: 'root' })
export class SessionService {
  private readonly storage = inject(StorageService);
  private readonly preferences = inject(PhonePreferencesService);
  private readonly store = inject(Store);
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly dataService = inject(DataService);
  private readonly sessionStorage = inject(SessionStorageService);

  /**
   * Deletes the session's data, except the few values that belong to the phone. Answers whether all steps worked.
   * `spared` are keys of values for the next sign-in.
   */
  clear(spared: readonly string[] = []): Promise<boolean> {
    const survivors = [...Object.entries(SURVIVORS), ...spared.map((key) => [key, whenTrue] as const)];
    return this.sessionStorage.inTurn(() => this.wipe(survivors));
  }

  private async wipe(survivors: readonly (readonly [key: string, keep: Keep])[]): Promise<boolean> {
    this.mainGeneral.activeMoneyExchange = false;
    this.mainGeneral.activeTransfersWithCVD = false;
    this.mainGeneral.activeDiscover.set(false);
    const kept = await Promise.all(
      survivors.map(async ([key, keep]) => ({ key, value: keep(await this.storage.get(key)) })),
    );

    const reset = await succeeds(() => {
      this.store.dispatch(countriesReset());
      this.store.dispatch(productReset());
      this.store.dispatch(balancesReset());
      this.store.dispatch(frequentTransferReset({ validate: 'all' }));
    });
    const emptied = await this.storage.clear();
    // Reset last, because a renewal may have started a countdown in the meantime.
    this.dataService.expiredToken = null;

    const written = await Promise.all(
      kept.filter(({ value }) => value !== undefined).map(({ key, value }) => this.storage.set(key, value)),
    );
    // Last, because the phone may never answer.
    await this.preferences.set(INACTIVEONB, 'false');
    return reset && emptied && written.every(Boolean);
  }
}

async function succeeds(step: () => unknown): Promise<boolean> {
  const done = await attempt(async () => {
    await step();
    return true;
  });
  return done ?? false;
}
