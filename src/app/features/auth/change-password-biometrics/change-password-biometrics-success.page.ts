/*
 * Shows a notice between the accepted selfie and the confirmation page. The button is the way on:
 * it clears expiredToken first, then replaces the navigation stack.
 */
import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { DataService } from '@session/data.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { pageVisit } from '@ui/page/page-visit';
import { NoticeComponent } from '../notice/notice.component';

/** The bank has recognised the user on the selfie for a new web password. */
@Component({
  selector: 'qno-change-password-biometrics-success',
  imports: [NoticeComponent],
  template: `
    <qno-notice
      picture="assets/images/identity-valid.svg"
      heading="¡Validación exitosa!"
      action="Continuar"
      (done)="onContinue()"
    >
      <p>Hemos validado tu identidad correctamente.</p>
    </qno-notice>
  `,
})
export class ChangePasswordBiometricsSuccessPage {
  private readonly dataService = inject(DataService);
  private readonly nav = inject(NavController);
  /**
   * Back does nothing: the selfie check behind this page is already over.
   */
  protected readonly visit = pageVisit({ back: () => undefined });

  protected onContinue(): void {
    // Cleared before the navigation, as the page for the e-mailed code does on its way to the same
    // confirmation.
    this.dataService.expiredToken = null;
    void this.nav.navigateRoot(publicRoutesConst.changePasswordConfirm.path);
  }
}
