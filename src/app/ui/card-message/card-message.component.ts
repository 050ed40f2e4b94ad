import { Component, input, type OnInit, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

export const CardMessageType = {
  information: 'information',
  success: 'success',
  warning: 'warning',
  error: 'error',
  /** Shows the card as a warning. */
  custom: 'custom',
} as const;
export type CardMessageType = (typeof CardMessageType)[keyof typeof CardMessageType];

/** A note on a page: a tinted card with an icon and a short text. */
@Component({
  selector: 'qno-card-message',
  imports: [IonIcon],
  template: `
    <span class="icon"><ion-icon [src]="src()" [class]="iconClass()" aria-hidden="true" /></span>
    <div class="text"><ng-content /></div>
  `,
  styleUrl: './card-message.component.css',
  host: { '[attr.data-look]': 'look()' },
})
export class CardMessageComponent implements OnInit {
  readonly type = input<CardMessageType>(CardMessageType.information);
  readonly src = input('assets/icon/information.svg');
  /** Classes for the icon's colour or size. */
  readonly iconClass = input('');

  protected readonly look = signal<CardMessageType>(CardMessageType.information);

  /** Read once: a page that needs another kind shows another card. */
  ngOnInit(): void {
    this.look.set(this.type());
  }
}
