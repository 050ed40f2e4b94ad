import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { HeaderComponent } from '@ui/header/header.component';

/** Explains how to correct the e-mail address for codes, when the user doesn't recognise it. */
@Component({
  selector: 'qno-not-data-modal',
  imports: [HeaderComponent, IonContent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content>
      <article>
        <h1>¿No son tus datos?</h1>
        <p>
          Por tu seguridad, debes mantener actualizados tus datos personales y de contacto ya que se utilizarán para
          iniciar sesión y enviarte información importante.
        </p>
        <ul>
          <li>
            <b>Para actualizar tus datos:</b><br />
            Pídele a tu usuario administrador que los modifique desde el módulo de “Administración de usuarios”.
          </li>
          <li>
            <b>Si no tienes o eres usuario administrador:</b><br />
            Descarga y completa el “Contrato Banca Zovana - Clientes nuevos”, que puedes encontrarlo en:
            <strong>Banca Zovana Empresa &gt; Documentación</strong>
            envíalo firmado por los representantes legales de tu empresa a nuestras tiendas Quenora a nivel nacional o
            al {{ address }}.
          </li>
        </ul>
      </article>
    </ion-content>
  `,
  styleUrl: './data-help.css',
})
export class NotDataModalComponent {
  private readonly modals = inject(ModalController);
  protected readonly address = COMPANY_INFO.address.label;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
