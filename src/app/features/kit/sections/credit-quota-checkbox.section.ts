import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CreditQuotaCheckboxComponent } from '@features/credit-payment/credit-quota-checkbox/credit-quota-checkbox.component';

const quota = { meanQuota: 1000, totalInsurance: 12, totalInterest: 90 };

@Component({
  selector: 'qno-credit-quota-checkbox-section',
  imports: [CreditQuotaCheckboxComponent, ReactiveFormsModule],
  styles: ':host { display: grid; gap: 12px; }',
  template: `
    @for (quota of quotas; track quota.number) {
      <qno-credit-quota-checkbox
        [formControl]="quota.control"
        [quota]="quota"
        [creditCurrency]="{ symbol: 'S/' }"
        [disabled]="quota.number === 14"
      />
    }
  `,
})
export default class CreditQuotaCheckboxSection {
  protected readonly quotas = [
    { ...quota, number: 12, dueDate: '2026-12-01', quotaStatus: 'Vencida', totalAmount: 1234567.89 },
    { ...quota, number: 13, dueDate: '2027-01-01', quotaStatus: 'Vigente', totalAmount: 1102 },
    { ...quota, number: 14, dueDate: '2027-02-01', quotaStatus: 'Pendiente', totalAmount: 1102 },
  ].map((entry) => ({ ...entry, control: new FormControl(entry.number === 12) }));
}
