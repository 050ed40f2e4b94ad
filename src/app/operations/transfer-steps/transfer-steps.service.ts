import { inject, Injectable } from '@angular/core';
import { TRANSFER_ABROAD, TRANSFER_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { TransferSteps } from './transfer-steps';

type Step = keyof TransferSteps;

const { isFrequent, ...ABROAD_STEPS } = TRANSFER_ABROAD;
/** Keys that are deleted for a new transfer. The kind of transfer is not one of them. */
const ONE_TRANSFER: readonly string[] = [
  TRANSFER_DATA.thirdTransferType,
  TRANSFER_DATA.destinationForm,
  TRANSFER_DATA.bank,
  TRANSFER_DATA.beneficiary,
  TRANSFER_DATA.transferAmount,
  TRANSFER_DATA.amountForm,
  TRANSFER_DATA.commission,
  TRANSFER_DATA.exchangeRate,
  TRANSFER_DATA.sendtype,
  TRANSFER_DATA.transferData,
  TRANSFER_DATA.transferDetailData,
  TRANSFER_DATA.trackerDetailData,
  TRANSFER_DATA.TRANSFER_TC,
  TRANSFER_DATA.ticket,
  TRANSFER_DATA.frequent,
  ...Object.values(ABROAD_STEPS),
];

/** Stores the data that the pages of a transfer share. */
@Injectable({ providedIn: 'root' })
export class TransferStepsService {
  private readonly storage = inject(StorageService);

  /** Missing values and null are both given as `undefined`. */
  async read<Key extends Step>(...steps: readonly Key[]): Promise<Partial<Pick<TransferSteps, Key>>> {
    const values = await Promise.all(steps.map((step) => this.storage.get(TRANSFER_DATA[step])));
    return Object.fromEntries(steps.map((step, at) => [step, values[at] ?? undefined])) as Partial<
      Pick<TransferSteps, Key>
    >;
  }

  async keep(steps: { readonly [Key in Step]?: TransferSteps[Key] | null }): Promise<void> {
    const entries = Object.entries(steps) as [Step, unknown][];
    await Promise.all(entries.map(([step, value]) => this.storage.set(TRANSFER_DATA[step], value ?? null)));
  }

  async forget(...steps: readonly Step[]): Promise<void> {
    await Promise.all(steps.map((step) => this.storage.remove(TRANSFER_DATA[step])));
  }

  /** Call it when a new transfer begins. It deletes all data of the earlier one. */
  async clear(...kept: readonly string[]): Promise<void> {
    await Promise.all(ONE_TRANSFER.filter((key) => !kept.includes(key)).map((key) => this.storage.remove(key)));
  }
}
