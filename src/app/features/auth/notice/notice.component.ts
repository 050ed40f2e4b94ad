import { Component, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';

/**
 * A page that only tells something: a picture, a heading, a text in a `p`, and one button. Anything else in it comes
 * below. For a list of points, add `notice-list.css` to the page's styles.
 */
@Component({
  selector: 'qno-notice',
  imports: [ButtonComponent, FooterComponent, IonContent],
  template: `
    <ion-content>
      <main>
        <div class="intro">
          <img [src]="picture()" width="88" height="88" alt="" />
          <h1>{{ heading() }}</h1>
          <ng-content select="p" />
        </div>
        <ng-content />
      </main>
    </ion-content>
    <qno-footer><qno-button [label]="action()" (clicked)="done.emit()" /></qno-footer>
  `,
  styleUrl: '../sign-in-step.css',
  styles: `
    :host {
      display: contents;
    }

    main {
      padding-top: 40px;
    }

    .intro:only-child {
      margin-block: auto;
    }
  `,
})
export class NoticeComponent {
  readonly picture = input.required<string>();
  readonly heading = input.required<string>();
  /** Text of the button. */
  readonly action = input.required<string>();
  readonly done = output();
}
