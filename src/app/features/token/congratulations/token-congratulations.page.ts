import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { AccountData } from '@features/account/account-data';
import { SessionEndService } from '@session/session-end.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { pageVisit } from '@ui/page/page-visit';
import { AffiliationData } from '../affiliation-data';
import { GenerateTokenModalComponent } from './generate-token-modal.component';

/** Shown after the digital token is active. Its buttons don't ignore quick second taps: this is intended. */
@Component({
  selector: 'qno-token-congratulations',
  imports: [ButtonComponent, FooterComponent, IonContent],
  template: `
    <ion-content>
      <main>
        <div class="intro">
          <h1>¡Tu afiliación al Token digital<br />se realizó con éxito!</h1>
          <p>Utilízalo para confirmar tus operaciones de la Banca Zovana desde una web.</p>
        </div>
        <img src="assets/images/token-done.svg" width="280" height="240" alt="" />
      </main>
    </ion-content>
    <qno-footer>
      <qno-button label="Finalizar" (click)="finishAffiliation()" />
      <qno-button label="Generar clave token" fill="clear" (click)="generateToken()" />
    </qno-footer>
  `,
  styleUrls: ['../token.css', './token-congratulations.page.css'],
})
export class TokenCongratulationsPage {
  private readonly affiliation = inject(AffiliationData);
  private readonly account = inject(AccountData);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly nav = inject(NavController);
  private readonly sheets = inject(SheetOpenerService);

  protected readonly visit = pageVisit({ enter: () => this.open(), back: () => undefined });

  private async open(): Promise<void> {
    const { termsAndConditions } = await this.affiliation.read('termsAndConditions');
    // A link has opened the page: the phone has not become a token.
    if (!termsAndConditions) return void this.nav.navigateRoot(tokenRoutesConst.affiliation.fullPath);
    this.analityc.tokenAffiliateConfirmSlide1();
    // The stored token data of the settings is out of date too.
    await this.account.forget('tokens');
    await this.affiliation.forget('termsAndConditions', 'autoUnassign');
  }

  protected async finishAffiliation(): Promise<void> {
    // A user who is changing from the card to a document must sign in again, with the document.
    const { isMigrating } = await this.affiliation.read('isMigrating');
    await this.affiliation.keep({ termsAndConditions: false, autoUnassign: false });
    if (isMigrating) await this.sessionEnd.signOut();
    else await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }

  protected async generateToken(): Promise<void> {
    this.analityc.tokenAffiliateConfirmSlide2Generate();
    await this.sheets.open({ component: GenerateTokenModalComponent });
  }
}
