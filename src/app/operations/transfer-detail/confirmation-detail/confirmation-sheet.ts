import { computed, Directive, inject, input, type OnInit, signal } from '@angular/core';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { CompanyData } from '@session/company-data';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { ExchangeCombination } from '../../exchange/exchange-combinations.constants';
import type { TransferRate } from '../../transfer-steps/transfer-steps';
import { DetailGroupsComponent } from '../detail-groups.component';
import { TransferDetailData } from '../transfer-detail-data';
import { confirmationDetail, type TransferToShow } from './confirmation-detail';

export const CONFIRMATION_SHEET_IMPORTS = [DetailGroupsComponent, FullSheetComponent];

/**
 * Base of the sheets with all details of a transfer before it is sent. Open it as a full-screen modal. The caller shows
 * the loading overlay, and the sheet hides it.
 */
@Directive()
export abstract class ConfirmationSheet implements OnInit {
  private readonly data = inject(TransferDetailData);
  private readonly company = inject(CompanyData);
  private readonly loading = inject(LoadingService);

  readonly transferData = input.required<TransferConfirmationData>();
  readonly transferTc = input<TransferRate>();
  readonly exchangeRateCombinationDetail = input<ExchangeCombination>();

  protected abstract readonly hasReservedRate: boolean;
  private readonly kept = signal<Pick<TransferToShow, 'steps' | 'companyRate'> | undefined>(undefined);
  protected readonly groups = computed(() => {
    const kept = this.kept();
    return (
      kept &&
      confirmationDetail({
        ...kept,
        transfer: this.transferData(),
        rate: this.transferTc(),
        combination: this.exchangeRateCombinationDetail(),
        hasReservedRate: this.hasReservedRate,
      })
    );
  });

  async ngOnInit(): Promise<void> {
    const steps = await this.data.read('commission', 'transferBeneficiary', 'chargeAccount', 'destinyAccount');
    const { rate: companyRate } = await this.company.read('rate');
    this.kept.set({ steps, companyRate });
    await this.loading.dismiss();
  }
}
