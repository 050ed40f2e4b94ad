import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { PreAuthCompany } from '@bank/customer/second-factor';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';

/** One of the companies to choose from. */
@Component({
  selector: 'qno-multi-company-item',
  imports: [IonIcon, OrDashPipe],
  template: `
    <button type="button" (click)="clicked.emit(item())">
      <span class="tile"><ion-icon src="assets/icon/business.svg" aria-hidden="true" /></span>
      <span class="name">{{ item().companyName | orDash }}</span>
      <ion-icon class="arrow" src="assets/icon/arrow_right.svg" aria-hidden="true" />
    </button>
  `,
  styleUrl: './multi-company-item.component.css',
})
export class MultiCompanyItemComponent {
  readonly item = input.required<PreAuthCompany>();
  readonly clicked = output<PreAuthCompany>();
}
