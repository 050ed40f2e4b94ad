import { Injectable } from '@angular/core';
import type { Company } from '@bank/customer/company';
import type { CompanyRate } from '@bank/exchange/company-rate';
import type { ProductWithBalances } from '@bank/product/product';
import {
  CANT_PRODUCTSPEN,
  COMPANIES,
  COMPANY_SELECTED,
  COMPANY_SELECTED_HOME,
  COMPANY_SELECTED_RUC,
  EXCHANGE_RATE,
  PRODUCTS,
  TARGET,
} from '@phone/storage/storage-keys.constants';
import { FlowData } from './flow-data';

interface UserCompanies {
  readonly companies: readonly Company[];
  /** Id of the company that the user works with. */
  readonly selected: string;
  /** Id of the company that the home shows. A flow may have selected another one since. */
  readonly shown: string;
  /** Taxpayer number of the company that the home shows. */
  readonly ruc: string;
  /** Of all companies. */
  readonly products: readonly ProductWithBalances[];
  readonly accountsInSoles: number;
  /** Dollar rate of the shown company. */
  readonly rate: CompanyRate;
  /** "target" when a campaign has opened the flow. */
  readonly target: string;
}

/** What the home has loaded for all flows. */
@Injectable({ providedIn: 'root' })
export class CompanyData extends FlowData<UserCompanies> {
  protected readonly keys = {
    companies: COMPANIES,
    selected: COMPANY_SELECTED,
    shown: COMPANY_SELECTED_HOME,
    ruc: COMPANY_SELECTED_RUC,
    products: PRODUCTS,
    accountsInSoles: CANT_PRODUCTSPEN,
    rate: EXCHANGE_RATE,
    target: TARGET,
  };
}
