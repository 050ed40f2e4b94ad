import { Component } from '@angular/core';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';

/** Explains how a tax payment works. */
@Component({
  selector: 'qno-sunat-payment-info',
  imports: [FullSheetComponent],
  template: `
    <qno-full-sheet>
      <article>
        <h1>¿Cómo puedo hacer mi pago SUNAT?</h1>
        <ul>
          <li>
            <b>Genera tu número de pago NPS en la web de la SUNAT</b><br />
            La fecha de vencimiento de un NPS es diferente a la fecha máxima de 3 días para autorizar una operación.
          </li>
          <li>
            <b>Ingresa tu número de NPS y confirma tu operación</b><br />
            El monto indicado al generar el número NPS debe ser pagado en su totalidad.
          </li>
          <li>
            <b>Comparte o descarga tu boleta virtual de pago NPS 1663</b><br />
            Descarga tu boleta al momento de finalizar tu operación.
          </li>
        </ul>
      </article>
    </qno-full-sheet>
  `,
  styles: `
    article {
      padding: 8px var(--qno-edge) 32px;
      color: var(--qno-ink-2);
    }

    h1 {
      color: var(--qno-ink);
    }

    ul {
      display: grid;
      gap: 20px;
      margin-top: 24px;
      padding-inline-start: 1.25em;
    }

    li::marker,
    b {
      color: var(--qno-green-text);
    }
  `,
})
export class SunatPaymentInfoComponent {}
