import { booleanAttribute, Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/** Heading of a part of a page, with a link on the right, such as "Ver todos". Its content can be another button. */
@Component({
  selector: 'qno-section-heading',
  imports: [IonIcon],
  template: `
    @if (waiting()) {
      <span class="skeleton"></span><span class="skeleton"></span>
    } @else {
      @if (heading()) {
        <h2>{{ heading() }}</h2>
      }
      @if (link()) {
        <button type="button" class="link-button" (click)="follow.emit()">
          {{ link() }} <ion-icon src="assets/icon/arrow_right.svg" aria-hidden="true" />
        </button>
      }
    }
    <ng-content />
  `,
  styleUrl: './section-heading.component.css',
})
export class SectionHeadingComponent {
  readonly heading = input('');
  readonly link = input('');
  /** Shows placeholders while the data loads. */
  readonly waiting = input(false, { transform: booleanAttribute });
  readonly follow = output();
}
