import { inject } from '@angular/core';
import { StorageService } from '@phone/storage/storage.service';
import { SessionStorageService } from './session-storage.service';

/** A value that is not stored and one stored as null mean the same. */
type Read<Data, Name extends keyof Data> = { readonly [Key in Name]?: NonNullable<Data[Key]> };

/** The data that the pages of a flow share, by name. Nothing of it is left for the next user. */
export abstract class FlowData<Data extends object> {
  private readonly storage = inject(StorageService);
  private readonly sessionStorage = inject(SessionStorageService);

  /** The storage key of each value. */
  protected abstract readonly keys: Readonly<Record<keyof Data, string>>;

  async read<Name extends keyof Data>(...names: readonly Name[]): Promise<Read<Data, Name>> {
    const values = await Promise.all(names.map((name) => this.storage.get(this.keys[name])));
    return Object.fromEntries(names.map((name, at) => [name, values[at] ?? undefined])) as Read<Data, Name>;
  }

  /** Answers false when the session has ended. */
  keep(data: { readonly [Name in keyof Data]?: Data[Name] | null }): Promise<boolean> {
    const entries = Object.entries(data) as [keyof Data, unknown][];
    return this.sessionStorage.keep(
      Object.fromEntries(entries.map(([name, value]) => [this.keys[name], value ?? null])),
    );
  }

  async forget(...names: readonly (keyof Data)[]): Promise<void> {
    await Promise.all(names.map((name) => this.storage.remove(this.keys[name])));
  }
}
