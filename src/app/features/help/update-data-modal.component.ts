import { Component } from '@angular/core';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';

/** Explains how to change the user's personal and contact data. */
@Component({
  selector: 'qno-update-data-modal',
  imports: [FullSheetComponent],
  templateUrl: './update-data-modal.component.html',
  styleUrl: './data-help.css',
})
export class UpdateDataModalComponent {
  protected readonly companyInfo = COMPANY_INFO;
}
