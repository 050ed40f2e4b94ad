import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { SelectComponent } from '@ui/select/select.component';
import { RecoverPasswordDataService, type RecoveryOption } from '../recover-password-data.service';
import { plainUserId } from '../recovery-status';
import { ResetPasswordService } from '../reset-password.service';

/** For a document with several users: which address gets the temporary password? */
@Component({
  selector: 'qno-recover-password-email',
  imports: [ButtonComponent, FooterComponent, HeaderComponent, IonContent, ReactiveFormsModule, SelectComponent],
  template: `
    <qno-header showActionLeft (qnoActionLeft)="goBackScreen()" />
    <ion-content>
      <main>
        <header>
          <h1>Recuperar contraseña</h1>
          <p>Enviaremos una contraseña temporal a tu correo empresarial que tenemos registrado.</p>
        </header>
        <qno-select
          label="Selecciona un correo registrado"
          header="Selecciona un correo registrado"
          placeholder="Seleccionar"
          [isDefaultTextAction]="false"
          [options]="options()"
          [formControl]="email"
        />
      </main>
    </ion-content>
    <qno-footer><qno-button label="Continuar" [disabled]="!chosen()" (clicked)="sendEmailPassword()" /></qno-footer>
  `,
  styleUrl: '../recover-password.css',
})
export class RecoverPasswordEmailPage {
  private readonly resetPassword = inject(ResetPasswordService);
  private readonly data = inject(RecoverPasswordDataService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.open(), back: () => undefined });

  private readonly emails = signal<readonly RecoveryOption[]>([]);
  /**
   * A user without an address can be chosen too. The bank then says why it sends nothing. For one without an id, nothing
   * can be sent.
   */
  protected readonly options = computed(() =>
    this.emails().map((option) => ({
      ...option,
      label: option.label || 'Sin correo registrado',
      disabled: !plainUserId(option.value ?? ''),
    })),
  );
  protected readonly email = new FormControl('', { nonNullable: true });
  protected readonly chosen = toSignal(this.email.valueChanges, { initialValue: '' });

  private open(): void {
    if (!this.data.emailAndUserData) return this.goBackScreen();
    this.email.reset('');
    this.emails.set(this.data.emailAndUserData.emails);
  }

  protected async sendEmailPassword(): Promise<void> {
    const record = this.data.emailAndUserData?.preResetPassword;
    const option = this.emails().find(({ value }) => value === this.chosen());
    if (!record || !option?.value) return;
    record.userId = plainUserId(option.value);
    this.data.recoverPasswordNavigation = this.router.url;
    this.data.selectedEmail = option.label;
    this.data.requestResetPassword = record;
    await this.resetPassword.send(record, this.visit);
  }

  protected goBackScreen(): void {
    void this.nav.navigateBack(authRoutesConst.recoverPasswordDocument.fullPath);
  }
}
