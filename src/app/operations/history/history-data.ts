import { Injectable } from '@angular/core';
import { TRANSFER_DATA } from '@phone/storage/storage-keys.constants';
import { FlowData } from '@session/flow-data';

interface History {
  /** Id of the company in the filter of transfers, until the user goes back from the history. */
  readonly transferCompany: string;
}

/** What the histories share with the form of a campaign, which starts with the same company. */
@Injectable({ providedIn: 'root' })
export class HistoryData extends FlowData<History> {
  protected readonly keys = { transferCompany: TRANSFER_DATA.historyChargeEconomicGroupId };
}
