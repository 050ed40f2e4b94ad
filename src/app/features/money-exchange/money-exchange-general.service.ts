import { inject, Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { SavedOperation } from '@bank/operation';
import type { ProductWithBalances } from '@bank/product/product';
import type { SelectOption } from '@shared/tables/select-option';
import type { TransferType } from '@shared/tables/transfer-types.constants';
import { OverlayService } from '@ui/dialogs/overlay.service';

type AccountOption = SelectOption<string, ProductWithBalances>;

export interface TransferHandOver {
  readonly changeAccount?: AccountOption;
  readonly destinyAccount?: AccountOption;
  /** The company of both accounts. */
  readonly economicGroup: string;
  readonly currency: string;
  readonly amount: string;
}

/** Data that the steps of a money exchange share. */
@Injectable({ providedIn: 'root' })
export class MoneyExchangeGeneralService {
  private readonly overlays = inject(OverlayService);

  /**
   * Whether the end of the reserved rate may interrupt the user. Off while an exchange is being saved, and then until
   * the next one begins.
   */
  showAlerts = true;
  /** The bank's answer to the last exchange, for its receipt. */
  saveResponse?: ApiAnswer<SavedOperation>;
  /** Data that an exchange passes to a transfer between own accounts. */
  dataTransfer?: TransferHandOver;
  /** The kind of transfer that the transfer home shows, when the user comes from an exchange. */
  transferType?: TransferType;

  /** The reserved rate has expired: closes the sheets, unless an exchange is being saved. */
  async onTimerEnded(): Promise<void> {
    if (this.showAlerts) await this.overlays.closeSheets();
  }

  /** Resets the data that the steps share. */
  clearVariables(): void {
    this.showAlerts = true;
    this.saveResponse = undefined;
    this.transferType = undefined;
  }
}
