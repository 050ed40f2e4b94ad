import { booleanAttribute, Component, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';

/**
 * The page on which the user sees a last time what goes out. Within it stand the facts as `qno-detail-row`, and what has
 * to be agreed to:
 *
 *     <qno-confirmation goal="realizar tu pago" action="Confirmar" [ready]="accepted()" (back)="…" (confirm)="…">
 *       <qno-detail-row label="CUENTA DE CARGO" [value]="account()" />
 *       <qno-checkbox consent [value]="accepted()" (qnoChange)="accepted.set($event)">He leído…</qno-checkbox>
 *     </qno-confirmation>
 */
@Component({
  selector: 'qno-confirmation',
  imports: [ButtonComponent, FooterComponent, HeaderComponent, IonContent, IonIcon],
  templateUrl: './confirmation.component.html',
  styleUrl: './confirmation.component.css',
})
export class ConfirmationComponent {
  /** What the user is about to do. */
  readonly goal = input.required<string>();
  /** Label of the button. */
  readonly action = input.required<string>();
  readonly ready = input(false, { transform: booleanAttribute });
  /** Whether a link leads to everything about the operation. */
  readonly hasDetail = input(false, { transform: booleanAttribute });
  readonly detailLabel = input('Ver más');

  readonly back = output();
  readonly detail = output();
  readonly confirm = output();
}
