import { Component, ElementRef, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { CardMessageComponent } from '@shared/components/card-message/card-message.component';
import { COMPANY_INFO } from '@shared/utils/constants/company-info.constants';

/** Help for users who must type a token code. The form beneath keeps what was typed. */
@Component({
  selector: 'qno-token-information-modal',
  imports: [CardMessageComponent, IonContent, IonIcon],
  templateUrl: './token-information-modal.component.html',
  styleUrl: './token-information-modal.component.css',
})
export class TokenInformationModalComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly companyInfo = COMPANY_INFO;

  protected async onClose(): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss();
  }
}
