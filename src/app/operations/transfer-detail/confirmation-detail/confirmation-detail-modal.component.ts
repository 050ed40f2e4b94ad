import { Component, computed, input } from '@angular/core';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { DetailGroupsComponent } from '../detail-groups.component';
import { confirmationDetail, type TransferToShow } from './confirmation-detail';

/** All details of a transfer before it is sent. */
@Component({
  selector: 'qno-confirmation-detail-modal',
  imports: [DetailGroupsComponent, FullSheetComponent],
  template: `
    <qno-full-sheet heading="Detalle de transferencia">
      <qno-detail-groups [groups]="groups()" />
    </qno-full-sheet>
  `,
  styleUrl: '../detail-sheet.css',
})
export class ConfirmationDetailModalComponent {
  readonly shown = input.required<TransferToShow>();
  protected readonly groups = computed(() => confirmationDetail(this.shown()));
}
