/*
 * Lists the user's frequent payments, starts one of them or deletes one. A start first stores the
 * chosen payment in the bill data and only then opens the page with its debts. The sheet with the
 * full list uses the same two paths, but its result is handled after it has closed. The list is a
 * two-way model, so a successful deletion changes it here and for a parent that binds it both
 * ways.
 */
import { Component, computed, inject, input, model } from '@angular/core';
import { Router } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { type FrequentPayment, isPayable } from '@bank/payment/payable-service';
import { PaymentService } from '@bank/payment/payment.service';
import { FrequentFilterModalComponent } from '@operations/frequents/frequent-filter-modal.component';
import { FrequentListComponent, type FrequentRow } from '@operations/frequents/frequent-list.component';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { fillText } from '@shared/helpers/fill-text';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
import { EmptyListComponent } from '@ui/empty-list/empty-list.component';
import { oneAtATime } from '@ui/page/one-at-a-time';
import type { Visit } from '@ui/page/visit';
import { BillData } from '../bill-data';

const SHOWN_FREQUENTS = 10;
const TITLE = 'Pago de servicios frecuentes';
/** Origin of the payment in analytics events. */
const ORIGIN = 'frequent_operation';

/**
 * The index keeps rows without an id apart, as in 'without id 3'. Such an id matches no payment in
 * `deleteFrequent`, so deleting the row ends in an error message. An id of 0 is kept, because it
 * is already the text '0' when it is tested.
 */
const rowOf = (frequent: FrequentPayment, index: number): FrequentRow<FrequentPayment> => ({
  // The bank sends a number or a text.
  id: String(frequent.frequentId ?? '') || `without id ${index}`,
  name: frequent.frequentPaymentName || '-',
  number: frequent.debtorCode,
  frequent,
});

/** The first ten frequent payments, with a link to all. */
@Component({
  selector: 'qno-frequent-payments',
  imports: [EmptyListComponent, FrequentListComponent, IonIcon],
  template: `
    <h3 class="quiet-heading">Frecuentes</h3>
    @if (frequentList().length) {
      <qno-frequent-list
        [rows]="frequentList()"
        [messageDelete]="messageDelete"
        (begin)="getFrequentPay($event)"
        (remove)="deleteFrequent($event)"
      />
      @if (rows().length > frequentList().length) {
        <button type="button" class="link-button" (click)="goFilter()">
          Ver todos los frecuentes <ion-icon src="assets/icon/arrow_right.svg" aria-hidden="true" />
        </button>
      }
    } @else {
      <qno-empty-list>
        {{
          hasFailed()
            ? '¡Ups! Hubo un error al cargar tus pagos frecuentes.'
            : 'No tienes pagos de servicios frecuentes.'
        }}
      </qno-empty-list>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 8px;
    }

    button {
      display: flex;
      align-items: center;
      gap: 8px;
      margin-inline: auto;
      padding: 0 16px;
      font-size: var(--qno-paragraph-2);
    }

    ion-icon {
      font-size: 14px;
    }
  `,
})
export class FrequentPaymentsComponent {
  private readonly paymentService = inject(PaymentService);
  private readonly data = inject(BillData);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly alertService = inject(AlertService);
  private readonly sheets = inject(SheetOpenerService);
  private readonly router = inject(Router);

  readonly frequents = model.required<readonly FrequentPayment[]>();
  /** Whether the list didn't load. The user may have frequent payments then. */
  readonly hasFailed = input.required<boolean>();
  readonly visit = input.required<Visit>();

  protected readonly messageDelete = {
    title: '¿Deseas eliminar frecuente?',
    message: 'Estas por eliminar un pago de servicios frecuente.',
    buttonFirstLabel: 'Eliminar',
    buttonSecondLabel: 'Ahora no',
  } as const;
  protected readonly rows = computed(() => this.frequents().map(rowOf));
  /**
   * Cut from the full rows: with 12 payments, 10 are shown and the link to all appears. After a
   * deletion the eleventh moves up, since both signals derive from `frequents`.
   */
  protected readonly frequentList = computed(() => this.rows().slice(0, SHOWN_FREQUENTS));

  /** Opens the debts directly, because company, service and code are known. */
  protected readonly getFrequentPay = oneAtATime(async (frequent: FrequentPayment) => {
    // A payment that can't be paid or stored gives false, and the user stays on this page.
    if (await this.begins(frequent)) await this.goOn();
  });

  protected async goFilter(): Promise<void> {
    // Set by the callback below while the sheet is open, and read after it has closed.
    let isStarted = false;
    // The assignment is also the return value, so the sheet learns whether the payment has begun
    // and this method remembers it.
    const begins = async (frequent: FrequentPayment) => (isStarted = await this.begins(frequent));
    const opened = await this.sheets.open<string>({
      component: FrequentFilterModalComponent,
      componentProps: {
        frequentList: this.rows(),
        messageDelete: this.messageDelete,
        blanksCount: true,
        begins,
      },
      htmlAttributes: { 'aria-label': TITLE },
    });
    // The sheet closes with the id of a payment to delete, or with nothing. The fallback object
    // covers a sheet that didn't open.
    const { data: deleted } = (await opened?.closing) ?? {};
    // Navigation waits until the sheet is closed, and a started payment takes precedence over a
    // deletion.
    if (isStarted) await this.goOn();
    else if (deleted) this.deleteFrequent(deleted);
  }

  protected deleteFrequent(id: string): void {
    // The bank has left out its id.
    if (!this.frequents().some(({ frequentId }) => String(frequentId) === id)) {
      // No request is sent for a row without a usable id; the user gets an error instead.
      return void this.globalHandle.handleError({}, true);
    }
    this.paymentService
      .deletefrequentPayment(id)
      .pipe(this.visit().whileShown())
      .subscribe({
        next: () => {
          // The row goes only after the bank has confirmed, so after a failure the list is
          // unchanged. Ids are compared as texts, because the bank may send the number 7 while the
          // row holds '7'.
          this.frequents.update((list) => list.filter(({ frequentId }) => String(frequentId) !== id));
          void this.alertService.toastShow({ ...MESSAGE_TOAST.deleteFrequentSuccess, type: AlertType.success });
        },
        error: (failure: unknown) => void this.globalHandle.handlePageError(failure, { title: '' }),
      });
  }

  /** Shows a message when the bank has left out a code that it needs to find the bills. */
  private async begins(frequent: FrequentPayment): Promise<boolean> {
    // Returns what `keep` answers, so callers navigate only if the payment was stored. The debts
    // page needs it there, as no route parameter carries it.
    if (isPayable(frequent)) return this.data.keep({ origin: ORIGIN, frequent });
    const { title, message } = MESSAGE_PAYMENT.frequentPaymentUnavailable;
    // The name is put into the message in capitals, 'Luz' as 'LUZ'; a missing or empty name
    // appears as '-'.
    const nombredefrecuente = (frequent.frequentPaymentName || '-').toUpperCase();
    await this.alertService.warn({ title, message: fillText(message, { nombredefrecuente }) });
    return false;
  }

  private async goOn(): Promise<void> {
    this.analityc.payServiceFrequentContinue(ORIGIN);
    await this.router.navigateByUrl(payServiceRoutesConst.payServiceQuotes.fullPath);
  }
}
