import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { pageVisit } from '@ui/page/page-visit';
import { PhoneBankingComponent } from '@ui/phone-banking/phone-banking.component';
import { NoticeComponent } from '../../notice/notice.component';

/** The bank has no e-mail address for a temporary password. */
@Component({
  selector: 'qno-recover-password-update',
  imports: [NoticeComponent, PhoneBankingComponent],
  template: `
    <qno-notice picture="assets/icon/warning.svg" heading="¡Actualiza tus datos!" action="Entiendo" (done)="redirect()">
      <p>No cuentas con un correo registrado. Por el momento no puedes cambiar tu contraseña.</p>
      <section>
        <h2>Consideraciones</h2>
        <ul>
          <li>
            Solicita a tu usuario administrador que actualice tu información personal desde su sesión o comunícate a
            Banca Fonvia Empresas al <qno-phone-banking />
          </li>
        </ul>
      </section>
    </qno-notice>
  `,
  styleUrl: '../../notice/notice-list.css',
})
export class RecoverPasswordUpdatePage {
  private readonly analityc = inject(AnalitycUsecase);
  private readonly nav = inject(NavController);
  protected readonly visit = pageVisit({
    enter: () => this.analityc.repasswordAlternateUpdateView(),
    back: () => undefined,
  });

  protected redirect(): void {
    void this.nav.navigateRoot(publicRoutesConst.login.path);
  }
}
