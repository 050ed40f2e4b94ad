import { afterNextRender, Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { PhoneDisplayService } from '@phone/phone-display.service';
import { PlatformService } from '@phone/platform.service';
import { attempt } from '@shared/helpers/attempt';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';

/** Shown once for each new version of the app. Start-up decides when. */
@Component({
  selector: 'qno-welcome',
  imports: [ButtonComponent, IonContent],
  templateUrl: './welcome.page.html',
  styleUrl: './welcome.page.css',
})
export class WelcomePage {
  private readonly display = inject(PhoneDisplayService);
  private readonly nav = inject(NavController);
  protected readonly zoom = inject(PlatformService).android ? '1500ms' : '3000ms';
  protected readonly zooms = signal(false);

  constructor() {
    afterNextRender(() => void this.enter());
  }

  protected clickEnter(): void {
    void this.nav.navigateRoot(publicRoutesConst.login.path);
  }

  private async enter(): Promise<void> {
    await attempt(() => this.display.hideStatusBar());
    this.zooms.set(true);
  }
}
