/*
 * Shows the e-mail alerts as two toggles and saves the ones that the user changed. On entering,
 * the bank's settings go into `configs` and from there into the form; `changes` then compares the
 * two and supplies both the state of the page and the body of the save. After a save the page
 * shows the bank's text, and confirming it loads the settings anew and leads back to the account
 * tab. The loading overlay is taken down by `finalize`, so this also happens on an error or when
 * the request is cut off.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { finalize, map, type Observable } from 'rxjs';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import type { AlertSetting, AlertSettings } from '@bank/customer/alert-setting';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CustomerService } from '@bank/customer/customer.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { GlobalHelper } from '@shared/helpers/global.helper';
import { accountRoutesConst } from '@shared/routes/account-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { AlertType } from '@shared/texts/alert.types';
import { CODE_SESSION_EXPIRED, CODE_SESSION_EXPIRED_BLOCK } from '@shared/texts/code-error.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { EmailTextComponent } from '@ui/email-text/email-text.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { ToggleComponent } from '@ui/toggle/toggle.component';
import { ALERT_CONFIGURACION } from '../alert-configuracion.constants';
import { DoneComponent } from '../done/done.component';

/**
 * Relies on the order of the constant: swapping its entries would tie each toggle to the other
 * alert.
 */
const [SESSION, ATTEMPT_LOCK] = ALERT_CONFIGURACION;

/** In the order of the screen and of the request. */
const ALERTS = [
  { configurationType: SESSION, field: 'internetBank', label: 'Ingresos a la Banca Zovana Empresas' },
  {
    configurationType: ATTEMPT_LOCK,
    field: 'blockUser',
    label: 'Bloqueo de usuario por superar el límite de intentos',
  },
] as const;

/** "SessionClosed" is missing on purpose: the user can try again after it. */
const SESSION_ENDED: readonly (string | undefined)[] = [CODE_SESSION_EXPIRED, CODE_SESSION_EXPIRED_BLOCK];

/** Switches the bank's e-mails about sign-ins on and off. */
@Component({
  selector: 'qno-alerts',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    DoneComponent,
    EmailTextComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
    ReactiveFormsModule,
    ToggleComponent,
  ],
  templateUrl: './alerts.page.html',
  styleUrl: './alerts.page.css',
})
export class AlertsPage {
  private readonly customerService = inject(CustomerService);
  private readonly encryption = inject(EncryptionService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  protected readonly alerts = ALERTS;
  /**
   * Both toggles start as off and get their real values in `initForm`. `nonNullable` keeps the
   * values boolean.
   */
  protected readonly form = new FormGroup({
    internetBank: new FormControl(false, { nonNullable: true }),
    blockUser: new FormControl(false, { nonNullable: true }),
  });
  /**
   * `valueChanges` emits nothing on subscribing, hence the initial value. As a signal, the form
   * can be read inside `computed`.
   */
  private readonly choice = toSignal(this.form.valueChanges.pipe(map(() => this.form.getRawValue())), {
    initialValue: this.form.getRawValue(),
  });
  /** The settings at the bank. Undefined until the bank answers. */
  protected readonly configs = signal<readonly AlertSetting[] | undefined>(undefined);
  /**
   * Only alerts that differ from the bank's setting remain. If the bank has sign-in on and lockout
   * off and the user switches lockout on, the result is one entry, `ALERT_ATTEMPT_LOCK` with
   * `active` true.
   */
  private readonly changes = computed(() =>
    ALERTS.map(({ configurationType, field }) => ({ configurationType, active: this.choice()[field] })).filter(
      ({ configurationType, active }) => active !== this.isActive(configurationType),
    ),
  );
  /**
   * True while the form equals the bank's settings, that is, when there is nothing to save.
   */
  protected readonly diferentValue = computed(() => !this.changes().length);

  protected readonly customer = signal<CustomerProfile | null>(null);
  /** True after a save. The page then shows the bank's text in `configAlert`. */
  protected readonly validateAlert = signal(false);
  protected readonly configAlert = signal('');

  private readonly visit = pageVisit({ enter: () => this.start() });

  private async start(): Promise<void> {
    // The overlay is not awaited, and the request starts before the customer is decrypted, so
    // neither holds up the other.
    void this.loading.show();
    this.showConfiguration(this.customerService.configAlert().pipe(this.visit.whileShown()));
    this.customer.set(await this.encryption.decryptData<CustomerProfile>(CUSTOMER));
  }

  private showConfiguration(settings: Observable<ApiAnswer<AlertSettings>>): void {
    settings.pipe(finalize(() => void this.loading.dismiss())).subscribe({
      next: ({ data }) => {
        // `configs` has to be set before `initForm`, which reads it through `isActive`.
        this.configs.set(GlobalHelper.toArray(data.configurationAlert));
        this.initForm();
      },
      // `configs` is left as it was, so after a failed first load it stays undefined.
      error: (failure: unknown) => void this.globalHandle.handleError(failure, true),
    });
  }

  private initForm(): void {
    // `setValue` also triggers `valueChanges`, which brings `choice` in line with the bank and
    // empties `changes`.
    this.form.setValue({ internetBank: this.isActive(SESSION), blockUser: this.isActive(ATTEMPT_LOCK) });
  }

  private isActive(type: string): boolean {
    // An alert that the bank does not list counts as off, and so does every alert before the
    // answer.
    return this.configs()?.find(({ configurationType }) => configurationType === type)?.active ?? false;
  }

  protected onSave(): void {
    void this.loading.show();
    this.customerService
      .updateConfigAlert({ configurationAlert: this.changes() })
      .pipe(
        finalize(() => void this.loading.dismiss()),
        this.visit.whileShown(),
      )
      .subscribe({
        next: ({ data }) => {
          // Without a message the text is empty, and the page still switches to the saved state.
          this.configAlert.set((data?.message ?? '').replace(REGEX.textWithoutHtmlTag, ''));
          this.validateAlert.set(true);
        },
        error: (failure: ApiFailure) => {
          // An ended session goes to the global handler. Any other failure shows a warning and
          // leaves the form as the user set it, so the same changes can be saved again.
          if (SESSION_ENDED.includes(failure.error?.errorCode)) void this.globalHandle.handleError(failure, true);
          else void this.alertService.dialogShow({ ...MESSAGE.unsavedConfiguration, type: AlertType.warning });
        },
      });
  }

  /** The loading overlay stays on the account tab until the bank sends the settings again. */
  protected async onSaveAlert(): Promise<void> {
    // Awaited so that the overlay is up before the request whose end dismisses it.
    await this.loading.show();
    this.validateAlert.set(false);
    // Runs without `whileShown`, since the page is left right away and the request has to outlive
    // it.
    this.showConfiguration(this.customerService.configAlert());
    await this.nav.navigateBack(mainRoutesConst.account.fullPath);
  }

  protected goBack(): void {
    void this.nav.navigateBack(accountRoutesConst.configuration.fullPath);
  }
}
