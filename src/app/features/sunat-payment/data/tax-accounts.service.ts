import { inject, Injectable } from '@angular/core';
import type { Company } from '@bank/customer/company';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { PayingAccount } from '@operations/accounts/paying-account';
import { COMPANIES, COMPANY_SELECTED, PAYMENT_DATA, PRODUCTS } from '@phone/storage/storage-keys.constants';
import type { StoredTaxPayment } from '../stored-tax-payment.service';

/** The company that pays a tax, and its account. */
@Injectable()
export class TaxAccountsService extends PayingAccount {
  private readonly products = inject(LoadProductsBalancesService);

  /** Shows the company and the account of the stored payment, if the user comes back to it. */
  async load(stored: StoredTaxPayment['dataForm'] | undefined): Promise<void> {
    if (!(await this.storage.get<readonly unknown[]>(PRODUCTS))?.length) await this.products.loadProducts();
    await this.show(stored?.economicGroup || (await this.usualCompany()), stored?.chargeAccount.id);
  }

  /** The company of the payments page, else the one that the user chose last. */
  private async usualCompany(): Promise<string> {
    for (const key of [PAYMENT_DATA.economicGroup, COMPANY_SELECTED]) {
      const chosen = await this.storage.get<string>(key);
      if (chosen) return chosen;
    }
    return (await this.storage.get<readonly Company[]>(COMPANIES))?.[0]?.id ?? '';
  }
}
