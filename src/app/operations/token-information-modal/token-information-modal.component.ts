import { Component } from '@angular/core';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { PhoneBankingComponent } from '@ui/phone-banking/phone-banking.component';

/** Explains where to find a token code. The form below keeps its values. */
@Component({
  selector: 'qno-token-information-modal',
  imports: [CardMessageComponent, FullSheetComponent, PhoneBankingComponent],
  templateUrl: './token-information-modal.component.html',
  styleUrl: './token-information-modal.component.css',
})
export class TokenInformationModalComponent {}
