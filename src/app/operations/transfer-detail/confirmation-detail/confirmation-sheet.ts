import { computed, Directive, inject, input, type OnInit, signal } from '@angular/core';
import type { CompanyRate } from '@bank/exchange/company-rate';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { EXCHANGE_RATE } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { ExchangeCombination } from '../../exchange/exchange-combinations.constants';
import type { TransferRate } from '../../transfer-steps/transfer-steps';
import { TransferStepsService } from '../../transfer-steps/transfer-steps.service';
import { DetailGroupsComponent } from '../detail-groups.component';
import { confirmationDetail, type KeptSteps } from './confirmation-detail';

export const CONFIRMATION_SHEET_IMPORTS = [DetailGroupsComponent, FullSheetComponent];

/**
 * Base of the sheets with all details of a transfer before it is sent. Open it as a full-screen modal. The caller shows
 * the loading overlay, and the sheet hides it.
 */
@Directive()
export abstract class ConfirmationSheet implements OnInit {
  private readonly steps = inject(TransferStepsService);
  private readonly storage = inject(StorageService);
  private readonly loading = inject(LoadingService);

  readonly transferData = input.required<TransferConfirmationData>();
  readonly transferTc = input<TransferRate>();
  readonly exchangeRateCombinationDetail = input<ExchangeCombination>();

  protected abstract readonly hasReservedRate: boolean;
  private readonly kept = signal<KeptSteps>({});
  private readonly companyRate = signal<CompanyRate | null | undefined>(undefined);
  protected readonly groups = computed(() =>
    confirmationDetail({
      transfer: this.transferData(),
      steps: this.kept(),
      rate: this.transferTc(),
      combination: this.exchangeRateCombinationDetail(),
      companyRate: this.companyRate(),
      hasReservedRate: this.hasReservedRate,
    }),
  );

  async ngOnInit(): Promise<void> {
    this.kept.set(await this.steps.read('commission', 'transferBeneficiary', 'chargeAccount', 'destinyAccount'));
    if (!this.transferTc()) this.companyRate.set(await this.storage.get<CompanyRate>(EXCHANGE_RATE));
    await this.loading.dismiss();
  }
}
