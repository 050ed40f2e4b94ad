import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonSpinner } from '@ionic/angular/ion-spinner';

/** Fills the page while the bank checks the selfie. */
@Component({
  selector: 'qno-identity-waiting',
  imports: [IonContent, IonSpinner],
  template: `
    <ion-content>
      <main>
        <ion-spinner name="crescent" />
        <div role="status">
          <h1>Estamos validando tu identidad</h1>
          <p>Por favor, no cierres esta pantalla, esto puede tardar un momento.</p>
        </div>
      </main>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }

    ion-content {
      --background: var(--qno-card);
    }

    main {
      display: flex;
      flex-direction: column;
      gap: 24px;
      align-items: center;
      justify-content: center;
      min-height: 100%;
      padding: 16px var(--qno-edge) 24px;
      text-align: center;
    }

    ion-spinner {
      width: 50px;
      height: 50px;
      color: var(--qno-green);
    }

    h1 {
      margin-bottom: 8px;
      text-wrap: balance;
    }

    p {
      color: var(--qno-ink-2);
      text-wrap: pretty;
    }
  `,
})
export class IdentityWaitingComponent {}
