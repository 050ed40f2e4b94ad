import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { LoginAnswer } from '@bank/auth/login-answer';
import { BiometricDataCardComponent } from '@operations/face-capture/biometric-data-card.component';
import { SESSION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { SIGN_IN_WAYS } from '../sign-in-ways';
import { SelfieRequestComponent } from './selfie-request.component';
import { SelfieSignInService } from './selfie-sign-in.service';

/** Asks for a selfie when a user signs in on a phone that is new to the bank. */
@Component({
  selector: 'qno-two-factor-welcome',
  imports: [
    BiometricDataCardComponent,
    ButtonComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
    SelfieRequestComponent,
  ],
  template: `
    <qno-header showActionLeft (qnoActionLeft)="onBack()" />
    <ion-content>
      <main>
        <qno-selfie-request [fullName]="twoFactorAuth()?.fullName" />
        <qno-biometric-data-card />
      </main>
    </ion-content>
    <qno-footer><qno-button label="Continuar" [disabled]="!loaded()" (clicked)="onContinue()" /></qno-footer>
  `,
  styleUrl: '../sign-in-step.css',
})
export class TwoFactorWelcomePage {
  private readonly selfieSignIn = inject(SelfieSignInService);
  private readonly storage = inject(StorageService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({
    enter: () => this.load(),
    // The user may go back while the bank is checking the selfie.
    leave: () => this.loading.dismiss(),
    back: () => this.onBack(),
  });

  protected readonly twoFactorAuth = signal<LoginAnswer | null | undefined>(undefined);
  protected readonly loaded = signal(false);

  private async load(): Promise<void> {
    this.twoFactorAuth.set(await this.storage.get<LoginAnswer>(SESSION.twoFactorAuth));
    if (!this.twoFactorAuth()) return this.onBack();
    this.loaded.set(true);
  }

  protected async onContinue(): Promise<void> {
    this.loaded.set(false);
    await this.selfieSignIn.signIn(this.twoFactorAuth(), SIGN_IN_WAYS.selfie, {
      visit: this.visit,
      taken: () => void this.loading.show(),
      release: () => this.loaded.set(true),
    });
  }

  protected onBack(): void {
    void this.nav.navigateBack(publicRoutesConst.login.path);
  }
}
