import { booleanAttribute, Component, effect, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import type { ProductWithBalances } from '@bank/product/product';
import type { SelectOption } from '@shared/tables/select-option';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { SelectComponent } from '@ui/select/select.component';
import type { HistoryAccounts } from './history-accounts';

/** Lets the user choose the company and the account of a history, also in its filter. */
@Component({
  selector: 'qno-history-accounts',
  imports: [CompanyPickerComponent, ReactiveFormsModule, SelectComponent],
  template: `
    @let choice = accounts();
    @if (choice.companies().length) {
      <qno-company-picker
        [companies]="choice.companies()"
        [companyId]="choice.companyId()"
        (choose)="chooseCompany($event)"
      />
    }
    @if (!companyOnly()) {
      <qno-select
        header="Selecciona una cuenta"
        placeholder="Selecciona una cuenta"
        [formControl]="account"
        [actionText]="choice.account() ? 'Cambiar' : 'Elegir'"
        [disabled]="!choice.accounts().length"
        [options]="choice.accounts()"
        (qnoSelectOption)="chooseAccount($event)"
      />
    }
  `,
})
export class HistoryAccountsComponent {
  readonly accounts = input.required<HistoryAccounts>();
  /** Hides the account, for histories of the whole company. */
  readonly companyOnly = input(false, { transform: booleanAttribute });
  readonly changed = output();

  protected readonly account = new FormControl('', { nonNullable: true });

  constructor() {
    effect(() => this.account.setValue(this.accounts().account()?.id ?? ''));
  }

  /** A picker also reports an option that it has chosen by itself. That is no change. */
  protected async chooseCompany({ value, restored }: SelectOption<string>): Promise<void> {
    if (restored) return;
    await this.accounts().chooseCompany(value);
    this.changed.emit();
  }

  protected chooseAccount({ object, restored }: SelectOption<string, ProductWithBalances>): void {
    if (restored) return;
    this.accounts().account.set(object);
    this.changed.emit();
  }
}
