/*
 * Shows the amount screen as the flow and price services describe it, and keeps no state of its
 * own. The accounts and fields exist only while `price.transfer()` is set, so they appear once
 * `enter` has finished loading and vanish on `leave`. Going back is left to the flow, while a tap
 * on the button is only passed on to the page.
 */
import { Component, inject, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { MASK_CCI } from '@shared/tables/mask.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { MaskPipe } from '@ui/pipes/mask.pipe';
import { AmountFieldsComponent } from './amount-fields.component';
import { AmountFlowService } from './amount-flow.service';
import { TransferAccountsComponent } from './transfer-accounts.component';
import { TransferPriceService } from './transfer-price.service';

/** The screen of both amount pages. Content of the page appears below the amount. */
@Component({
  selector: 'qno-amount-frame',
  imports: [
    AmountFieldsComponent,
    ButtonComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
    MaskPipe,
    TransferAccountsComponent,
  ],
  template: `
    <qno-header [title]="flow.title()" showActionLeft borderBottom (qnoActionLeft)="flow.goBack()" />
    <ion-content class="padded padded-top-20">
      @if (price.transfer()) {
        @if (flow.frequentDestination(); as destination) {
          <section>
            <h2 class="quiet-heading">Cuenta de destino</h2>
            <p>
              <b>{{ destination.name }}</b> {{ destination.number ?? (destination.cci | mask: maskCci) }}
            </p>
          </section>
        }
        <qno-transfer-accounts />
        <qno-amount-fields (editing)="editing.emit($event)"><ng-content /></qno-amount-fields>
      }
    </ion-content>
    <qno-footer>
      <qno-button label="Continuar" [disabled]="!flow.canContinue()" (clicked)="next.emit()" />
    </qno-footer>
  `,
  styleUrl: './amount-frame.component.css',
})
export class AmountFrameComponent {
  /**
   * Must be the instance on which the page calls `enter`. It isn't provided here, so an injector
   * further up has to do it.
   */
  protected readonly flow = inject(AmountFlowService);
  protected readonly price = inject(TransferPriceService);

  /**
   * Carries no value. `goForward` needs a check, which this component doesn't have.
   */
  readonly next = output();
  /** Whether the amount field has the focus. */
  readonly editing = output<boolean>();

  /**
   * Used only for a destination without `number`, such as one known by its CCI.
   */
  protected readonly maskCci = MASK_CCI;
}
