/*
 * Reads the stored customer when the page is entered and puts it in one signal. Name, role and
 * document text are computed from it, so they fill in by themselves once decryption ends. While
 * the signal holds null, they fall back to empty text and the plain role. Going back leads to the
 * account page.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { AvatarComponent } from '@ui/avatar/avatar.component';
import { CardMessageComponent, CardMessageType } from '@ui/card-message/card-message.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { userRole } from '../user-role';
import { ofuscarDocument, ofuscarEmail } from './ofuscar';

/** Shows the data of the signed-in user. */
@Component({
  selector: 'qno-profile',
  imports: [AvatarComponent, CardMessageComponent, DetailRowComponent, HeaderComponent, IonContent],
  templateUrl: './profile.page.html',
  styleUrl: './profile.page.css',
})
export class ProfilePage {
  private readonly encryption = inject(EncryptionService);
  private readonly sheets = inject(FullSheetService);
  private readonly nav = inject(NavController);

  protected readonly shareTypeCard = CardMessageType.information;
  protected readonly customer = signal<CustomerProfile | null>(null);
  protected readonly fullName = computed(() => this.customer()?.fullName ?? '');
  protected readonly role = computed(() => userRole(this.customer()));
  /**
   * A type "dni" with the number "40000001" gives "DNI - ****0001". Without a type the dash is
   * left out too, and without a customer the text is empty.
   */
  protected readonly document = computed(() => {
    const { descriptionDocument: type, numberDocument } = this.customer() ?? {};
    return (type ? `${type.toUpperCase()} - ` : '') + ofuscarDocument(numberDocument);
  });
  /**
   * An Angular template can't call an imported function, so the two masks need a field here.
   */
  protected readonly ofuscarDocument = ofuscarDocument;
  protected readonly ofuscarEmail = ofuscarEmail;

  constructor() {
    pageVisit({ enter: () => this.onInit(), back: () => this.goBack() });
  }

  private async onInit(): Promise<void> {
    this.customer.set(await this.encryption.decryptData<CustomerProfile>(CUSTOMER));
  }

  protected async showAlertTermsAndCondition(): Promise<void> {
    // The import starts here and its promise goes to the sheet unawaited, so the modal's code is
    // fetched on request and not with the page.
    const component = import('@features/legal/terms-conditions-modal.component').then(
      (code) => code.TermsConditionModalComponent,
    );
    await this.sheets.open(component, 'Términos y Condiciones');
  }

  protected goBack(): void {
    void this.nav.navigateBack(mainRoutesConst.account.fullPath);
  }
}
