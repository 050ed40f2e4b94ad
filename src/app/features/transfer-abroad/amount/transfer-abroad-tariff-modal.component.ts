/*
 * Shows a table of fees by range of the amount in a full sheet. The rows come from the shared
 * TARIFFS constant, but the footnotes with the minimum and maximum are fixed text in the template,
 * so a change of fees may touch both places.
 */
import { Component } from '@angular/core';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { TARIFFS } from '../transfer-abroad.constants';

/** The bank's fees for transfers abroad. */
@Component({
  selector: 'qno-transfer-abroad-tariff',
  imports: [FullSheetComponent],
  template: `
    <qno-full-sheet padded>
      <h1>Tarifario por envío de fondos</h1>
      <p>
        La comisión por envío de fondos se calcula de acuerdo al equivalente en dólares del monto a transferir. No
        incluye la comisión OUR en caso se seleccione esa opción.
      </p>
      <table tabindex="0" aria-label="Comisiones">
        <thead>
          <tr>
            <th scope="col">Monto en dólares (M)</th>
            <th scope="col">Comisión</th>
          </tr>
        </thead>
        <tbody>
          @for (tariff of tariffs; track tariff.interval) {
            <tr>
              <td>{{ tariff.interval }}</td>
              <td>{{ tariff.comision }}</td>
            </tr>
          }
        </tbody>
      </table>
      <small>*La comisión mínima es de $50.00 y la máxima de $77.50.</small>
      <small>**La comisión mínima es de $77.50 y la máxima de $200.00.</small>
    </qno-full-sheet>
  `,
  styleUrl: './transfer-abroad-tariff-modal.component.css',
})
export class TransferAbroadTariffModalComponent {
  /**
   * The template tracks the rows by their interval, so each interval should occur once; Angular
   * warns about duplicate keys.
   */
  protected readonly tariffs = TARIFFS;
}
