import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { TokenGenerationBlockComponent } from '../token-generation-block/token-generation-block.component';

/** Shows the codes of this phone's digital token without sign-in, for use in the bank's internet banking. */
@Component({
  selector: 'qno-token-generation',
  imports: [HeaderComponent, IonContent, TokenGenerationBlockComponent],
  template: `
    <qno-header showActionLeft (qnoActionLeft)="goBack()" />
    <ion-content><qno-token-generation-block /></ion-content>
  `,
  styleUrl: './token-generation.css',
})
export class TokenGenerationPage {
  private readonly nav = inject(NavController);
  protected readonly visit = pageVisit({ back: () => undefined });

  protected goBack(): void {
    void this.nav.navigateBack(publicRoutesConst.login.path);
  }
}
