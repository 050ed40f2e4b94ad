import { Component, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { EButtonFill } from '@ui/button/button.types';
import { HeaderComponent } from '@ui/header/header.component';

/** Titles by the start of the address. The longest match is used. */
const TITLES: Readonly<Record<string, string>> = {
  '/transfer/': 'Transferencias',
  '/transfer-abroad': 'Transferencias al exterior',
  '/pay-service': 'Pago de servicios',
  '/sunat-payment': 'Pago de impuestos',
  '/money-exchange': 'Cambio de moneda',
  '/token': 'Token digital',
  '/account/configuration/token': 'Token',
};

/** Shown for areas that don't exist yet. */
@Component({
  selector: 'qno-pending',
  imports: [ButtonComponent, HeaderComponent, IonContent, IonIcon],
  template: `
    @if (!framed) {
      <qno-header [title]="title" showActionLeft borderBottom (qnoActionLeft)="goBack()" />
    }
    <ion-content>
      <section>
        <ion-icon src="assets/icon/process.svg" aria-hidden="true" />
        <h2>Muy pronto</h2>
        <p>Estamos preparando esta sección para ti.</p>
        <qno-button [label]="framed ? 'Ir al inicio' : 'Volver'" [fill]="outline" (clicked)="goBack()" />
      </section>
    </ion-content>
  `,
  styles: `
    section {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      gap: 8px;
      min-height: 90%;
      padding: var(--qno-edge);
      text-align: center;
    }

    ion-icon {
      font-size: 64px;
    }

    p {
      color: var(--qno-ink-2);
    }

    qno-button {
      width: min(100%, 240px);
      margin-top: 16px;
    }
  `,
})
export class PendingPage {
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);

  /** The main area has its own header, and finds its pages by their code. */
  protected readonly framed = 'code' in inject(ActivatedRoute).snapshot.data;
  protected readonly title = titleOf(this.router.url);
  protected readonly outline = EButtonFill.outline;

  protected goBack(): void {
    if (this.framed) void this.router.navigateByUrl(mainRoutesConst.home.fullPath);
    else this.nav.back();
  }
}

function titleOf(url: string): string {
  const fitting = Object.keys(TITLES).filter((start) => url.startsWith(start));
  return TITLES[fitting.sort((a, b) => b.length - a.length)[0] ?? ''] ?? 'Quenora Empresas';
}
