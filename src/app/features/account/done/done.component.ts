import { Component, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';

/** A page that tells the user that something was saved. */
@Component({
  selector: 'qno-done',
  imports: [ButtonComponent, FooterComponent, IonContent],
  template: `
    <ion-content>
      <section role="status">
        <img src="assets/icon/success.svg" width="48" height="48" alt="" />
        <h1>{{ heading() }}</h1>
        <p><ng-content /></p>
      </section>
    </ion-content>
    <qno-footer><qno-button label="Entendido" (clicked)="read.emit()" /></qno-footer>
  `,
  styles: `
    :host {
      display: contents;
    }

    ion-content {
      --background: var(--qno-card);
    }

    section {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      gap: 8px;
      min-height: 100%;
      padding: 24px;
      text-align: center;
    }

    img {
      margin-bottom: 8px;
    }

    h1 {
      text-wrap: balance;
    }

    p {
      color: var(--qno-ink-2);
      overflow-wrap: anywhere;
    }
  `,
})
export class DoneComponent {
  readonly heading = input.required<string>();
  readonly read = output();
}
