/*
 * Tells the user that the change is done and leads to a new sign-in. At entry it reads the stored
 * profile to choose between two versions of the notes; until then the notes are left out. The
 * session goes on while the user reads, and ends when the notice reports done.
 */
import { Component, inject, signal } from '@angular/core';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { SessionEndService } from '@session/session-end.service';
import { pageVisit } from '@ui/page/page-visit';
import { NoticeComponent } from '../../notice/notice.component';

/** The card is no longer valid for signing in. The user signs in again with the document. */
@Component({
  selector: 'qno-migration-success',
  imports: [NoticeComponent],
  template: `
    <qno-notice
      picture="assets/icon/success.svg"
      heading="¡Cuentas con una nueva forma de iniciar sesión!"
      action="Volver a iniciar sesión"
      (done)="onLogin()"
    >
      <p>Cerraremos tu sesión y deberás ingresar nuevamente con tu <b>Doc. de Identidad y contraseña nueva.</b></p>
      @if (multicompany() !== undefined) {
        <section>
          <h2>{{ multicompany() ? 'Consideraciones' : 'Ten en cuenta lo siguiente' }}</h2>
          <ul>
            <li>
              De ahora en adelante tu documento de identidad y nueva contraseña
              <b>reemplazarán a la Tarjeta Vektal Empresarial (VKT) y la clave web de 4 dígitos</b> que usabas para
              iniciar sesión.
            </li>
            <li>
              Recuerda que <b>tu VKT y clave web de 4 dígitos ya no tienen validez</b> para iniciar sesión u otros
              trámites.
            </li>
            @if (multicompany()) {
              <li>
                Si tienes otras cuentas de Empresa en Quenora, deberás confirmar este cambio dentro de la sesión de cada
                empresa.
              </li>
            }
          </ul>
        </section>
      }
    </qno-notice>
  `,
  styleUrl: '../../notice/notice-list.css',
})
export class MigrationSuccessPage {
  private readonly encryption = inject(EncryptionService);
  private readonly sessionEnd = inject(SessionEndService);

  /** The user had already changed in another company. Unknown until the profile is read. */
  protected readonly multicompany = signal<boolean | undefined>(undefined);

  /**
   * The visit isn't kept, since nothing else on this page uses it.
   */
  constructor() {
    pageVisit({ enter: () => this.open(), back: () => undefined });
  }

  /**
   * Only reads the profile. Ending the session is left to onLogin, so the text can be read first.
   */
  private async open(): Promise<void> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    // Only an exact true counts as a first change. With firstInMigrationStockUser false or absent,
    // or without a profile, the signal becomes true and the notes add the point about confirming
    // in each company.
    this.multicompany.set(customer?.firstInMigrationStockUser !== true);
  }

  protected onLogin(): void {
    // Not awaited: the page has nothing to do after it.
    void this.sessionEnd.end({ endsVisit: false });
  }
}
