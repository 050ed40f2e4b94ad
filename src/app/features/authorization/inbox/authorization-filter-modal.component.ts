/*
 * Offers the kinds of request as radio buttons and hands the chosen one to whoever opened the
 * sheet. The choice lives in one signal until the user applies it; closing the sheet any other way
 * returns no filter.
 */
import { Component, ElementRef, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { TYPES_REQUEST_AUTHORIZATION } from '../authorization.constants';
import type { RequestKind } from './inbox-list';

/**
 * Relies on the order of the table: its first entry must be the one that stands for all kinds.
 */
const [ALL] = TYPES_REQUEST_AUTHORIZATION;

/** What the user has chosen. Nothing when the sheet is closed without it. */
export interface AuthorizationFilter {
  readonly chargeType: RequestKind['value'];
}

/** Filters the inbox by one kind of request. */
@Component({
  selector: 'qno-authorization-filter-modal',
  imports: [ButtonComponent, FooterComponent, HeaderComponent, IonContent],
  template: `
    <qno-header
      title="Filtrar autorizaciones"
      showActionLeft
      iconLeft="close"
      titleRight="Limpiar"
      borderBottom
      [titleRightColor]="isAll() ? 'white' : 'primary'"
      (qnoActionLeft)="close()"
      (qnoActionRight)="chosen.set(all)"
    />
    <ion-content>
      <fieldset>
        <legend>Por tipo de solicitud</legend>
        @for (kind of kinds; track kind.value) {
          <label>
            <span class="texts">
              <b>{{ kind.label }}</b>
            </span>
            <input type="radio" name="kind" [checked]="kind === chosen()" (change)="chosen.set(kind)" />
          </label>
        }
      </fieldset>
    </ion-content>
    <qno-footer>
      <qno-button label="Aplicar" [disabled]="isAll()" (clicked)="close({ chargeType: chosen().value })" />
    </qno-footer>
  `,
  styleUrl: '../../../ui/radio-card/radio-card.css',
  styles: `
    :host {
      display: contents;
    }

    fieldset {
      display: grid;
      gap: 8px;
      margin: 0;
      padding: 0 var(--qno-edge) 20px;
      border: 0;
    }

    legend {
      padding: 20px 0 8px;
      font-size: var(--qno-heading-3);
      font-weight: var(--qno-bold);
      line-height: var(--qno-heading-3-line);
    }
  `,
})
export class AuthorizationFilterModalComponent {
  /**
   * Needed to find the modal around this component, which is not passed in.
   */
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly kinds = TYPES_REQUEST_AUTHORIZATION;
  protected readonly all = ALL;
  /**
   * Starts at all kinds each time the sheet opens, whatever filter the inbox has. It must hold an
   * entry of the table itself, because the template and isAll compare by identity.
   */
  protected readonly chosen = signal<RequestKind>(ALL);
  /**
   * Disables the apply button, so a filter for all kinds is not sent from here. The clear button
   * only returns to this state and leaves the sheet open.
   */
  protected readonly isAll = () => this.chosen() === ALL;

  protected async close(filter?: AuthorizationFilter): Promise<void> {
    // The filter becomes the data of the dismissal, which goFilter reads. Outside a modal, nothing
    // happens.
    await this.host.closest('ion-modal')?.dismiss(filter);
  }
}
