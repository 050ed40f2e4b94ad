import { inject, Injectable } from '@angular/core';
import type { AccountOption } from '@operations/accounts/economic-group.service';
import { PayingAccount } from '@operations/accounts/paying-account';
import { CompanyData } from '@session/company-data';
import { BillData } from '../bill-data';

/** The account that pays a bill. Each choice is stored, because other steps need it. */
@Injectable()
export class ChargeAccountService extends PayingAccount {
  private readonly data = inject(BillData);
  private readonly company = inject(CompanyData);

  /** `isReturn`: the user comes back, so the earlier choice is restored. Its company may not be that of the home. */
  async load(isReturn: boolean): Promise<void> {
    const { account } = await this.data.read('account');
    const { selected = '' } = await this.company.read('selected');
    await this.show((isReturn && account?.company.id) || selected, account?.id);
  }

  override async choose(option: AccountOption | undefined): Promise<void> {
    void super.choose(option);
    await this.data.keep({ account: option?.object });
  }
}
