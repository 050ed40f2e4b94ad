import { Component, computed, ElementRef, inject, Injector, signal, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { ViewDidEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { filter, finalize, tap } from 'rxjs';
import type { AnalitycPair } from '@analytics/analitycs-customer';
import type { KeyboardDto } from '@bank/auth/keyboard-response';
import { KeyboardUsecase } from '@bank/auth/keyboard.usecase';
import { HomePreloader } from '@features/main/home-preloader.service';
import { AffiliationData } from '@features/token/affiliation-data';
import { NewestRequest } from '@operations/history/newest-request';
import { PhoneBrowserService } from '@phone/phone-browser.service';
import { PhoneKeyboardService } from '@phone/phone-keyboard.service';
import { CHECK_FIRST_LOGIN, DOCUMENT_REMEMBER, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { SessionEndService } from '@session/session-end.service';
import { SessionTimersService } from '@session/session-timers.service';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { DOCUMENT_TYPE, type DocumentTypeRecord } from '@shared/tables/document-type.constants';
import { COMPANY_CONTACT } from '@shared/texts/company-contact.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { SupportLinkModalService } from '@ui/dialogs/support-link-modal.service';
import { InputKeyboardComponent } from '@ui/input-keyboard/input-keyboard.component';
import { InputComponent } from '@ui/input/input.component';
import { pageVisit } from '@ui/page/page-visit';
import { Visit } from '@ui/page/visit';
import { DocumentFieldComponent } from '../document-field/document-field.component';
import { TypedSecretsService } from '../typed-secrets.service';
import { DOCUMENT_TYPES, documentTypeOf } from './document-types';
import { LoginWelcomeModalService } from './login-welcome-modal.service';
import { SignInForm } from './sign-in.form';
import type { RememberedDocument, SignInService } from './sign-in.service';

const NO_KEYPAD: KeyboardDto = { keyboard: '', data: [] };

/** The sign-in page: with a document and the web password, or with the business card. */
@Component({
  selector: 'qno-sign-in',
  imports: [
    ButtonComponent,
    CheckboxComponent,
    DocumentFieldComponent,
    InputComponent,
    InputKeyboardComponent,
    IonContent,
    IonIcon,
    ReactiveFormsModule,
  ],
  templateUrl: './sign-in.page.html',
  styleUrl: './sign-in.page.css',
})
export class SignInPage implements ViewDidEnter {
  private readonly storage = inject(StorageService);
  private readonly affiliation = inject(AffiliationData);
  private readonly injector = inject(Injector);
  private readonly secrets = inject(TypedSecretsService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly keypads = inject(KeyboardUsecase);
  private readonly supportLink = inject(SupportLinkModalService);
  private readonly welcomeModal = inject(LoginWelcomeModalService);
  private readonly homePreloader = inject(HomePreloader);
  private readonly dataService = inject(DataService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly timers = inject(SessionTimersService);
  private readonly phoneKeyboard = inject(PhoneKeyboardService);
  private readonly browser = inject(PhoneBrowserService);
  private readonly loading = inject(LoadingService);
  private readonly alerts = inject(AlertService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({
    enter: () => this.enter(),
    leave: () => {
      this.attempt.end();
      this.form.set(undefined);
    },
    back: () => undefined,
  });
  /** From the tap on "Ingresar" until the next page, or until the user has been away for a minute. */
  private readonly attempt = new Visit();
  private readonly newestKeypad = new NewestRequest();

  protected readonly documentTypes = DOCUMENT_TYPES;
  /** Exists only while the page is shown, so that the next user never sees typed data. */
  protected readonly form = signal<SignInForm | undefined>(undefined);
  protected readonly isComplete = signal(false);
  protected readonly documentType = signal<DocumentTypeRecord>(DOCUMENT_TYPE.dni);
  protected readonly isCard = computed(() => this.documentType().value === DOCUMENT_TYPE.vkt.value);
  protected readonly keyboardVkt = signal(NO_KEYPAD);
  protected readonly hasDigitalToken = signal(false);
  protected readonly version = signal('');
  private readonly content = viewChild.required(IonContent);
  private readonly documentField = viewChild('documentField', { read: ElementRef<HTMLElement> });

  private async enter(): Promise<void> {
    this.secrets.forget();
    void this.dataService.modalsDismiss();
    void this.affiliation.forget('isMigrating');
    // The next person who picks up the phone must not sign in with one tap, or by a late answer.
    this.timers.awayTooLong.pipe(this.visit.whileShown()).subscribe(() => {
      this.attempt.end();
      this.form()?.forgetPassword();
    });
    this.phoneKeyboard.shown.pipe(filter(Boolean), this.visit.whileShown()).subscribe(() => this.showDocumentField());

    await this.endOpenSession();
    void this.findDigitalToken();
    const [first, remembered] = await Promise.all([
      this.storage.get<{ version: string }>(CHECK_FIRST_LOGIN),
      this.storage.get<RememberedDocument>(DOCUMENT_REMEMBER),
    ]);
    if (!this.visit.isShown) return;
    this.version.set(first?.version ?? '');
    this.openForm(remembered);
  }

  /** Asks the phone each time: the last session only knew whether the token was its own user's. */
  private async findDigitalToken(): Promise<void> {
    this.hasDigitalToken.set(await this.digitalToken.isSomebodysToken());
  }

  ionViewDidEnter(): void {
    const prepared = this.signIn().then((signIn) => signIn.prepare());
    // If this fails, it is tried again on submit.
    prepared.catch(() => undefined);
    this.homePreloader.start();
  }

  /** The browser's history or an unfinished sign-in may open this page during a session. */
  private async endOpenSession(): Promise<void> {
    if (!this.sessionEnd.isLeaving && (await this.storage.get(TOKEN))) await this.sessionEnd.signOut();
  }

  private openForm(remembered?: RememberedDocument | null): void {
    const form = new SignInForm();
    form.statusChanges.pipe(this.visit.whileShown()).subscribe(() => this.isComplete.set(form.valid));
    this.form.set(form);
    this.onDocumentTypeChange(remembered?.documentType ?? DOCUMENT_TYPE.dni.value);
    if (remembered) form.patchValue({ documentNumber: remembered.documentNumber, documentRemember: true });
  }

  protected onDocumentTypeChange(value: number): void {
    const type = documentTypeOf(value);
    if (!type) return;
    this.documentType.set(type);
    this.form()?.follow(type);
    if (this.isCard()) this.keyboardVKT();
  }

  protected onKeyboardVKT({ role }: { readonly role?: string }): void {
    if (role === 'refresh') this.keyboardVKT();
  }

  /** The last one may have failed to load, for example without a network. */
  protected findKeypad(): void {
    if (this.keyboardVkt() === NO_KEYPAD) this.keyboardVKT();
  }

  /** Loads a new keypad for the card. If that fails, the keys do nothing, and the user can try again. */
  private keyboardVKT(): void {
    this.keypads
      .keyboard()
      .pipe(
        // An older request ends first, and hides the overlay.
        tap({ subscribe: () => void this.loading.show() }),
        finalize(() => void this.loading.dismiss()),
        // A later keypad would take the place of the one whose keys the user is pressing.
        this.newestKeypad.only(),
        this.visit.whileShown(),
      )
      .subscribe({
        next: ({ data }) => this.keyboardVkt.set(data),
        error: () => this.keyboardVkt.set(NO_KEYPAD),
      });
  }

  protected async onSignIn(): Promise<void> {
    const form = this.form();
    if (!form?.valid || this.loading.isLoading) return;
    this.attempt.begin();
    const typed = { ...form.getRawValue(), documentType: this.documentType().value };
    const keyboard = this.isCard() ? this.keyboardVkt().keyboard : undefined;
    void this.loading.show();
    const signIn = await this.signIn().catch(() => undefined);
    if (!signIn) return void this.alerts.tellLostCode();
    const step = { visit: this.attempt, release: () => this.dropKeypad() };
    await signIn.signIn({ ...typed, keyboard }, this.loginMetadata, step);
    if (this.visit.isShown && this.isCard()) this.findKeypad();
  }

  /** The bank accepts a keypad once. Sent again, its keys would count as a wrong password and block the card. */
  private dropKeypad(): void {
    if (!this.isCard()) return;
    this.form()?.forgetPassword();
    this.keyboardVkt.set(NO_KEYPAD);
  }

  /** Loaded after the first paint: it is needed only on submit. */
  private async signIn(): Promise<SignInService> {
    const { SignInService } = await import('./sign-in.service');
    return this.injector.get(SignInService);
  }

  private get loginMetadata(): readonly AnalitycPair[] {
    return [
      { key: 'tipodoc', value: this.documentType().label },
      { key: 'recordardoc', value: this.form()?.value.documentRemember ? '1' : '0' },
    ];
  }

  protected async redirectRecover(): Promise<void> {
    const { documentNumber = '', documentRemember } = this.form()?.value ?? {};
    const typed = { documentType: this.documentType().value, documentNumber, documentRemember };
    const signIn = await this.signIn().catch(() => undefined);
    if (!signIn) return void this.alerts.tellLostCode();
    await signIn.rememberForRecovery(typed);
    await this.nav.navigateForward(authRoutesConst.recoverPasswordDocument.fullPath);
  }

  protected async modalWelcomePresent(): Promise<void> {
    if (await this.welcomeModal.asksForPassword()) await this.redirectRecover();
  }

  protected goTokenGeneration(): void {
    void this.nav.navigateForward(authRoutesConst.tokenGeneration.fullPath);
  }

  protected openChat(): void {
    this.browser.openOutside(COMPANY_CONTACT.whatsApp.value);
  }

  protected onSupportLink(type: 'help' | 'phone'): void {
    void this.supportLink.show(type);
  }

  /** Above the phone's keyboard there is space for two fields, so it scrolls to the first one. */
  private async showDocumentField(): Promise<void> {
    const content = this.content();
    const scroller = await content.getScrollElement();
    const field = this.documentField()?.nativeElement.getBoundingClientRect();
    if (!field) return;
    const top = scroller.scrollTop + field.top - scroller.getBoundingClientRect().top;
    await content.scrollToPoint(0, top - 20, 500);
  }
}
