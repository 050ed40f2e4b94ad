import { inject, Injectable } from '@angular/core';
import type { FrequentAbroadDetail } from '@bank/transfer/transfer-abroad-detail';
import { AbroadData } from '@features/transfer-abroad/abroad-data';
import type { TransferKind, TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { TransferData } from './transfer-data';
import { TransferGeneralService } from './transfer-general.service';
import { TransferNavigationService } from './transfer-navigation.service';

/** Data that a new transfer already has. */
interface Given {
  /** Of a frequent transfer. */
  readonly steps?: Partial<TransferSteps>;
  /** Of a frequent transfer abroad. */
  readonly frequentDetail?: FrequentAbroadDetail;
}

/** Begins every transfer, so that none shows data of the one before. */
@Injectable({ providedIn: 'root' })
export class TransferStartService {
  private readonly abroad = inject(AbroadData);
  private readonly data = inject(TransferData);
  private readonly navigation = inject(TransferNavigationService);
  private readonly rate = inject(TransferGeneralService);

  async begin(transferType: TransferKind, { steps, frequentDetail }: Given = {}): Promise<void> {
    this.rate.clearVariables();
    await this.data.clear();
    await this.data.keep({ ...steps, transferType });
    if (frequentDetail) await this.abroad.keep({ frequentDetail });
    await this.navigation.openFirst();
  }
}
