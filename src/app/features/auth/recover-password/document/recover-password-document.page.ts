import { Component, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { distinctUntilChanged } from 'rxjs';
import type { LoginRequest } from '@bank/auth/login-request';
import { LOGIN_INFO } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { DOCUMENT_TYPE, type DocumentTypeRecord } from '@shared/tables/document-type.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FieldErrorComponent } from '@ui/field/field-error.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { DocumentFieldComponent } from '../../document-field/document-field.component';
import { DOCUMENT_TYPES, documentTypeOf, documentValidators } from '../../sign-in/document-types';
import { RecoverPasswordDataService } from '../recover-password-data.service';
import { FindEmailsService } from './find-emails.service';

/** First step for a forgotten web password: the user's document. */
@Component({
  selector: 'qno-recover-password-document',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    DocumentFieldComponent,
    FieldErrorComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
  ],
  templateUrl: './recover-password-document.page.html',
  styleUrls: ['../recover-password.css', './recover-password-document.page.css'],
})
export class RecoverPasswordDocumentPage {
  private readonly findEmails = inject(FindEmailsService);
  private readonly data = inject(RecoverPasswordDataService);
  private readonly storage = inject(StorageService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.onInit(), back: () => undefined });

  protected readonly documentTypes = DOCUMENT_TYPES.filter(({ value }) => value !== DOCUMENT_TYPE.vkt.value);
  protected readonly documentType = signal<DocumentTypeRecord>(DOCUMENT_TYPE.dni);
  protected readonly documentNumber = new FormControl('', { nonNullable: true });
  protected readonly isComplete = signal(false);
  /** The bank replaces no password for this document. */
  protected readonly errorInput = signal(false);

  private async onInit(): Promise<void> {
    this.data.clear();
    this.errorInput.set(false);
    this.findEmails.getLocations(this.visit);
    this.documentNumber.statusChanges
      .pipe(this.visit.whileShown())
      .subscribe(() => this.isComplete.set(this.documentNumber.valid));
    // The same number comes again when the user leaves the field.
    this.documentNumber.valueChanges
      .pipe(distinctUntilChanged(), this.visit.whileShown())
      .subscribe(() => this.errorInput.set(false));
    const login = await this.storage.get<LoginRequest>(LOGIN_INFO);
    if (this.visit.isShown) this.setDocumentLogin(login?.credentials);
  }

  /** Takes the document over from sign-in. A card has no `userNumber`. */
  private setDocumentLogin({ userNumber, userType }: Partial<LoginRequest['credentials']> = {}): void {
    this.onDocumentTypeChange(userNumber && userType ? userType : DOCUMENT_TYPE.dni.value);
    if (userNumber) this.documentNumber.setValue(userNumber);
  }

  protected onDocumentTypeChange(value: number): void {
    const type = documentTypeOf(value);
    if (!type) return;
    this.documentType.set(type);
    this.documentNumber.setValidators(documentValidators(type));
    this.documentNumber.reset('');
  }

  protected async sendRequest(): Promise<void> {
    if (this.documentNumber.invalid) return;
    const isKnown = await this.findEmails.find(this.documentType(), this.documentNumber.value, this.visit);
    this.errorInput.set(!isKnown);
  }

  protected async redirectBack(): Promise<void> {
    await this.storage.remove(LOGIN_INFO);
    await this.nav.navigateBack(publicRoutesConst.login.path);
  }
}
