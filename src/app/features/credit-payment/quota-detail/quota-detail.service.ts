import { inject, Injectable } from '@angular/core';
import { firstValueFrom, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditQuota, QuotaDetail, QuotaDetailRequest } from '@bank/credit/credit';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { untilNavigation } from '@ui/page/until-navigation';

interface QuotaSource {
  readonly creditNumber: string;
  /** The bank has different requests for looking at credits and for paying them. */
  readonly ask: (request: QuotaDetailRequest) => Observable<ApiAnswer<QuotaDetail>>;
  /** Whether the user can send the detail by e-mail. */
  readonly shareQuota?: boolean;
}

/** For "Ver detalle": loads and shows the details of a quota. */
@Injectable({ providedIn: 'root' })
export class QuotaDetailService {
  private readonly company = inject(CompanyData);
  private readonly loading = inject(LoadingService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly sheets = inject(FullSheetService);
  private readonly untilNavigation = untilNavigation();

  async open(quota: CreditQuota, { creditNumber, ask, shareQuota = false }: QuotaSource): Promise<void> {
    const { number: quotaNumber } = quota;
    // The bank can't be asked for a quota whose number it has left out.
    if (quotaNumber == null) return void this.globalHandle.handleError({}, true);
    await this.loading.show();
    try {
      const { selected: companyID } = await this.company.read('selected');
      const request = ask({ companyID, creditNumber, quotaNumber }).pipe(this.untilNavigation());
      const quotaDetail = await firstValueFrom(request, { defaultValue: undefined });
      if (quotaDetail) await this.show({ quota, quotaDetail, shareQuota });
    } catch (failure) {
      void this.globalHandle.handleError(failure, true);
    } finally {
      await this.loading.dismiss();
    }
  }

  private async show(props: Record<string, unknown>): Promise<void> {
    const component = import('./credit-payment-quota-detail.component').then(
      (code) => code.CreditPaymentQuotaDetailComponent,
    );
    await this.sheets.open(component, 'Detalle de la cuota', props);
  }
}
