import { computed, inject, Injectable, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import type { ProductWithBalances } from '@bank/product/product';
import { type CompanyWithAccounts, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { COMPANY_SELECTED, PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { SelectOption } from '@shared/tables/select-option';

type CompanyOption = SelectOption<string, CompanyWithAccounts>;
type AccountOption = SelectOption<string, ProductWithBalances>;

/** The account that pays. Each choice is stored, because other steps need it. */
@Injectable()
export class ChargeAccountService {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly storage = inject(StorageService);

  readonly economicGroups = signal<readonly CompanyOption[]>([]);
  readonly companyId = signal<string | undefined>(undefined);
  readonly chargeAccounts = signal<readonly AccountOption[]>([]);
  /** The value is the id of the account. */
  readonly control = new FormControl('', { nonNullable: true });
  private readonly chosen = signal<AccountOption | undefined>(undefined);
  readonly account = computed(() => this.chosen()?.object);
  readonly balance = computed(() => this.chosen()?.detail ?? '');

  /** `isReturn`: the user comes back, so the earlier choice is restored. Its company may not be that of the home. */
  async load(isReturn: boolean): Promise<void> {
    const stored = await this.storage.get<ProductWithBalances>(PAYMENT_DATA.account);
    const companyId = (await this.storage.get<string>(COMPANY_SELECTED)) ?? undefined;
    this.companyId.set((isReturn && stored?.company.id) || companyId);
    this.economicGroups.set(await this.economicGroup.loadEconomicGroups());
    await this.loadChargeAccounts(stored?.id);
  }

  /** Keeps the account when the picker has chosen an only company by itself. */
  async chooseCompany({ value, restored }: CompanyOption): Promise<void> {
    if (restored) return;
    this.companyId.set(value);
    await this.loadChargeAccounts();
  }

  async choose(option: AccountOption | undefined): Promise<void> {
    this.chosen.set(option);
    this.control.setValue(option?.value ?? '');
    if (option) await this.storage.set(PAYMENT_DATA.account, option.object);
    else await this.storage.remove(PAYMENT_DATA.account);
  }

  private async loadChargeAccounts(id?: string): Promise<void> {
    const accounts = await this.economicGroup.loadAccounts(this.companyId());
    this.chargeAccounts.set(accounts);
    await this.choose(accounts.length === 1 ? accounts[0] : accounts.find(({ value }) => value === id));
  }
}
