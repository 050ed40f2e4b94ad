import { Component } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CreditRadioButtonComponent } from '@features/credit-payment/credit-radio-button/credit-radio-button.component';

@Component({
  selector: 'qno-credit-radio-button-section',
  imports: [CreditRadioButtonComponent, ReactiveFormsModule],
  template: `
    <qno-credit-radio-button [options]="credits" [formControl]="credit" />
    <output>{{ held() }}</output>
  `,
})
export default class CreditRadioButtonSection {
  protected readonly credit = new FormControl('50001234');
  protected readonly held = toSignal(this.credit.valueChanges);
  protected readonly credits = [
    {
      creditNumber: '50001234',
      creditProduct: 'Capital de trabajo',
      amountCapital: 1250000,
      creditBalance: 834500.5,
      creditCurrency: { symbol: 'S/' },
      nextCreditDate: '2027-01-15',
      creditSituation: 'Vigente',
    },
    {
      creditNumber: '50009876',
      creditProduct: 'Crédito para maquinaria y equipos de producción textil',
      amountCapital: 48000,
      creditBalance: 12000,
      creditCurrency: { symbol: '$' },
      nextCreditDate: '2026-12-01',
      creditSituation: 'Vencida',
    },
  ];
}
