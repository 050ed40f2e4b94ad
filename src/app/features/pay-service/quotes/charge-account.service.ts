import { Injectable } from '@angular/core';
import type { ProductWithBalances } from '@bank/product/product';
import type { AccountOption } from '@operations/accounts/economic-group.service';
import { PayingAccount } from '@operations/accounts/paying-account';
import { COMPANY_SELECTED, PAYMENT_DATA } from '@phone/storage/storage-keys.constants';

/** The account that pays a bill. Each choice is stored, because other steps need it. */
@Injectable()
export class ChargeAccountService extends PayingAccount {
  /** `isReturn`: the user comes back, so the earlier choice is restored. Its company may not be that of the home. */
  async load(isReturn: boolean): Promise<void> {
    const stored = await this.storage.get<ProductWithBalances>(PAYMENT_DATA.account);
    const companyId = (await this.storage.get<string>(COMPANY_SELECTED)) ?? '';
    await this.show((isReturn && stored?.company.id) || companyId, stored?.id);
  }

  override async choose(option: AccountOption | undefined): Promise<void> {
    void super.choose(option);
    if (option) await this.storage.set(PAYMENT_DATA.account, option.object);
    else await this.storage.remove(PAYMENT_DATA.account);
  }
}
