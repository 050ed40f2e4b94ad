import { Component } from '@angular/core';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { PhoneBankingComponent } from '@ui/phone-banking/phone-banking.component';

/** Explains how to correct an e-mail address that the user doesn't recognise. */
@Component({
  selector: 'qno-unidentified-mail-modal',
  imports: [FullSheetComponent, PhoneBankingComponent],
  template: `
    <qno-full-sheet>
      <article>
        <h1>¿No es tu correo?</h1>
        <ul>
          <li>
            Recuerda que por tu seguridad siempre debes mantener actualizados tus datos personales para iniciar sesión y
            enviarte información importante.
          </li>
          <li>
            Para actualizar tus datos, solicita a tu usuario administrador que los modifique desde su sesión o
            comunícate a la Banca Fonvia Empresas al <qno-phone-banking />
          </li>
          <li>
            Si eres un usuario administrador, solo el representante legal de tu empresa puede realizar la modificación
            de tus datos acercándose a una tienda Quenora.
          </li>
        </ul>
      </article>
    </qno-full-sheet>
  `,
  styles: `
    article {
      padding: 8px 24px 24px;
    }

    ul {
      margin-top: 16px;
      padding-inline-start: 20px;
      color: var(--qno-ink-2);
    }

    li + li {
      margin-top: 16px;
    }

    li::marker {
      color: var(--qno-green);
    }
  `,
})
export class UnidentifiedMailModalComponent {}
