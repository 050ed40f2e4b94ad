import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiRefusal } from '@bank/api-answer';
import { TokenService } from '@bank/token/token.service';
import { readFailedSave } from '@operations/confirm-sheet/save-outcome';
import { MIGRATION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import type { MessageEntry } from '@shared/texts/alert.types';
import { CODE_STAT_OTP_INCORRECT } from '@shared/texts/code-error.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { TypedSecretsService } from '../../typed-secrets.service';
import type { KnownData, MigrationRecord } from '../migration-record';
import { MigrationService } from '../migration.service';

/** Shows the data for signing in with a document, and sends them. */
@Component({
  selector: 'qno-migration-confirmation',
  imports: [ButtonComponent, CardMessageComponent, DetailRowComponent, FooterComponent, HeaderComponent, IonContent],
  templateUrl: './migration-confirmation.page.html',
  styleUrls: ['../../sign-in-step.css', './migration-confirmation.page.css'],
})
export class MigrationConfirmationPage {
  private readonly migrations = inject(MigrationService);
  private readonly tokenService = inject(TokenService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly secrets = inject(TypedSecretsService);
  private readonly storage = inject(StorageService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.open(), back: () => this.goBack() });

  protected readonly dataForm = signal<MigrationRecord | undefined>(undefined);
  /** Set before anything else happens: the bank refuses a second request, and the user would read that it failed. */
  private busy = false;

  private async open(): Promise<void> {
    const record = await this.secrets.migration();
    this.dataForm.set(record);
    // After a restart the typed password is gone, and after a success there is nothing left to send.
    if (!record) await this.goBack();
  }

  protected async onSendConfirmation(): Promise<void> {
    const record = this.dataForm();
    if (this.busy || !record) return;
    this.busy = true;
    await this.send(record);
  }

  private async send(record: MigrationRecord): Promise<void> {
    void this.loading.show();
    const token = record.isDeviceAffiliated ? await this.tokenService.makeCode() : record.forms.token;
    if (token === undefined) return this.refuse(MESSAGE.unexpectedError);
    try {
      const answer = await this.visit.ask(this.migrations.send({ ...record, forms: { ...record.forms, token } }));
      if (!answer) return;
    } catch (failure) {
      const { outcome, refusal } = readFailedSave(failure);
      const message = outcome === 'unknown' ? MESSAGE.migrationUnknown : MessageHelper.get(refusal);
      await this.report(record, false, message.message);
      if (outcome === 'unknown') void this.offerSignIn(refusal.trackingId);
      else if (await this.needsTypedCode(record, refusal)) void this.askForCode(message);
      else this.refuse(message);
      return;
    }
    await this.report(record, true);
    await this.secrets.dropMigration();
    const isOpen = await this.nav.navigateRoot(authRoutesConst.MigrationSuccess.fullPath);
    await this.loading.dismiss();
    // In a browser, the code of that page may not arrive. The change is made, and the user can only sign in again.
    if (!isOpen) await this.sessionEnd.signOut();
  }

  private refuse(message: MessageEntry): void {
    this.busy = false;
    void this.alerts.warn(message);
  }

  /** The typed code was wrong, or the phone's token has ended and the user types the code of another one. */
  private async needsTypedCode({ isDeviceAffiliated, forms }: MigrationRecord, refusal: ApiRefusal): Promise<boolean> {
    if (isDeviceAffiliated) return this.digitalToken.hasEndedBy(refusal);
    return Boolean(forms.token) && refusal.errorCode === CODE_STAT_OTP_INCORRECT;
  }

  /** Only the form has a field for the code. */
  private async askForCode(message: MessageEntry): Promise<void> {
    this.busy = false;
    await this.alerts.warn(message);
    await this.goBack();
  }

  /** Signing in again shows whether the bank has made the change. */
  private async offerSignIn(trackingId?: string): Promise<void> {
    this.busy = false;
    const { role } = await this.alerts.warn({ ...MESSAGE.migrationUnknown, trackingId });
    if (role === 'primary') await this.sessionEnd.signOut();
  }

  private async report(record: MigrationRecord, isDone: boolean, error?: string): Promise<void> {
    const known = await this.storage.get<KnownData>(MIGRATION.migrationVktAux);
    const { document, forms, hasToken } = record;
    const isChanged =
      known?.name !== forms.name ||
      known.email !== forms.email ||
      known.phone !== forms.phone ||
      known.numberDocument !== document.value;
    const marks = {
      terminos: document.firtsMigration,
      autorizadatos: forms.authorizedData,
      modificadatos: isChanged,
      token: hasToken,
    };
    const metadata = Object.entries(marks).map(([key, isTrue]) => ({ key, value: isTrue ? '1' : '0' }));
    this.analityc.migrationVktConfirm(isDone, metadata, error);
  }

  protected async goBack(): Promise<void> {
    // The bank may already have the request.
    if (this.busy) return;
    await this.secrets.dropMigration();
    await this.nav.navigateBack(authRoutesConst.MigrationForm.fullPath);
  }
}
