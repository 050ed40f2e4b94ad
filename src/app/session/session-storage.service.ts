import { inject, Injectable } from '@angular/core';
import { OpenSession } from '@bank/open-session';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { taskQueue } from '@shared/helpers/task-queue';

/** Stores the data of a session, so that nothing of it is left for the next user. */
@Injectable({ providedIn: 'root' })
export class SessionStorageService {
  private readonly storage = inject(StorageService);
  private readonly openSession = inject(OpenSession);

  /**
   * Runs tasks that read and then write the stored session one after the other. Otherwise a second sign-out could lose
   * the values that the first one still has to write, or a renewed token could be stored after a sign-out.
   */
  readonly inTurn = taskQueue();

  /**
   * Stores values by key. After the end of the session it stores nothing and answers false, because the next user would
   * get the values.
   */
  keep(values: Readonly<Record<string, unknown>>): Promise<boolean> {
    const isOpen = this.openSession.remember();
    return this.inTurn(async () => {
      if (!isOpen() || !(await this.storage.get(TOKEN))) return false;
      const entries = Object.entries(values);
      // Also what a full phone refuses can be read until the session ends.
      await Promise.all(entries.map(([key, value]) => this.storage.set(key, value)));
      return true;
    });
  }
}
