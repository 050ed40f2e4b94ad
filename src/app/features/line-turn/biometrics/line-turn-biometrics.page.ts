/*
 * Runs the final step of a draw: a tap on submit checks that the draw is wanted, takes a selfie,
 * then hands draw and face to SendDrawService. Two flags guard the attempt, one against a second
 * tap and one that blocks the back button while the bank works. The page passes its visit and a
 * release callback to the capture and send services, so they can stop when the user leaves and
 * unlock the page when an attempt fails. Entering the page clears both flags.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { BiometricDataCardComponent } from '@operations/face-capture/biometric-data-card.component';
import { FaceCaptureService } from '@operations/face-capture/face-capture.service';
import { IdentityWaitingComponent } from '@operations/face-capture/identity-waiting.component';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { DrawData } from '../draw-data';
import { SendDrawService } from './send-draw.service';

/** Last step of a draw on the credit line: the user takes a selfie, and the request is sent. */
@Component({
  selector: 'qno-line-turn-biometrics',
  imports: [
    BiometricDataCardComponent,
    ButtonComponent,
    FooterComponent,
    HeaderComponent,
    IdentityWaitingComponent,
    IonContent,
  ],
  providers: [SendDrawService],
  templateUrl: './line-turn-biometrics.page.html',
  styleUrl: './line-turn-biometrics.page.css',
})
export class LineTurnBiometricsPage {
  private readonly data = inject(DrawData);
  private readonly sendDraw = inject(SendDrawService);
  private readonly faceCapture = inject(FaceCaptureService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly nav = inject(NavController);

  /** The bank is checking the selfie or handling the draw. The phone's back button does nothing then. */
  protected readonly loadPage = signal(false);
  /**
   * Covers the whole attempt from the tap on, including the questions and the selfie, while
   * `loadPage` turns true only once a face is there. Back therefore still works during the
   * capture.
   */
  private isBusy = false;
  private readonly visit = pageVisit({
    enter: () => this.enter(),
    back: () => !this.loadPage() && this.goBack(),
  });

  private async enter(): Promise<void> {
    // An attempt cut short because the user left returns without releasing, so a page that is
    // shown again would otherwise stay locked.
    this.release();
    if (!(await this.data.read('draw')).draw) await this.nav.navigateBack(mainRoutesConst.home.fullPath);
  }

  protected async onSubmitForm(): Promise<void> {
    if (this.isBusy) return;
    // Set before the first await: a second tap during `begin` already finds it true and returns.
    this.isBusy = true;
    const draw = await this.sendDraw.begin();
    if (!draw) return this.release();
    this.analityc.tokenAffiliateStep2();
    const face = await this.faceCapture.take({ visit: this.visit, release: () => this.release() });
    // The capture service got the release callback, so this exit doesn't unlock the page itself.
    if (!face) return;
    this.loadPage.set(true);
    await this.sendDraw.send(draw, face, { visit: this.visit, release: () => this.release() });
  }

  private release(): void {
    this.isBusy = false;
    this.loadPage.set(false);
  }

  protected async goBack(): Promise<void> {
    await this.nav.navigateBack(lineTurnRoutesConst.lineTurnConfirmation.fullPath);
  }
}
