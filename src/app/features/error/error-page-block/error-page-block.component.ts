import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ButtonComponent } from '@ui/button/button.component';

/** Content of an error page, with a button to try again. */
@Component({
  selector: 'qno-error-page-block',
  imports: [ButtonComponent, IonIcon],
  template: `
    @if (srcIcon(); as src) {
      <span class="badge"><ion-icon [src]="src" aria-hidden="true" /></span>
    }
    <p [innerHTML]="title()"></p>
    <qno-button type="circle" [label]="buttonLabel()" (clicked)="fitReconnect.emit()" />
  `,
  styleUrl: './error-page-block.component.css',
  host: { '[attr.title]': 'null' },
})
export class ErrorPageBlockComponent {
  /** May contain line breaks as markup. */
  readonly title = input('');
  readonly buttonLabel = input('Intentar reconectarme');
  readonly srcIcon = input('');
  readonly fitReconnect = output();
}
