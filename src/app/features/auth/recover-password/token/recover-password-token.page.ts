import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { RecoverPasswordDataService } from '../recover-password-data.service';
import { ResetPasswordService } from '../reset-password.service';

/** Asks whether the user has a token, before the temporary password is sent. No page of the app opens it at present. */
@Component({
  selector: 'qno-recover-password-token',
  imports: [ButtonComponent, CheckboxComponent, FooterComponent, HeaderComponent, IonContent],
  template: `
    <qno-header showActionLeft (qnoActionLeft)="goBackScreen()" />
    <ion-content>
      <main>
        <header>
          <h1>¿Estás afiliado al Token?</h1>
          <p>
            Para cambiar tu contraseña pediremos tu clave Token y si no tienes un Token físico o digital
            <b>no podrás continuar con el proceso de Recuperar contraseña.</b>
          </p>
        </header>
        <div><button type="button" class="text-link" (click)="showAlert()">No tengo Token</button></div>
        <qno-checkbox [bottomSpacing]="false" [value]="isToken()" (qnoChange)="isToken.set($event)">
          Sí, tengo Token y deseo continuar.
        </qno-checkbox>
      </main>
    </ion-content>
    <qno-footer><qno-button label="Continuar" [disabled]="!isToken()" (clicked)="continue()" /></qno-footer>
  `,
  styleUrl: '../recover-password.css',
})
export class RecoverPasswordTokenPage {
  private readonly resetPassword = inject(ResetPasswordService);
  private readonly data = inject(RecoverPasswordDataService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly sheets = inject(FullSheetService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.isToken.set(false), back: () => undefined });

  protected readonly isToken = signal(false);

  protected async continue(): Promise<void> {
    const record = this.data.requestResetPassword;
    if (record) await this.resetPassword.send(record, this.visit);
    else this.goBackScreen();
  }

  protected async showAlert(): Promise<void> {
    this.analityc.repasswordStep2NotTokenLink();
    const component = import('@features/help/token-affiliate-modal.component').then(
      (code) => code.TokenAffiliateModalComponent,
    );
    await this.sheets.open(component, 'No tengo Token');
  }

  protected goBackScreen(): void {
    void this.nav.navigateBack(this.data.recoverPasswordNavigation || authRoutesConst.recoverPasswordDocument.fullPath);
  }
}
