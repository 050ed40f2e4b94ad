import { Component } from '@angular/core';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';

/** Explains how to correct the e-mail address for codes, when the user doesn't recognise it. */
@Component({
  selector: 'qno-not-data-modal',
  imports: [FullSheetComponent],
  template: `
    <qno-full-sheet>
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
    </qno-full-sheet>
  `,
  styleUrl: './data-help.css',
})
export class NotDataModalComponent {
  protected readonly address = COMPANY_INFO.address.label;
}
