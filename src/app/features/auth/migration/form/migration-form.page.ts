/*
 * Shows the profile's data for checking and stores what the user enters for the confirmation page.
 * The first entry reads the encrypted profile and builds the form from it; a later entry keeps
 * that form and only looks at the phone's token again. A first change takes two steps: sendBtn
 * asks the bank about an active token, which brings up the terms, and the next call stores the
 * record and goes on. A further company skips the question. The signals hasToken and
 * hasDigitalToken carry the state between these steps and end up in the record.
 */
import { afterNextRender, Component, computed, inject, Injector, signal, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiFailure } from '@bank/api-answer';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CustomerService } from '@bank/customer/customer.service';
import { PlatformService } from '@phone/platform.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER, MIGRATION } from '@phone/storage/storage-keys.constants';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import { SessionStorageService } from '@session/session-storage.service';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { InputComponent } from '@ui/input/input.component';
import { pageVisit } from '@ui/page/page-visit';
import { ConsentsComponent } from '../../new-password/consents.component';
import { NewPasswordComponent } from '../../new-password/new-password.component';
import { TokenKeyComponent } from '../../new-password/token-key.component';
import { TypedSecretsService } from '../../typed-secrets.service';
import type { KnownData } from '../migration-record';
import { MigrationDataForm } from './migration-data.form';

const DOCUMENT_PICTURE = 'assets/images/ilustraciones_96_x_120_dni.svg';

/** For the first company of a user, and for a further one. */
export const BANNER = {
  unicompany: { title: '¡Protege tu cuenta ahora!', image: DOCUMENT_PICTURE },
  multicompany: { title: '¡Ingresa con tu Doc. de Identidad a todas tus empresas!', image: DOCUMENT_PICTURE },
} as const;

