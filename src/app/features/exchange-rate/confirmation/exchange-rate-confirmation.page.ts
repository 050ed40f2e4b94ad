/*
 * Shows the draft of an exchange for a last look and sends it through a sheet that asks for the
 * password. On entry it takes over a complete draft and otherwise returns to the first step. The
 * sheet's result decides what follows: a status opens the receipt, an error is told to the user,
 * and a sheet closed without either leaves the page as it is.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiFailure } from '@bank/api-answer';
import { companyAccountTexts } from '@operations/accounts/account-name';
import { ConfirmSheetService, SHEET_CONTENT } from '@operations/confirm-sheet/confirm-sheet.service';
import { ConfirmationComponent } from '@operations/confirmation/confirmation.component';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { RefusalService } from '@session/errors/refusal.service';
import { exchangeRateRoutesConst } from '@shared/routes/exchange-rate-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { type CompleteExchange, isComplete, orderedAmount } from '../exchange';
import { ExchangeData } from '../exchange-data';
import {
  ExchangeRateConfirmationAuthorizationComponent,
  type ExchangeResult,
} from './exchange-rate-confirmation-authorization.component';
import { ExchangeRateConfirmationDetailComponent } from './exchange-rate-confirmation-detail.component';

const BAD_REQUEST = 400;

/** Last step of an exchange at the company's rate. */
@Component({
  selector: 'qno-exchange-rate-confirmation',
  imports: [ConfirmationComponent, DetailRowComponent, FreeBadgeComponent],
  template: `
    <qno-confirmation
      goal="realizar tu operación"
      action="Confirmar"
      detailLabel="Ver detalle"
      [ready]="!!exchange()"
      (back)="onBack()"
      (detail)="goDetailConfirmation()"
      (confirm)="onSendConfirmation()"
    >
      <qno-detail-row label="CUENTA DE CARGO" [value]="chargeAccount()" />
      <qno-detail-row label="CUENTA DE DESTINO" [value]="destinyAccount()" />
      <qno-detail-row label="MONEDA Y MONTO" [value]="amount()" />
      <qno-detail-row label="COMISIÓN" [value]="[]"><qno-free-badge /></qno-detail-row>
    </qno-confirmation>
  `,
})
export class ExchangeRateConfirmationPage {
  private readonly data = inject(ExchangeData);
  private readonly confirmSheet = inject(ConfirmSheetService);
  private readonly sheets = inject(FullSheetService);
  private readonly receipt = inject(ReceiptOpenerService);
  private readonly refusals = inject(RefusalService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly money = inject(MoneyPipe);
  private readonly nav = inject(NavController);

  /**
   * Stays undefined until a complete draft has been read; the texts below and the ready flag of
   * the template follow it.
   */
  protected readonly exchange = signal<CompleteExchange | undefined>(undefined);
  protected readonly chargeAccount = computed(() => companyAccountTexts(this.exchange()?.chargeAccount));
  protected readonly destinyAccount = computed(() => companyAccountTexts(this.exchange()?.destinyAccount));
  protected readonly amount = computed(() => {
    // Before the draft is read, an empty object stands in for it. A missing or zero amount gives
    // an empty text instead of a formatted zero.
    const { amount, currency } = orderedAmount(this.exchange() ?? {});
    return amount ? this.money.transform(amount, { currency: currency.code }) : '';
  });

  constructor() {
    // The back callback does nothing; the step back runs through onBack, which the template binds.
    pageVisit({ enter: () => this.initData(), back: () => undefined });
  }

  /** A link can lead here after the exchange was sent. */
  private async initData(): Promise<void> {
    // Has to run before the draft is read, so that an exchange already sent is not offered for
    // confirmation again.
    await this.data.clearSent();
    const exchange = await this.data.readAll();
    // The check also narrows the type, so the signal and both sheets can count on the fields of a
    // complete exchange. An incomplete draft leads to the data page and not to the accounts, since
    // amounts may be missing too.
    if (isComplete(exchange)) this.exchange.set(exchange);
    else await this.nav.navigateBack(exchangeRateRoutesConst.data.fullPath);
  }

  protected async goDetailConfirmation(): Promise<void> {
    // Read once into a constant, so the value that was checked is the one handed to the sheet.
    const payload = this.exchange();
    if (payload) await this.sheets.open(ExchangeRateConfirmationDetailComponent, 'Detalle de operación', { payload });
  }

  protected async onSendConfirmation(): Promise<void> {
    // The sheet declares exchange as a required input, and the ready flag tells the confirmation
    // component whether there is one. The result may lack data, hence the optional access below.
    const { data } = await this.confirmSheet.open<ExchangeResult>(
      ExchangeRateConfirmationAuthorizationComponent,
      { exchange: this.exchange() },
      { content: SHEET_CONTENT.password },
    );
    // The receipt has its own address and gets no data here; the sheet has stored request and
    // answer in the draft before it reports success.
    if (data?.status) await this.receipt.open(mainRoutesConst.operation.exchangeRateConstancy.fullPath);
    else if (data?.error) await this.tell(data.error);
  }

  /** Only with this status, the texts of the bank are meant for users. */
  private async tell(failure: ApiFailure): Promise<void> {
    // A status of 400 goes to the refusal texts; 500, or a failure without a status, goes to the
    // general handler.
    if (failure.status === BAD_REQUEST) await this.refusals.tell(failure);
    else await this.globalHandle.handleError(failure, true);
  }

  /**
   * Clears nothing, unlike the step back from the accounts page, so the accounts page can fill
   * itself from the draft again.
   */
  protected async onBack(): Promise<void> {
    await this.nav.navigateBack(exchangeRateRoutesConst.accounts.fullPath);
  }
}
