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
  /** Company of both accounts. */
  readonly economicGroup: string;
  readonly currency: string;
  readonly amount: string;
}

/** Buying and selling dollars at a reserved rate. */
@Injectable({ providedIn: 'root' })
export class MoneyExchangeGeneralService {
  private readonly overlays = inject(OverlayService);

  /**
   * Whether the end of the reserved rate may interrupt the user. Off while an exchange is being saved, and once it is,
   * until the next one begins.
   */
  showAlerts = true;
  /** The bank's answer to the last exchange, for its receipt. */
  saveResponse?: ApiAnswer<SavedOperation>;
  /** What an exchange hands to a transfer between own accounts, until that has taken it. */
  dataTransfer?: TransferHandOver;
  /** The kind on which the transfer home opens, for a user whom an exchange has sent there. */
  transferType?: TransferType;

  /** The reserved rate has run out: its sheets close, unless the money may be on its way. */
  async onTimerEnded(): Promise<void> {
    if (this.showAlerts) await this.overlays.closeSheets();
  }

  /** Forgets what the steps share in memory. */
  clearVariables(): void {
    this.showAlerts = true;
    this.saveResponse = undefined;
    this.transferType = undefined;
  }
}
