import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { accountRoutesConst } from '@shared/routes/account-routes.constants';
import { HeaderComponent } from '@ui/header/header.component';
import { TOKEN_DETAILS_DATA } from './token-details.constants';

/** Explains the two kinds of token, on a sheet or as a page. */
@Component({
  selector: 'qno-token-details',
  imports: [HeaderComponent, IonContent],
  template: `
    <qno-header title="Token" showActionLeft borderBottom (qnoActionLeft)="goClose()" />
    <ion-content>
      <p>
        El token es una clave dinámica para realizar tus operaciones. Puedes obtenerlo al descargar la app en tu celular
        o solicitar un dispositivo físico.
      </p>
      <h2>Token digital</h2>
      <img src="assets/images/ilustraciones_176_x_80_token_digital.svg" width="176" height="80" alt="" />
      <hr />
      <h2>Token físico</h2>
      <img src="assets/images/ilustraciones_176_x_80_token_fisico.svg" width="176" height="80" alt="" />
      @for (section of tokenDetails; track $index) {
        <h2>{{ section.title }}</h2>
        <ul>
          @for (item of section.list; track $index) {
            <li [innerHTML]="item"></li>
          }
        </ul>
      }
    </ion-content>
  `,
  styleUrl: './token-details.component.css',
})
export class TokenDetailsComponent {
  private readonly modals = inject(ModalController);
  private readonly nav = inject(NavController);

  protected readonly tokenDetails = TOKEN_DETAILS_DATA;

  protected async goClose(): Promise<void> {
    if (await this.modals.getTop()) await this.modals.dismiss();
    else await this.nav.navigateBack(accountRoutesConst.configuration.token.fullPath);
  }
}
