import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import type { FormStep } from './form-step';

/** The frame of a form. Its content is the fields. */
@Component({
  selector: 'qno-form-step',
  imports: [ButtonComponent, FooterComponent, HeaderComponent, IonContent],
  template: `
    <qno-header title="Transferencia al exterior" showActionLeft borderBottom (qnoActionLeft)="step().goBack()" />
    <ion-content class="padded padded-top-20">
      @if (step().isLoaded()) {
        <h2>{{ heading() }}</h2>
        <div class="fields shown"><ng-content /></div>
      }
    </ion-content>
    <qno-footer>
      <qno-button label="Continuar" [disabled]="!step().isValid()" (clicked)="step().onNext()" />
    </qno-footer>
  `,
  styleUrl: './form-step.component.css',
})
export class FormStepComponent {
  readonly step = input.required<FormStep>();
  readonly heading = input.required<string>();
}
