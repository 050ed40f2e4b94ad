/*
 * Keeps the frequent transfers of the transfer home in one signal, filled from the store and
 * shortened after a deletion. `load` requests the lists and turns the loaded state into rows for
 * display. `delete` looks its row up in that same signal, so it works only once `load` has filled
 * it. After the bank has answered, it drops the row and requests that type again through the
 * store.
 */
import { inject, Injectable, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { defer, filter, map, type Observable, tap, throwError } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { frequentTransferRequest, frequentTransferReset } from '@bank/store/transfer.actions';
import { selectFrequent } from '@bank/store/transfer.reducer';
import type { FrequentTransfer } from '@bank/transfer/frequent-transfer';
import { TransferService } from '@bank/transfer/transfer.service';
import type { FrequentRow } from '@operations/frequents/frequent-list.component';
import type { TransferType } from '@shared/tables/transfer-types.constants';
import { TRANSFER_KINDS } from './transfer-kinds.constants';

type Kind = TransferType['code'];
type Lists = Readonly<Record<Kind, readonly FrequentRow<FrequentTransfer>[]>>;

/** The company's frequent transfers of all kinds, for the transfer home. */
@Injectable()
export class FrequentTransfersService {
  private readonly store = inject(Store);
  private readonly transferService = inject(TransferService);

  /** Undefined until the bank has given all three lists. */
  readonly lists = signal<Lists | undefined>(undefined);

  /**
   * Loads the lists, unless the store has them already, and follows their changes. Emits the error of a failed load.
   */
  load(): Observable<ApiFailure | undefined> {
    // The check for an old error and the request run on each subscription, not when `load` is
    // called.
    return defer(() => {
      // Otherwise the previous error would count as the answer.
      if (this.store.selectSignal(selectFrequent)().error)
        this.store.dispatch(frequentTransferReset({ validate: 'all' }));
      this.store.dispatch(frequentTransferRequest({ validate: 'all' }));
      return this.store.select(selectFrequent);
    }).pipe(
      filter(({ loaded }) => loaded),
      tap(({ data }) => {
        // An answer without one of the three lists leaves the signal as it is. Its error still
        // goes out below.
        if (!data?.third || !data.own || !data.abroad) return;
        this.lists.set({
          THIRD: (data.third.data ?? []).map(rowOf),
          OWN: (data.own.data ?? []).map(rowOf),
          ABROAD: (data.abroad.data ?? []).map(rowOf),
        });
      }),
      map(({ error }) => error),
    );
  }

  delete(kind: Kind, id: string): Observable<unknown> {
    // The bank has left out its id.
    if (!this.lists()?.[kind].find((row) => row.id === id)?.frequent.idFrequent) return throwError(() => ({}));
    const { transferService } = this;
    // The functions delay the call, so only the one for the chosen type runs and asks the bank.
    const request = {
      THIRD: () => transferService.deletefrequentThirdTransfers(id),
      OWN: () => transferService.deletefrequentOwnTransfers(id),
      ABROAD: () => transferService.deletefrequentTransferAbroad(id),
    }[kind];
    return request().pipe(
      tap(() => {
        const { validate } = TRANSFER_KINDS[kind];
        // The row goes before the new answer arrives, so that the deleted transfer can't be chosen
        // meanwhile.
        this.lists.update((lists) => lists && { ...lists, [kind]: lists[kind].filter((row) => row.id !== id) });
        this.store.dispatch(frequentTransferReset({ validate }));
        this.store.dispatch(frequentTransferRequest({ validate }));
      }),
    );
  }
}

function rowOf(frequent: FrequentTransfer, index: number): FrequentRow<FrequentTransfer> {
  const { idFrequent, nameFrequent, destinationAccountThird: third, destinationAccount, chargeProduct } = frequent;
  // A record without an id at index 2 gets the row id 'without id 2'. `delete` still refuses it,
  // because it checks `idFrequent` and not the row's own id.
  return {
    id: String(idFrequent || `without id ${index}`),
    name: nameFrequent || '-',
    number: third?.accountNumber || third?.cci || destinationAccount?.accountNumber || chargeProduct?.number,
    frequent,
  };
}
