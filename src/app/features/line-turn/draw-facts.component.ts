/*
 * Lists the facts of a draw as label and value rows, with a slot beside the interest rate for
 * content from the parent. It only formats what it is given: a term of 12 reads '12 meses' and a
 * rate of 18.5 reads '18.5% TEA'.
 */
import { Component, input } from '@angular/core';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { type Draw, drawAccountTexts } from './draw';

/** The data of a draw, before and after it is sent. */
@Component({
  selector: 'qno-draw-facts',
  imports: [DetailRowComponent, MoneyPipe],
  template: `
    @let facts = draw();
    @let money = { currency: facts?.monthQuoteSymbol };
    <qno-detail-row label="TIPO DE CRÉDITO" value="Linea Revolvente" />
    <qno-detail-row label="NÚMERO DE CRÉDITO" [value]="facts?.creditNumber" />
    <qno-detail-row label="MONTO SOLICITADO" [value]="facts?.form?.amount | money: money" />
    <qno-detail-row label="PLAZO DE CRÉDITO" [value]="facts && facts.paymentDeadline + ' meses'" />
    <qno-detail-row label="CUOTA MENSUAL REFERENCIAL" [value]="facts?.monthQuote | money: money" />
    <qno-detail-row label="TASA DE INTERÉS REFERENCIAL" [value]="facts && facts.specialTea + '% TEA'">
      <ng-content ngProjectAs="[beside]" />
      <p>No se incluyen otros cobros adicionales (comisiones y/o gastos)</p>
    </qno-detail-row>
    <qno-detail-row
      label="CUENTA DE DESEMBOLSO"
      [value]="facts && [facts.selectedChargeAccount.company.name, ...accountTexts(facts)]"
    />
    <qno-detail-row label="CORREO ELECTRÓNICO" [value]="email()" />
  `,
  styles: `
    p {
      font-size: var(--qno-paragraph-3);
      line-height: var(--qno-paragraph-3-line);
    }
  `,
})
export class DrawFactsComponent {
  /**
   * May be missing while the parent loads it. The `facts &&` guards then pass an empty value on
   * instead of a text such as 'undefined meses'.
   */
  readonly draw = input<Draw | null>();
  readonly email = input<string>();
  /**
   * A template reaches only members of its class, so the imported function is exposed here.
   */
  protected readonly accountTexts = drawAccountTexts;
}
