import { computed, Directive, input } from '@angular/core';
import type { Observable } from 'rxjs';
import type { Product } from '@bank/product/product';
import { shownDay } from '@shared/helpers/day';
import { FILE_TYPE } from '@shared/tables/file-type.constants';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { SEARCHTYPE_TRANSFER, STATE_FILTER } from '../history-filter.constants';
import type { ReportOrder } from '../report-sheet/report-sheet.component';

/** "Autorizadas | Procesada". Without a state it is "Todos". */
export function searchText(searchType: string, status: string | null | undefined): string {
  const search = searchType === SEARCHTYPE_TRANSFER.authorized.label ? 'Autorizadas' : 'No Autorizadas';
  const state = status ? STATE_FILTER.find(({ value }) => value === status)?.label : 'Todos';
  return `${search} | ${state ?? ''}`;
}

/** Base of the sheets with which the user gets a history by e-mail. Each history has its own request. */
@Directive()
export abstract class ShareSheet {
  readonly startDate = input.required<string>();
  readonly endDate = input.required<string>();
  /** The account that is named, with its company. */
  readonly ChargeAccount = input<Product>();

  /** Kind of operations in the history. */
  protected abstract readonly kind: () => string;
  /** Kind of search and state. */
  protected abstract readonly search: () => string;
  protected abstract readonly order: (report: ReportOrder) => Observable<unknown>;
  protected readonly success: { readonly message: string } = MESSAGE_TOAST.transferShareSuccess;
  protected readonly failure: { readonly message: string } = MESSAGE_TOAST.transferShareError;

  protected readonly fileTypes = [FILE_TYPE.pdf, FILE_TYPE.xls];

  protected readonly filters = computed(() => {
    const account = this.ChargeAccount();
    return [
      this.kind(),
      `${account?.company.name ?? ''} | ${account?.identifier ?? ''}`,
      this.search(),
      `Del ${shownDay(this.startDate())} al ${shownDay(this.endDate())}`,
    ];
  });
}
