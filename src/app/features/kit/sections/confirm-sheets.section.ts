import { Component, inject, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import type { SaveMoneyExchangeRequest, SavePaymentServiceRequest } from '@bank/evidence/digital-evidence';
import { DigitalEvidenceService } from '@bank/evidence/digital-evidence.service';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import type { SunatPaymentToSave } from '@bank/sunat/save-request';
import { isKnown } from '@features/credit-payment/payable-quotas';
import { MoneyExchangeConfirmService } from '@features/money-exchange/confirm-modal/money-exchange-confirm.service';
import { PayConfirmModalService } from '@features/pay-service/confirm-modal/pay-confirm-modal.service';
import { SunatPaymentService } from '@features/sunat-payment/confirm-modal/sunat-payment.service';
import type { TransferAbroadToConfirm } from '@features/transfer-abroad/confirm-modal/transfer-abroad-confirm-modal.component';
import { TransferAbroadConfirmService } from '@features/transfer-abroad/confirm-modal/transfer-abroad-confirm.service';
import { OperationConfirmService as SimpleConfirmService } from '@features/transfer/confirm-modal/cam/operation-confirm.service';
import { OperationConfirmService } from '@features/transfer/confirm-modal/tin/operation-confirm.service';
import type { TransferToConfirm } from '@features/transfer/confirm-modal/transfer-sheet';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';

/** Accounts and company of the two demo people who can pay: 40000001, and 40000002 with the digital token. */
const PAYERS = {
  typed: { company: 'C2', charge: 'P2200029', dollars: 'P2200036', other: 'P2200012' },
  generated: { company: 'C5', charge: 'P5500018', dollars: 'P5500025', other: 'P5500025' },
} as const;
type Payer = Readonly<Record<keyof (typeof PAYERS)['typed'], string>>;

const transfer = ({ company, charge, other }: Payer) => ({
  idProduct: charge,
  companyID: company,
  destIdProduct: other,
  currency: 'PEN',
  amount: 1500,
  total: 1500,
  description: 'Adelanto de octubre',
  beneficiaryName: 'Hilados Cumbrealta S.A.C.',
  beneficiaryDocumentType: 'RUC',
  beneficiaryDocumentNumber: '20990000511',
  servicePointName: 'Quenora Empresas Lima',
  nameFreqOp: '',
});
const own = (payer: Payer) => ({ ...transfer(payer), transferType: 'OWN', transferTypeSaved: 'OWN' }) as const;
const third = (payer: Payer) =>
  ({
    ...transfer(payer),
    transferType: 'THIRD',
    transferTypeSaved: 'QNO',
    destinyAccount: '2004001000017',
    accountType: 'CURRENT',
    accountTypeCurrency: 'PEN',
  }) as const;
const otherBank = (payer: Payer) =>
  ({
    ...transfer(payer),
    transferType: 'THIRD',
    transferTypeSaved: 'OTHER',
    destinyAccount: '00219300111122233344',
    owner: false,
    operationNumber: '1',
    movementType: 'O',
  }) as const;

/** Every sheet that confirms an operation, with a sample one, for who is signed in. */
@Component({
  selector: 'qno-confirm-sheets-section',
  providers: [OperationConfirmService, PayConfirmModalService],
  template: `
    <label><input type="checkbox" #other /> Otra cuenta de cargo</label>
    @for (sheet of sheets; track sheet.name) {
      <button type="button" (click)="open(sheet.open, other.checked)">{{ sheet.name }}</button>
    }
    <output>{{ result() }}</output>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 8px;
    }

    label {
      width: 100%;
    }

    button {
      min-height: var(--qno-touch);
      padding: 0 12px;
      border: 1px solid var(--qno-frame);
      border-radius: 8px;
    }

    output {
      width: 100%;
      overflow-wrap: anywhere;
    }
  `,
})
export default class ConfirmSheetsSection {
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly transferConfirm = inject(OperationConfirmService);
  private readonly simpleConfirm = inject(SimpleConfirmService);
  private readonly abroadConfirm = inject(TransferAbroadConfirmService);
  private readonly payConfirm = inject(PayConfirmModalService);
  private readonly sunatPayment = inject(SunatPaymentService);
  private readonly exchangeConfirm = inject(MoneyExchangeConfirmService);
  private readonly exchangeService = inject(MoneyExchangeService);
  private readonly creditService = inject(CreditPaymentService);
  private readonly evidence = inject(DigitalEvidenceService);

  /** What the page that opened the sheet gets. */
  protected readonly result = signal('');

  protected readonly sheets = [
    { name: 'Own accounts', open: (payer: Payer) => this.openTransfer(own(payer)) },
    {
      name: 'Own accounts, simple',
      open: (payer: Payer) => this.openTransfer(own(payer), this.simpleConfirm),
    },
    { name: 'Third party', open: (payer: Payer) => this.openTransfer(third(payer)) },
    { name: 'Other bank, CCE', open: (payer: Payer) => this.openTransfer({ ...otherBank(payer), sendtype: 'CCEI' }) },
    { name: 'Other bank, BCR', open: (payer: Payer) => this.openTransfer({ ...otherBank(payer), sendtype: 'BCR' }) },
    { name: 'Abroad', open: (payer: Payer) => this.openAbroad(payer) },
    { name: 'Services', open: (payer: Payer) => this.openPayment(payer) },
    { name: 'Taxes', open: (payer: Payer) => this.openTaxes(payer) },
    { name: 'Exchange', open: (payer: Payer) => this.openExchange(payer) },
    { name: 'Credit', open: () => this.payCredit() },
  ];

  protected async open(show: (payer: Payer) => Promise<{ data?: unknown }>, fromOther: boolean): Promise<void> {
    this.result.set('');
    const payer = PAYERS[(await this.digitalToken.isOwnToken()) ? 'generated' : 'typed'];
    const { data } = await show(fromOther ? { ...payer, charge: payer.other } : payer);
    this.result.set(JSON.stringify(data ?? 'closed'));
  }

  private async openTransfer(
    data: TransferToConfirm,
    service: Pick<SimpleConfirmService | OperationConfirmService, 'presentModal'> = this.transferConfirm,
  ): Promise<{ data?: unknown }> {
    return service.presentModal(data, await this.digitalToken.isOwnToken());
  }

  private openAbroad({ charge }: Payer) {
    const request: TransferAbroadToConfirm = {
      company: { address: 'Av. Los Telares 120, Lima', email: 'tesoreria@example.com', cellphone: '900001001' },
      beneficiary: {
        name: 'Nordlicht Maschinen GmbH',
        account: 'DE89370400440532013000',
        address: 'Hafenstrasse 7',
        city: 'Hamburg',
        country: { value: 'DE' },
      },
      recipient: {
        bankName: 'Kontorbank',
        city: 'Hamburg',
        country: { value: 'DE' },
        codeType: { value: 'SWIFT' },
        code: 'KONTDEHH',
      },
      formAmount: {
        chargeAccount: charge,
        amount: '250.00',
        commission: 'OUR',
        reason: '1',
        paymentDetail: 'Repuestos',
      },
      currencySymbol: { value: 'USD' },
    };
    return this.abroadConfirm.presentModal(request);
  }

  private openPayment({ charge }: Payer) {
    const request: SavePaymentServiceRequest = {
      chargeProduct: { idProduct: charge },
      destination: {
        paymentList: [
          {
            feeId: '060-01-001-900001001-1',
            payableAmount: 184.3,
            sectorCode: '01',
            companyServiceCode: '060',
            serviceCode: '001',
            debtorCode: '900001001',
            frequentOperation: 'N',
          },
        ],
      },
      transaction: { executionType: 'AUTOMATIC' },
      details: { requestName: 'Recarga de octubre' },
    };
    const totals = [{ amount: 184.3, currency: 'PEN' }];
    return this.payConfirm.presentModal(request, totals);
  }

  private openTaxes({ company, charge }: Payer) {
    const request: SunatPaymentToSave = {
      dataForm: { economicGroup: company, chargeAccount: { id: charge }, description: '-' },
      nps: '0000000002350',
      sunatValidate: {
        data: {
          amount: 2350,
          companyName: 'Distribuidora Norpampa E.I.R.L.',
          identityDocument: { documentType: 'RUC', numberDocument: '20990000022' },
        },
      },
    };
    return this.sunatPayment.presentModal(request);
  }

  private async openExchange({ company, charge, dollars }: Payer) {
    const { data } = await firstValueFrom(
      this.exchangeService.reserve({
        delivered: { amount: 100, currency: 'USD' },
        received: { amount: 0, currency: 'PEN' },
        companyId: company,
      }),
    );
    const request: SaveMoneyExchangeRequest = {
      chargeProduct: { idProduct: charge },
      destination: { idProduct: dollars },
      transaction: { executionType: 'AUTOMATIC', amount: 100, currency: 'USD' },
      details: { description: 'Compra de dólares', reserveId: data.reserveId },
    };
    return this.exchangeConfirm.presentModal(request);
  }

  /** A quota of the credit that the company of 40000002 has; it goes out at once, without a sheet. */
  private async payCredit() {
    const { company, charge } = PAYERS.generated;
    const request = { companyID: company, creditNumber: '40050000118', operationType: '' };
    const { data: credit } = await firstValueFrom(this.creditService.creditDetail(request));
    const quota = credit.details?.[0];
    if (!quota || !isKnown(quota) || credit.amountCapital == null) return {};
    const payment = {
      chargeCompany: { idCompany: company },
      chargeProduct: { idProduct: charge },
      credentials: { keyboard: null, password: 'Empresa1*' },
      detailQuotas: [
        {
          quotaNumber: quota.number,
          amortization: quota.meanQuota,
          interest: quota.totalInterest,
          dueDate: quota.dueDate,
        },
      ],
      details: { amountCapital: credit.amountCapital, creditNumber: credit.creditNumber },
      transaction: { amount: quota.totalAmount, currency: 'PEN' },
    };
    await this.evidence.getValidHash();
    return firstValueFrom(this.creditService.creditPaymentSaveHmac(payment));
  }
}
