import { booleanAttribute, Component, input, output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { SelectComponent } from '@ui/select/select.component';
import type { AccountOption, CompanyOption } from './economic-group.service';

/**
 * Pickers for a company and its account, with the account's balance: one side of a transfer. Without `companies` there
 * is only the account. The outputs emit only choices of the user, not those that the pickers restore themselves.
 */
@Component({
  selector: 'qno-account-side',
  imports: [FormsModule, MoneyPipe, SelectComponent],
  template: `
    @if (companies().length) {
      <qno-select
        header="Selecciona una empresa"
        placeholder="Selecciona una empresa"
        [options]="companies()"
        [disabled]="hasFixedCompany()"
        [ngModel]="companyId()"
        (qnoSelectOption)="$event.restored || chooseCompany.emit($event.value)"
      />
    }
    <qno-select
      [header]="'Selecciona la ' + name().toLowerCase()"
      [placeholder]="name()"
      [actionText]="accountId() ? 'Cambiar' : 'Elegir'"
      [options]="accounts()"
      [disabled]="!accounts().length"
      [ngModel]="accountId()"
      (qnoSelectOption)="$event.restored || chooseAccount.emit($event)"
    />
    @if (accountId()) {
      <p>
        @if (balance() === undefined) {
          <span class="skeleton"></span>
        } @else {
          Saldo: <span class="amount">{{ balance() | money: { currency: symbol() } }}</span>
        }
      </p>
    }
    <div aria-live="polite"><ng-content /></div>
  `,
  styles: `
    :host {
      display: block;
    }

    p {
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
    }

    /* Moves to the next line as a whole. */
    .amount {
      display: inline-block;
    }

    .skeleton {
      width: 140px;
      height: 14px;
      margin-block: 3px;
    }
  `,
})
export class AccountSideComponent {
  /** "Cuenta de cargo" or "Cuenta de destino". */
  readonly name = input.required<string>();
  readonly companies = input.required<readonly CompanyOption[]>();
  readonly companyId = input.required<string>();
  /** Shows the company, but the user can't change it. */
  readonly hasFixedCompany = input(false, { transform: booleanAttribute });
  readonly accounts = input.required<readonly AccountOption[]>();
  readonly accountId = input.required<string>();
  /** Undefined until the bank has answered. */
  readonly balance = input<number | null>();
  readonly symbol = input<string>();

  readonly chooseCompany = output<string>();
  readonly chooseAccount = output<AccountOption>();
}
