import { inject, Injectable } from '@angular/core';
import type { FrequentAbroadDetail } from '@bank/transfer/transfer-abroad-detail';
import { AbroadData } from '@features/transfer-abroad/abroad-data';
import type { AccountOption } from '@operations/accounts/economic-group.service';
import type { TransferKind, TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { TransferData } from './transfer-data';
import { TransferGeneralService } from './transfer-general.service';
import { TransferNavigationService } from './transfer-navigation.service';

/** A money exchange that the user can't make alone. Others can sign it as a transfer between own accounts. */
export interface ReplacedExchange {
  readonly changeAccount?: AccountOption;
  readonly destinyAccount?: AccountOption;
  /** The company of both accounts. */
  readonly economicGroup: string;
  readonly currency: string;
  readonly amount: string;
}

/** Data that a new transfer already has. */
interface Given {
  /** Of a frequent transfer. */
  readonly steps?: Partial<TransferSteps>;
  /** Of a frequent transfer abroad. */
  readonly frequentDetail?: FrequentAbroadDetail;
  readonly exchange?: ReplacedExchange;
}

/** Begins every transfer, so that none shows data of the one before. */
@Injectable({ providedIn: 'root' })
export class TransferStartService {
  private readonly abroad = inject(AbroadData);
  private readonly data = inject(TransferData);
  private readonly navigation = inject(TransferNavigationService);
  private readonly rate = inject(TransferGeneralService);
  private exchange?: ReplacedExchange;

  async begin(transferType: TransferKind, { steps, frequentDetail, exchange }: Given = {}): Promise<void> {
    this.rate.clearVariables();
    this.exchange = exchange;
    await this.data.clear();
    await this.data.keep({ ...steps, transferType });
    if (frequentDetail) await this.abroad.keep({ frequentDetail });
    await this.navigation.openFirst();
  }

  /** Gives the exchange only once: after that, the amount page has it. */
  takeExchange(): ReplacedExchange | undefined {
    const { exchange } = this;
    this.exchange = undefined;
    return exchange;
  }
}