/** A card user checks the data for signing in with a document, and the first time also creates a web password. */
@Component({
  selector: 'qno-migration-form',
  imports: [
    ButtonComponent,
    ConsentsComponent,
    FooterComponent,
    InputComponent,
    IonContent,
    IonIcon,
    NewPasswordComponent,
    ReactiveFormsModule,
    TokenKeyComponent,
  ],
  templateUrl: './migration-form.page.html',
  styleUrls: ['../../sign-in-step.css', './migration-form.page.css'],
})
export class MigrationFormPage {
  private readonly customerService = inject(CustomerService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly encryption = inject(EncryptionService);
  private readonly secrets = inject(TypedSecretsService);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly alerts = inject(AlertService);
  private readonly sheets = inject(FullSheetService);
  private readonly nav = inject(NavController);
  private readonly injector = inject(Injector);
  private readonly isAndroid = inject(PlatformService).android;
  /**
   * open runs at each entry, also when the user returns to a page that still exists, so it has to
   * tell a first entry from a later one.
   */
  private readonly visit = pageVisit({ enter: () => this.open(), back: () => undefined });

  protected readonly customer = signal<CustomerProfile | null>(null);
  /** False when the user has already changed in another company. */
  protected readonly isFirst = computed(() => this.customer()?.firstInMigrationStockUser === true);
  /**
   * Until the profile is read isFirst is false, so the banner for a further company applies at
   * first.
   */
  protected readonly banner = computed(() => (this.isFirst() ? BANNER.unicompany : BANNER.multicompany));
  protected readonly form = signal<MigrationDataForm | undefined>(undefined);
  /**
   * A copy of the form's own isComplete. That one is a plain getter over the controls, which a
   * signal can't follow.
   */
  protected readonly isComplete = signal(false);
  protected readonly hasDigitalToken = signal(false);
  /** The user has an active token. Unknown until the first "Continuar", which asks the bank. */
  protected readonly hasToken = signal<boolean | undefined>(undefined);
  /**
   * Both true and false count as an answer from the bank. Only undefined keeps the terms hidden.
   */
  protected readonly showTerms = computed(() => this.hasToken() !== undefined);
  protected readonly patterns = REGEX;
  private readonly content = viewChild.required(IonContent);

  private async open(): Promise<void> {
    // A second form would throw away what the user has typed and the consent rules already set on
    // the first.
    if (this.form()) return this.checkToken();
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    this.customer.set(customer);
    const form = new MigrationDataForm(customer);
    // statusChanges reports later changes only. The next line therefore takes over the state that
    // the profile's data give the form at the start.
    form.statusChanges.subscribe(() => this.isComplete.set(form.isComplete));
    this.isComplete.set(form.isComplete);
    this.form.set(form);
    const known: KnownData = {
      name: customer?.fullName,
      numberDocument: customer?.numberDocument,
      email: customer?.email,
      phone: customer?.phone,
    };
    // Written at the first entry only, before the user's edits can matter, so it keeps the
    // profile's values for comparison.
    await this.sessionStorage.keep({ [MIGRATION.migrationVktAux]: known });
    // Comes after the form is set, so the form doesn't wait for this check. Until it ends,
    // hasDigitalToken is false.
    this.hasDigitalToken.set(await this.digitalToken.isOwnTokenAfterCheck());
  }

  /**
   * The user comes back from the confirmation. The bank may have ended the phone's token: for a first change, the user
   * then types a code.
   */
  private async checkToken(): Promise<void> {
    // Only the loss of a token matters here. If the phone wasn't the user's token before, nothing
    // has to be taken back.
    if (!this.hasDigitalToken() || (await this.digitalToken.isOwnToken())) return;
    // A further company needs no consent and no code. The flag alone has to change, because
    // onConfirmation stores it as isDeviceAffiliated.
    if (!this.isFirst()) return this.hasDigitalToken.set(false);
    // Back to unknown, which hides the terms. If the question then fails, sendBtn asks again
    // instead of going on with the old answer.
    this.hasToken.set(undefined);
    await this.askForToken();
  }

  protected async sendBtn(): Promise<void> {
    // For a first change the first call ends in askForToken and the second, with the terms shown,
    // in onConfirmation. For a further company the first call already goes on.
    if (!this.isFirst() || this.showTerms()) return this.onConfirmation();
    await this.askForToken();
  }

  private async askForToken(): Promise<void> {
    // Has to be up to date before askForConsent, which decides from it whether the user types a
    // code.
    this.hasDigitalToken.set(await this.digitalToken.isOwnTokenAfterCheck());
    try {
      const answer = await this.visit.ask(this.customerService.hasToken());
      // Without an answer hasToken stays undefined, as after a failure, and the next sendBtn
      // repeats the question.
      if (answer) this.askForConsent(answer.data.hasTokenActive);
    } catch (failure) {
      await this.alerts.warn(MessageHelper.get((failure as ApiFailure).error));
    }
  }

  private askForConsent(hasToken: boolean): void {
    this.hasToken.set(hasToken);
    // A code is typed only when the token is active on something other than this phone. Active and
    // not on this phone gives true; active on this phone, or not active at all, gives false.
    this.form()?.requireConsent(hasToken && !this.hasDigitalToken());
    // The new fields are below the visible part of the page.
    afterNextRender(() => void this.content().scrollToBottom(250), { injector: this.injector });
  }

  /**
   * Checks the profile before anything is stored. A further company also needs a userType, because
   * MigrationService builds its docType from it.
   */
  private async onConfirmation(): Promise<void> {
    const form = this.form();
    const customer = this.customer();
    if (!form || !customer) return;
    const { id, numberDocument: value, userType } = customer;
    // The bank has to know who changes to which document.
    if (!id || !value || !(userType || this.isFirst())) return void this.alerts.warn(MessageHelper.get());
    // getRawValue includes disabled controls. An administrator's name, telephone and e-mail are
    // disabled, and form.value would leave them out.
    const { newPassword, token, ...typed } = form.getRawValue();
    // Stored before the navigation, because the confirmation sends this record. An unused token
    // field goes in as null, and a hasToken that was never asked for as false.
    await this.secrets.storeMigration({
      document: {
        type: customer.descriptionDocument,
        value,
        firtsMigration: this.isFirst(),
        id,
        userType,
      },
      forms: { ...typed, isAndroid: this.isAndroid, psw: newPassword.password, token: token || null },
      hasToken: this.hasToken() === true,
      isDeviceAffiliated: this.hasDigitalToken(),
    });
    await this.nav.navigateForward(authRoutesConst.MigrationConfirmation.fullPath);
  }

  protected async showAlertUpdateDataInfo(): Promise<void> {
    // The promise is handed over without waiting. The code of the help sheet is loaded only when
    // the user asks for it.
    const component = import('@features/help/update-data-modal.component').then(
      (code) => code.UpdateDataModalComponent,
    );
    await this.sheets.open(component, 'Cómo actualizar mis datos');
  }

  protected onLogout(): void {
    void this.sessionEnd.signOut();
  }
}
