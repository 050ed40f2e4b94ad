import { booleanAttribute, Component, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';

/**
 * The content of a confirmation page. Put the data into it as `qno-detail-row`, and the consents as `qno-checkbox`:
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
  /** What the user confirms, such as "realizar tu pago". */
  readonly goal = input.required<string>();
  readonly heading = input('Confirma la operación');
  /** The page is in a frame that has the header. */
  readonly framed = input(false, { transform: booleanAttribute });
  /** Label of the button. */
  readonly action = input.required<string>();
  readonly ready = input(false, { transform: booleanAttribute });
  /** Text of the link to all details of the operation. Without it there is no link. */
  readonly detailLabel = input('');

  readonly back = output();
  readonly detail = output();
  readonly confirm = output();
}
