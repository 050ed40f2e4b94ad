import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { balancesReset, exchangeByCompanyReset, productReset } from '@bank/store/home.actions';
import { countriesReset, frequentTransferReset } from '@bank/store/transfer.actions';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import {
  CHECK_FIRST_LOGIN,
  DOCUMENT_REMEMBER,
  INACTIVEONB,
  SECURITY_MASK,
  SESSION,
  SUGGESTIONS_MODAL_WAS_SHOWN,
  TOKEN,
  VALIDATEPOPOVER,
} from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from './data.service';
import { MainGeneralService } from './main-general.service';

interface SuggestionsRecord {
  readonly data: readonly { readonly sentReply: unknown; readonly modalWasShown: unknown }[];
}

/** A value that outlives a session: what is written back, or nothing when it shall go. */
interface Survivor {
  readonly key: string;
  readonly keep: (value: unknown) => unknown;
}

const whenTrue = (value: unknown): unknown => value || undefined;
const asRead = (value: unknown): unknown => value;

const SURVIVORS: readonly Survivor[] = [
  { key: SESSION.hasDigitalToken, keep: whenTrue },
  { key: CHECK_FIRST_LOGIN, keep: whenTrue },
  { key: DOCUMENT_REMEMBER, keep: whenTrue },
  { key: SUGGESTIONS_MODAL_WAS_SHOWN, keep: suggestionsForNextSession },
  { key: VALIDATEPOPOVER, keep: whenTrue },
  { key: SECURITY_MASK, keep: asRead },
];

/** A suggestion that was answered is not asked again; one that was only shown is. */
function suggestionsForNextSession(record: unknown): unknown {
  const { data } = (record ?? {}) as Partial<SuggestionsRecord>;
  if (!Array.isArray(data)) return undefined;
  return {
    ...(record as SuggestionsRecord),
    data: data.map((entry) => ({ ...entry, modalWasShown: entry.sentReply })),
  };
}

/** Wipes what a session leaves on the phone, except the few values that belong to the phone. */
@Injectable({ providedIn: 'root' })
export class SessionService {
  private readonly storage = inject(StorageService);
  private readonly preferences = inject(PhonePreferencesService);
  private readonly store = inject(Store);
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly dataService = inject(DataService);
  private queue: Promise<unknown> = Promise.resolve();

  /**
   * Answers whether every step ran; the session's traces are gone either way. `spared` are keys of values that the next
   * sign-in has brought along.
   */
  clear(spared: readonly string[] = []): Promise<boolean> {
    const survivors = [...SURVIVORS, ...spared.map((key) => ({ key, keep: whenTrue }))];
    return this.inTurn(() => this.wipe(survivors));
  }

  /**
   * Runs what reads and then writes the stored session, one after the other: a second clearing would
   * lose what the first is about to write back, and a renewed token could land in an emptied store.
   */
  inTurn<T>(task: () => Promise<T>): Promise<T> {
    const run = this.queue.then(task);
    this.queue = run.catch(() => undefined);
    return run;
  }

  /**
   * Stores what belongs to the session, by key. Once the session has ended nothing is written: it would outlive the
   * clearing and meet the next user.
   */
  keep(values: Readonly<Record<string, unknown>>): Promise<boolean> {
    return this.inTurn(async () => {
      if (!(await this.storage.get(TOKEN))) return false;
      const entries = Object.entries(values);
      const written = await Promise.all(entries.map(([key, value]) => this.storage.set(key, value)));
      return written.every(Boolean);
    });
  }

  private async wipe(survivors: readonly Survivor[]): Promise<boolean> {
    this.mainGeneral.activeMoneyExchange = false;
    this.mainGeneral.activeTransfersWithCVD = false;
    const values = await Promise.all(survivors.map(({ key }) => this.storage.get(key)));

    const reset = await succeeds(() => {
      this.store.dispatch(countriesReset());
      this.store.dispatch(productReset());
      this.store.dispatch(balancesReset());
      this.store.dispatch(exchangeByCompanyReset());
      this.store.dispatch(frequentTransferReset({ validate: 'all' }));
    });
    const emptied = await this.storage.clear();
    // Only now: a renewal or a return to the app may have counted down to the old token's end until here.
    this.dataService.expiredToken = null;
    const asked = await succeeds(() => this.preferences.set(INACTIVEONB, 'false'));

    const kept = survivors.map(({ key, keep }, index) => ({ key, value: keep(values[index]) }));
    const written = await Promise.all(
      kept.filter(({ value }) => value !== undefined).map(({ key, value }) => this.storage.set(key, value)),
    );
    return reset && emptied && asked && written.every(Boolean);
  }
}

async function succeeds(step: () => unknown): Promise<boolean> {
  try {
    await step();
    return true;
  } catch {
    return false;
  }
}
