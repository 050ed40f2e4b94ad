import { Component } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { PhoneBankingComponent } from '@ui/phone-banking/phone-banking.component';

/** Explains how to get a token. */
@Component({
  selector: 'qno-token-affiliate-modal',
  imports: [FullSheetComponent, IonIcon, PhoneBankingComponent],
  templateUrl: './token-affiliate-modal.component.html',
  styleUrl: './token-affiliate-modal.component.css',
})
export class TokenAffiliateModalComponent {
  protected readonly companyInfo = COMPANY_INFO;
}
