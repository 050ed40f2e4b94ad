import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { LOGIN_INFO } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { pageVisit } from '@ui/page/page-visit';
import { PhoneBankingComponent } from '@ui/phone-banking/phone-banking.component';
import { NoticeComponent } from '../../notice/notice.component';
import { RecoverPasswordDataService } from '../recover-password-data.service';

/** The temporary password is in the user's mailbox. */
@Component({
  selector: 'qno-recover-password-success',
  imports: [NoticeComponent, PhoneBankingComponent],
  template: `
    <qno-notice
      picture="assets/icon/success.svg"
      heading="Contraseña temporal enviada"
      action="Volver a iniciar sesión"
      (done)="redirectLogin()"
    >
      <section>
        <h2>Consideraciones</h2>
        <ul>
          <li>
            Cuando ingreses con tu contraseña temporal se te pedirá crear una nueva contraseña para uso de tu Banca
            Zovana Empresas.
          </li>
          <li>
            Si no tienes acceso al correo registrado, solicita a tu usuario administrador que lo modifique desde su
            sesión o comunícate a la Banca Fonvia Empresas al <qno-phone-banking />
          </li>
        </ul>
      </section>
    </qno-notice>
  `,
  styleUrl: '../../notice/notice-list.css',
})
export class RecoverPasswordSuccessPage {
  private readonly data = inject(RecoverPasswordDataService);
  private readonly storage = inject(StorageService);
  private readonly nav = inject(NavController);
  protected readonly visit = pageVisit({ back: () => undefined });

  protected async redirectLogin(): Promise<void> {
    this.data.forgetChoice();
    await this.storage.remove(LOGIN_INFO);
    await this.nav.navigateRoot(publicRoutesConst.login.path);
  }
}
