import { Component } from '@angular/core';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';

/** The end of a sentence: the numbers of the bank's telephone service. A tap calls them. */
@Component({
  selector: 'qno-phone-banking',
  template: `
    <a [href]="lima.value">{{ lima.label }}</a> si estás en {{ lima.title }} o al
    <a [href]="province.value">{{ province.label }}</a> si estás en {{ province.title }}.
  `,
  styles: `
    a {
      white-space: nowrap;
    }
  `,
})
export class PhoneBankingComponent {
  protected readonly lima = COMPANY_INFO.phoneLima;
  protected readonly province = COMPANY_INFO.phoneProvince;
}
