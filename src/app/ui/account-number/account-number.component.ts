import { Component, computed, input } from '@angular/core';

/** Bank, office, account and check digits of a CCI, with or without hyphens. */
const CCI = /^(\d{3})-?(\d{3})-?(\d{12})-?(\d{2})$/;

/** An account number. A CCI is shown in groups. Margins separate them, so a copied number has no blanks. */
@Component({
  selector: 'qno-account-number',
  template: `
    @for (group of groups(); track $index) {
      <span>{{ group }}</span>
    }
  `,
  styles: `
    /* Long numbers break between their groups. */
    span {
      display: inline-block;
      margin-right: 0.3em;
      font-variant-numeric: tabular-nums lining-nums;
    }

    span:last-child {
      margin-right: 0;
    }
  `,
})
export class AccountNumberComponent {
  readonly number = input.required<string>();

  protected readonly groups = computed(() => CCI.exec(this.number())?.slice(1) ?? [this.number()]);
}
