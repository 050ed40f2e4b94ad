import { Component, input, output } from '@angular/core';
import type { Account } from '@bank/product/product';
import type { SelectOption } from '@shared/tables/select-option';

let count = 0;

/** Lets the user choose the account that pays. It shows all accounts with their balance. */
@Component({
  selector: 'qno-account-choice',
  template: `
    @for (account of options(); track account.value) {
      <label>
        <input
          type="radio"
          [name]="name"
          [checked]="account.value === value()"
          [disabled]="account.disabled"
          (change)="selected.emit(account.object)"
        />
        <span class="texts">
          <b>{{ account.object?.alias || account.label }}</b>
          @if (account.object?.identifier; as number) {
            <span>{{ number }}</span>
          }
          <span>{{ account.detail }}</span>
        </span>
      </label>
    }
  `,
  styleUrl: '../../../ui/radio-card/radio-card.css',
  host: { role: 'radiogroup' },
})
export class AccountChoiceComponent {
  readonly options = input.required<readonly SelectOption<string, Account>[]>();
  /** Id of the chosen account. */
  readonly value = input<string>();
  readonly selected = output<Account | undefined>();

  protected readonly name = `account-${count++}`;
}
