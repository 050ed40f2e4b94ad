import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import type { Account } from '@bank/product/product';
import { type CompanyWithAccounts, EconomicGroupService } from '@operations/accounts/economic-group.service';
import type { SelectOption } from '@shared/tables/select-option';
import { SelectComponent } from '@ui/select/select.component';

/** Lets the user choose an account in a campaign's form. Users with several companies first choose the company. */
@Component({
  selector: 'qno-campaign-account',
  imports: [ReactiveFormsModule, SelectComponent],
  template: `
    @if (companyControl(); as company) {
      <qno-select
        placeholder="Selecciona una empresa"
        header="Selecciona una empresa"
        [formControl]="company"
        [options]="companies()"
        (qnoSelectOption)="onSelectCompany($event)"
      />
    }
    <qno-select
      type="form"
      placeholder="Selecciona una cuenta"
      header="Selecciona una cuenta"
      [formControl]="control()"
      [options]="accounts()"
      [disabled]="!accounts().length"
      [actionText]="selected() ? 'Cambiar' : 'Elegir'"
      (qnoSelectOption)="selected.set(true)"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }
  `,
})
export class CampaignAccountComponent implements OnInit {
  private readonly economicGroup = inject(EconomicGroupService);

  readonly control = input.required<FormControl<unknown>>();
  readonly companyControl = input<FormControl<string>>();
  readonly companies = input<readonly SelectOption<string, CompanyWithAccounts>[]>([]);

  protected readonly accounts = signal<readonly SelectOption<string, Account>[]>([]);
  protected readonly selected = signal(false);
  private turn = 0;

  ngOnInit(): void {
    void this.loadAccounts(this.companyControl()?.value);
  }

  /** The picker chooses an only company by itself. Its accounts are already being loaded. */
  protected onSelectCompany({ value, restored }: SelectOption<string>): void {
    if (!restored) void this.loadAccounts(value);
  }

  /** Only the last chosen company counts. The picker chooses an only account by itself. */
  private async loadAccounts(company?: string): Promise<void> {
    const turn = ++this.turn;
    this.control().setValue(null);
    this.selected.set(false);
    const accounts = await this.economicGroup.loadAccounts(company);
    if (turn === this.turn) this.accounts.set(accounts);
  }
}
