import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { LoginAnswer } from '@bank/auth/login-answer';
import { IdentityWaitingComponent } from '@operations/face-capture/identity-waiting.component';
import { TWO_FACTOR_AUTH_INFO } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { SIGN_IN_WAYS } from '../sign-in-ways';
import { SelfieRequestComponent } from './selfie-request.component';
import { SelfieSignInService } from './selfie-sign-in.service';

/** Asks for a selfie when the chosen company requires one. */
@Component({
  selector: 'qno-multi-company-biometrics',
  imports: [
    ButtonComponent,
    FooterComponent,
    HeaderComponent,
    IdentityWaitingComponent,
    IonContent,
    SelfieRequestComponent,
  ],
  template: `
    @if (loadPage()) {
      <qno-identity-waiting />
    } @else {
      <qno-header showActionLeft (qnoActionLeft)="goBack()" />
      <ion-content>
        <main><qno-selfie-request [fullName]="twoFactorAuth()?.fullName" /></main>
      </ion-content>
      <qno-footer><qno-button label="Continuar" [disabled]="capturing()" (clicked)="onContinue()" /></qno-footer>
    }
  `,
  styleUrl: '../sign-in-step.css',
})
export class MultiCompanyBiometricsPage {
  private readonly selfieSignIn = inject(SelfieSignInService);
  private readonly storage = inject(StorageService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.load(), back: () => undefined });

  protected readonly twoFactorAuth = signal<LoginAnswer | null | undefined>(undefined);
  protected readonly capturing = signal(false);
  /** The bank is checking the selfie. */
  protected readonly loadPage = signal(false);

  private async load(): Promise<void> {
    this.release();
    this.twoFactorAuth.set(await this.storage.get<LoginAnswer>(TWO_FACTOR_AUTH_INFO));
    if (!this.twoFactorAuth()) this.goBack();
  }

  protected async onContinue(): Promise<void> {
    this.analityc.tokenAffiliateStep2();
    this.capturing.set(true);
    await this.selfieSignIn.signIn(this.twoFactorAuth(), SIGN_IN_WAYS.companySelfie, {
      visit: this.visit,
      taken: () => this.loadPage.set(true),
      release: () => this.release(),
    });
  }

  private release(): void {
    this.capturing.set(false);
    this.loadPage.set(false);
  }

  protected goBack(): void {
    void this.nav.navigateBack(publicRoutesConst.multiCompany.path);
  }
}
