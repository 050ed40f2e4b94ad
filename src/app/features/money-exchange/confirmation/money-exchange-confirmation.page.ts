import { Component, computed, inject, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { ApiRefusal } from '@bank/api-answer';
import { accountTexts } from '@operations/accounts/account-name';
import { ConfirmationComponent } from '@operations/confirmation/confirmation.component';
import { RATE_ENDED } from '@operations/exchange/rate-dialog';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { RefusalService } from '@session/errors/refusal.service';
import { MainGeneralService } from '@session/main-general.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { MoneyExchangeConfirmService } from '../confirm-modal/money-exchange-confirm.service';
import { otherSide } from '../exchange-form';
import { ExchangeReportService } from '../exchange-report.service';
import { MoneyExchangeGeneralService } from '../money-exchange-general.service';
import { amountOn, exchangeRequest } from './exchange-request';

/** Shows a money exchange to the user, who confirms it with the password. */
@Component({
  selector: 'qno-money-exchange-confirmation',
  imports: [ConfirmationComponent, DetailRowComponent, IonIcon, MoneyPipe],
  templateUrl: './money-exchange-confirmation.page.html',
  styleUrl: './money-exchange-confirmation.page.css',
})
export class MoneyExchangeConfirmationPage {
  private readonly company = inject(CompanyData);
  private readonly exchangeConfirm = inject(MoneyExchangeConfirmService);
  private readonly flow = inject(MoneyExchangeGeneralService);
  private readonly fullSheets = inject(FullSheetService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly receipts = inject(ReceiptOpenerService);
  private readonly refusals = inject(RefusalService);
  private readonly report = inject(ExchangeReportService);

  protected readonly form = this.flow.form;
  protected readonly isBusy = signal(false);
  protected readonly sides = computed(() => {
    const { chargeAccount, startCurrency, destinyAccount, endCurrency } = this.form();
    return [
      { label: 'CUENTA DE CARGO', account: accountTexts(chargeAccount), flag: startCurrency.object.icon },
      { label: 'CUENTA DE DESTINO', account: accountTexts(destinyAccount), flag: endCurrency.object.icon },
    ];
  });

  constructor() {
    pageVisit({ enter: () => (this.flow.showAlerts = true) });
  }

  protected async goDetailConfirmation(): Promise<void> {
    const component = import('./money-exchange-confirmation-detail.component').then(
      (code) => code.MoneyExchangeConfirmationDetailComponent,
    );
    const payload = this.form();
    await this.fullSheets.open(component, 'Detalle de la operación', { payload });
  }

  protected async onSendConfirmation(): Promise<void> {
    this.isBusy.set(true);
    const { companies = [] } = await this.company.read('companies');
    const form = this.form();
    const calculated = amountOn(otherSide(form.formControlSelected), form);
    const { data } = await this.exchangeConfirm.presentModal(exchangeRequest(form, companies), calculated);
    this.isBusy.set(false);
    if (data?.status) await this.showReceipt();
    else if (data?.error) await this.tell(data.error);
  }

  private async showReceipt(): Promise<void> {
    this.mainGeneral.timerScreenRedirection = mainRoutesConst.operation.moneyExchangeConstancy.fullPath;
    await this.receipts.open(moneyExchangeRoutesConst.timerScreen.fullPath);
    this.report.saved();
  }

  private async tell(error: ApiRefusal): Promise<void> {
    // No message about an expired rate may cover this one.
    this.flow.showAlerts = false;
    this.report.refused(error);
    if (error.errorCode === CODE_ERROR.errorExchangeRateExpired) {
      await this.refusals.tell({ error }, RATE_ENDED);
      await this.flow.redirectToQuoteWithData();
    } else if (await this.globalHandle.handleError({ error }, true)) {
      this.flow.showAlerts = true;
    }
  }
}
