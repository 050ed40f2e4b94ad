import { booleanAttribute, Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { CardMessageComponent } from '@ui/card-message/card-message.component';

/** Shown instead of a feature that the user may not use, or that needs accounts which the company doesn't have. */
@Component({
  selector: 'qno-no-access-module',
  imports: [CardMessageComponent, IonIcon],
  template: `
    <div class="body">
      <span class="badge"><ion-icon src="assets/icon/any_movement.svg" aria-hidden="true" /></span>
      <p class="title">{{ title() }}</p>
      <p [innerHTML]="subtitle()"></p>
    </div>
    @if (showCardMessage()) {
      <qno-card-message><span [innerHTML]="titleCardMessage()"></span></qno-card-message>
    }
  `,
  styleUrl: './no-access-module.component.css',
  host: { '[attr.title]': 'null' },
})
export class NoAccessModuleComponent {
  readonly title = input('No tienes acceso a este módulo');
  /** May contain a line break. */
  readonly subtitle = input(
    'Configura tu acceso desde Administración de Usuarios o solicita esta gestión a tu usuario administrador.',
  );
  readonly showCardMessage = input(false, { transform: booleanAttribute });
  /** Markup from the app's own tables. It may contain a link. */
  readonly titleCardMessage = input(
    'Si abriste tu primera cuenta, podrás configurar tu acceso después de validar tus poderes.',
  );
}
