import { inject, Injectable } from '@angular/core';
import { PaymentHubData } from '@features/pay-service/payment-hub-data';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { PayingAccount } from '@operations/accounts/paying-account';
import { CompanyData } from '@session/company-data';
import type { TaxPayment } from '../tax-data';

/** The company that pays a tax, and its account. */
@Injectable()
export class TaxAccountsService extends PayingAccount {
  private readonly products = inject(LoadProductsBalancesService);
  private readonly company = inject(CompanyData);
  private readonly hub = inject(PaymentHubData);

  /** Shows the company and the account of the stored payment, if the user comes back to it. */
  async load(stored: TaxPayment['dataForm'] | undefined): Promise<void> {
    const { products } = await this.company.read('products');
    if (!products?.length) await this.products.loadProducts();
    await this.show(stored?.economicGroup || (await this.usualCompany()), stored?.chargeAccount.id);
  }

  /** The company of the payments page, else the one that the user chose last. */
  private async usualCompany(): Promise<string> {
    const { companyId } = await this.hub.read('companyId');
    const { selected, companies } = await this.company.read('selected', 'companies');
    return companyId || selected || companies?.[0]?.id || '';
  }
}
