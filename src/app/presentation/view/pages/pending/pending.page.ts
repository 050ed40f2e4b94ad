import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { ButtonComponent } from '@shared/components/button/button.component';

/** Stands in for an area that is still to come. */
@Component({
  selector: 'qno-pending',
  imports: [IonContent, ButtonComponent],
  template: `
    <ion-content>
      <section>
        <h1>Muy pronto</h1>
        <p>Estamos preparando esta sección para ti.</p>
        <qno-button label="Volver" (clicked)="goBack()" />
      </section>
    </ion-content>
  `,
  styles: `
    section {
      display: flex;
      flex-direction: column;
      justify-content: center;
      gap: 16px;
      min-height: 100%;
      padding: 16px;
      text-align: center;
    }
  `,
})
export class PendingPage {
  private readonly nav = inject(NavController);

  protected goBack(): void {
    this.nav.back();
  }
}
