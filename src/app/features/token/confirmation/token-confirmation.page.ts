import { Component, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { AffiliationData } from '../affiliation-data';
import type { TokenUser } from './affiliation.service';
import { ConfirmationWithDniComponent } from './confirmation-with-dni.component';
import { ConfirmationWithoutDniComponent } from './confirmation-without-dni.component';

/** Identity check before the digital token: with a selfie or, without a DNI, with a code from an e-mail. */
@Component({
  selector: 'qno-token-confirmation',
  imports: [ConfirmationWithDniComponent, ConfirmationWithoutDniComponent, HeaderComponent],
  template: `
    <qno-header title="Afiliación al Token Digital" showActionLeft borderBottom (qnoActionLeft)="goBack()" />
    @for (customer of customers(); track customer) {
      @if (customer.userType === documentType.dni.value) {
        <qno-confirmation-with-dni [customer]="customer" [visit]="visit" />
      } @else if (customer.userType === documentType.cex.value || customer.userType === documentType.pex.value) {
        <qno-confirmation-without-dni [customer]="customer" [visit]="visit" />
      }
    }
  `,
})
export class TokenConfirmationPage {
  private readonly affiliation = inject(AffiliationData);
  private readonly encryption = inject(EncryptionService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  protected readonly documentType = DOCUMENT_TYPE;
  /** The profile, read again on each visit, so that each visit starts a new check. */
  protected readonly customers = signal<readonly TokenUser[]>([]);
  protected readonly visit = pageVisit({
    enter: () => this.open(),
    // A link may open another page during a request.
    leave: () => this.loading.dismiss(),
    back: () => undefined,
  });

  /** The page before asks for the consents, and stops users without an id. */
  private async open(): Promise<void> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    const { userID } = customer ?? {};
    const { termsAndConditions } = await this.affiliation.read('termsAndConditions');
    if (!termsAndConditions || !userID) return this.goBack();
    this.customers.set([{ ...customer, userID }]);
  }

  protected async goBack(): Promise<void> {
    await this.nav.navigateBack(tokenRoutesConst.affiliation.fullPath);
  }
}
