/*
 * Lays out a stored transfer as labelled rows in a full sheet and changes nothing. The template
 * reads plain values straight from the input, while computed signals put together the rows that
 * join several fields. Rows for an intermediary bank, a ticket, the rates, the total and the
 * payment detail appear only if they have a value.
 */
import { Component, computed, input } from '@angular/core';
import { joinTexts } from '@shared/helpers/join-texts';
import { CURRENCY } from '@shared/tables/currency.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';
import type { AbroadTransferData } from '../abroad-records';
import { place } from '../place';

/** All details of a transfer abroad before it is sent. */
@Component({
  selector: 'qno-transfer-abroad-confirmation-detail',
  imports: [DetailRowComponent, DetailSectionComponent, FullSheetComponent, MoneyPipe],
  template: `
    @let transfer = transferData();
    @let bank = transfer.recipient;
    <qno-full-sheet heading="Detalle de transferencia">
      <qno-detail-section heading="Información de las partes">
        <qno-detail-row
          label="DATOS DE TU EMPRESA"
          [value]="[companyName(), transfer.company.address, transfer.company.email]"
        />
        <qno-detail-row label="DATOS DEL BENEFICIARIO" [value]="beneficiary()" />
      </qno-detail-section>
      <qno-detail-section heading="Información de las cuentas">
        <qno-detail-row label="DATOS DE CARGO" [value]="charge()" />
        <qno-detail-row label="DATOS DE DESTINO" [value]="destination()" />
        @if (bank.intermediaryBank) {
          <qno-detail-row label="BANCO INTERMEDIARIO" [value]="intermediary()" />
        }
      </qno-detail-section>
      <qno-detail-section heading="Información de pago">
        <qno-detail-row
          label="MONEDA Y MONTO"
          [value]="transfer.formAmount.amount | money: { currency: transfer.currencySymbol.object?.symbol }"
        />
        @if (transfer.numticket) {
          <qno-detail-row label="TICKET" [value]="transfer.numticket" />
        }
        @if (transfer.arbitration) {
          <qno-detail-row label="ARBITRAJE*" [value]="'$ ' + transfer.arbitration" />
        }
        @if (transfer.currencyValue) {
          <qno-detail-row label="TIPO DE CAMBIO*" [value]="'S/ ' + transfer.currencyValue" />
        }
        @if (transfer.totalAmount) {
          <qno-detail-row
            label="REFERENCIAL A CARGARSE**"
            [value]="transfer.totalAmount | money: { currency: transfer.symbol || soles }"
          />
        }
        <qno-detail-row label="GASTOS CORRESPONSALES" [value]="transfer.formAmount.commission" />
      </qno-detail-section>
      <qno-detail-section heading="Información de la operación">
        <qno-detail-row label="MOTIVO" [value]="transfer.reasons?.name" />
        @if (transfer.formAmount.paymentDetail) {
          <qno-detail-row label="DETALLE DE PAGO" [value]="transfer.formAmount.paymentDetail" />
        }
        <small>*Se aplicará el cambio del momento en que la operación sea ejecutada por el banco</small>
        <small>**Este monto referencial no incluye comisiones.</small>
      </qno-detail-section>
    </qno-full-sheet>
  `,
  styleUrl: '../footnotes.css',
})
export class TransferAbroadConfirmationDetailComponent {
  readonly transferData = input.required<AbroadTransferData>();

  /**
   * Stands in for a missing symbol of the total. This is right only for soles, so a total in
   * dollars must come with its own symbol.
   */
  protected readonly soles = CURRENCY.pen.code;
  /**
   * Taken from the charged account and not from the company form, whose address and email the
   * template puts in the same row.
   */
  protected readonly companyName = computed(() =>
    new TitleCasePipe().transform(this.transferData().chargeAmount.company.name),
  );
  protected readonly charge = computed(() => {
    const { shortDescription, identifier } = this.transferData().chargeAmount;
    const company = this.companyName();
    // An empty name stays empty here, so the row doesn't end in a lone "de".
    return joinTexts(shortDescription, identifier, company && `de ${company}`);
  });
  protected readonly beneficiary = computed(() => {
    const { name, address, city, country } = this.transferData().beneficiary;
    // The country is a chosen option and may be missing; its label is then undefined and place()
    // gets only the city.
    return [name, address, place(city, country?.label)];
  });
  /**
   * Joins two records: the account number belongs to the beneficiary, while the bank, its place
   * and its code belong to the recipient. The three lines are the account, the place and the code
   * with its type.
   */
  protected readonly destination = computed(() => {
    const { beneficiary, recipient } = this.transferData();
    const { bankName, city, country, codeType, code } = recipient;
    return [
      joinTexts('Cuenta', bankName, beneficiary.account),
      place(city, country?.label),
      joinTexts(codeType?.label, code),
    ];
  });
  /**
   * The template reads this only if there is an intermediary bank. As a computed signal is lazy,
   * it doesn't run for other transfers.
   */
  protected readonly intermediary = computed(() => {
    const { intermediaryBank, intermediaryCity, intermediaryCountry, intermediaryCodeType, intermediaryCode } =
      this.transferData().recipient;
    // The filter drops an empty city or country together with its comma: "Miami" and "Estados
    // Unidos" give "Miami, Estados Unidos", the city alone gives "Miami", and neither gives an
    // empty text.
    return [
      intermediaryBank,
      [intermediaryCity, intermediaryCountry?.label].filter(Boolean).join(', '),
      joinTexts(intermediaryCodeType?.label, intermediaryCode),
    ];
  });
}
