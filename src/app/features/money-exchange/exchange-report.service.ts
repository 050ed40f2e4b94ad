import { inject, Injectable } from '@angular/core';
import { ADOBEANALITYCSEVENTS, MODULEANDPAGENAME } from '@analytics/adobe.constants';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { maskedAccount } from '@analytics/masked-account';
import type { ApiRefusal } from '@bank/api-answer';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import type { ExchangeForm } from './exchange-form';
import { MoneyExchangeGeneralService } from './money-exchange-general.service';

const STEPS = {
  quote: { category: 'Money Exchange - Cotización', module: MODULEANDPAGENAME.moneyExchangeData, step: 'step-1' },
  accounts: {
    category: 'Money Exchange - Seleccion de cuentas',
    module: MODULEANDPAGENAME.moneyExchangeAccounts,
    step: 'step-2',
  },
} as const;

/** Reports the steps of a money exchange to analytics. Don't wait for it: the exchange goes on without it. */
@Injectable({ providedIn: 'root' })
export class ExchangeReportService {
  private readonly analityc = inject(AnalitycUsecase);
  private readonly encryption = inject(EncryptionService);
  private readonly flow = inject(MoneyExchangeGeneralService);

  /** `detail` is the label of the tapped button. */
  async tapped(step: keyof typeof STEPS, detail: string): Promise<void> {
    const form = this.flow.form();
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    if (!customer) return;
    this.analityc.trackAction(
      ADOBEANALITYCSEVENTS.trackAction,
      { ...STEPS[step], action: 'click', label: '', detail, typeElement: 'button', location: '' },
      [...facts(form), ...(step === 'accounts' ? [{ key: 'description', value: form.description }] : [])],
      customer,
    );
  }

  saved(): void {
    const form = this.flow.form();
    this.analityc.sendMoneyExchangeSubmit(true, '', [
      ...facts(form),
      { key: 'description', value: form.description },
      { key: 'chargeAccount', value: maskedAccount(form.chargeAccount?.identifier) },
      { key: 'destinyAccount', value: maskedAccount(form.destinyAccount?.identifier) },
    ]);
  }

  refused(error: ApiRefusal): void {
    this.analityc.sendMoneyExchangeSubmit(false, error);
  }
}

const facts = ({ startAmount, startCurrency, endAmount, endCurrency, operationType, exchangeRate }: ExchangeForm) => [
  { key: 'chargeAmount', value: startAmount },
  { key: 'changeCurrency', value: startCurrency.value.alias },
  { key: 'destinyAmount', value: endAmount },
  { key: 'destinyCurrency', value: endCurrency.value.alias },
  { key: 'operationType', value: operationType ?? '' },
  { key: 'exchangeRate', value: exchangeRate ?? '' },
];
