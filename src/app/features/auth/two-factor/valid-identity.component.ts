import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { SessionEntryService } from '../session-entry.service';
import type { SignInWay } from '../sign-in-ways';

/** Tells that the selfie was accepted. Opens the app when the user continues. */
@Component({
  selector: 'qno-valid-identity',
  imports: [ButtonComponent, FooterComponent, IonContent],
  template: `
    <ion-content>
      <main>
        <div class="intro">
          <img src="assets/images/identity-valid.svg" width="88" height="88" alt="" />
          <h1>¡Validación exitosa!</h1>
          <p>
            Hemos validado tu identidad correctamente.<br />
            Ya puedes continuar con tu inicio de sesión y <b>disfrutar de tu App Quenora Empresas</b>.
          </p>
        </div>
      </main>
    </ion-content>
    <qno-footer>
      <qno-button label="Continuar" [disabled]="customer() === undefined" (clicked)="onContinue()" />
    </qno-footer>
  `,
  host: { class: 'contents' },
  styleUrl: '../sign-in-step.css',
  styles: `
    main {
      justify-content: center;
    }
  `,
})
export class ValidIdentityComponent implements OnInit {
  private readonly sessionEntry = inject(SessionEntryService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly encryption = inject(EncryptionService);
  private readonly alerts = inject(AlertService);

  readonly way = input.required<SignInWay>();

  /** Null when the stored profile is unreadable. */
  protected readonly customer = signal<CustomerProfile | null | undefined>(undefined);

  async ngOnInit(): Promise<void> {
    this.customer.set(await this.encryption.decryptData<CustomerProfile>(CUSTOMER));
  }

  protected async onContinue(): Promise<void> {
    const customer = this.customer();
    if (!customer) return this.startOver();
    await this.sessionEntry.enter(customer, this.way());
  }

  /** Every page needs the profile, so the user has to sign in again. */
  private async startOver(): Promise<void> {
    await this.sessionEnd.signOut();
    await this.alerts.warn(MessageHelper.get());
  }
}
