import { Component, input, type OnInit, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

export const CardMessageType = {
  information: 'information',
  success: 'success',
  warning: 'warning',
  error: 'error',
  /** Looks like a warning. */
  custom: 'custom',
} as const;
export type CardMessageType = (typeof CardMessageType)[keyof typeof CardMessageType];

/** A tinted card with an icon and a short text: a note on a page. */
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
  /** Classes of the icon: a tint or another size. */
  readonly iconClass = input('');

  protected readonly look = signal<CardMessageType>(CardMessageType.information);

  /** The look is taken once: pages show another card in place of changing the kind of one. */
  ngOnInit(): void {
    this.look.set(this.type());
  }
}
