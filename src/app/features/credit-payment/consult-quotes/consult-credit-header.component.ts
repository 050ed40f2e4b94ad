import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { CreditDetail } from '@bank/credit/credit';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { ConsultCreditDetailComponent } from './consult-credit-detail.component';

const PICTURES: Readonly<Record<string, string>> = {
  'S/': 'assets/icon/credits_rounded.svg',
  $: 'assets/icon/credits_rounded_usd.svg',
};

/** The credit above its schedule, with a link to its details. */
@Component({
  selector: 'qno-consult-credit-header',
  imports: [IonIcon, MoneyPipe],
  templateUrl: './consult-credit-header.component.html',
  styleUrl: './consult-credit-header.component.css',
  host: { class: 'card' },
})
export class ConsultCreditHeaderComponent {
  readonly creditDetail = input<CreditDetail>();
  private readonly sheets = inject(FullSheetService);

  protected readonly pictures = PICTURES;

  protected async goDetails(data: CreditDetail): Promise<void> {
    await this.sheets.open(ConsultCreditDetailComponent, 'Detalle del crédito', { data });
  }
}
