import { inject, signal } from '@angular/core';
import { type Observable, of } from 'rxjs';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { addMonths, type DateRange, dayText } from '@shared/helpers/day';
import { DateHelper } from '@shared/helpers/date.helper';
import { FORMAT_DDMMYY, FORMAT_YYYYMMDD } from '@shared/tables/date-format.constants';
import type { Visit } from '@ui/page/visit';
import type { Chip } from '../chips/chips.component';
import { SEARCHTYPE_TRANSFER, type SearchType, STATE_FILTER, type StateFilter } from '../history-filter.constants';
import { lastTwelveMonths } from '../months';
import { NewestRequest } from '../newest-request';

/** What to ask the bank for. */
export interface HistoryQuery extends DateRange {
  /** Missing when the history has only one kind of search. */
  readonly searchType?: SearchType;
  /** Missing until the user has chosen a state, null for all of them. */
  readonly status?: string | null;
}

interface HistoryOptions<Row> {
  readonly visit: Visit;
  /** Asks the bank. Gives `undefined` when there is nothing to ask for, for example without an account. */
  readonly ask: (query: HistoryQuery) => Observable<readonly Row[] | null | undefined> | undefined;
  /** To find the text for the state of the filter. */
  readonly states?: readonly StateFilter[];
}

const ALL = 'ALL';

const shortDay = (day: string): string => DateHelper.dateToString(day, FORMAT_YYYYMMDD, FORMAT_DDMMYY);

/**
 * The operations of one month, or those that match a filter. Only the last request counts, so the rows always match the
 * shown account, days and states. A page creates one and passes it to `qno-history`:
 *
 *     private readonly visit = pageVisit({ enter: () => this.enter() });
 *     protected readonly history = new HistoryList({ visit: this.visit, ask: (query) => this.ask(query) });
 *
 * Call `begin` when the page is shown, and `reload` after the user has changed the company or the account.
 */
export class HistoryList<Row> {
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly newest = new NewestRequest();

  readonly months = signal(lastTwelveMonths({ upToToday: true }));
  readonly month = signal('');
  /** The active filters. Empty while a month is shown. */
  readonly filters = signal<readonly Chip[]>([]);
  readonly rows = signal<readonly Row[]>([]);
  readonly isLoading = signal(true);
  /** The list is then empty because of the failure, not because there are no operations. */
  readonly hasFailed = signal(false);
  private readonly asked = signal<HistoryQuery>({ startDate: '', endDate: '' });
  readonly query = this.asked.asReadonly();

  constructor(private readonly options: HistoryOptions<Row>) {}

  /** Shows the current month, without filters. */
  begin(): void {
    this.showCurrentMonth({});
  }

  showMonth(value: string): void {
    const month = this.months().find((each) => each.value === value);
    if (!month) return;
    this.month.set(value);
    this.load({ ...this.asked(), startDate: month.firstDay, endDate: month.lastDay });
  }

  applyFilter({ startDate, endDate, searchType, status }: HistoryQuery): void {
    const { authorized, unauthorized } = SEARCHTYPE_TRANSFER;
    const states = this.options.states ?? STATE_FILTER;
    this.filters.set([
      ...(searchType
        ? [{ value: 'searchType', text: (searchType === authorized.label ? authorized : unauthorized).text }]
        : []),
      { value: 'status', text: states.find(({ value }) => value === status)?.label ?? '' },
      { value: 'date', text: `${shortDay(startDate)} - ${shortDay(endDate)}` },
    ]);
    this.load({ startDate, endDate, searchType, status: status === ALL ? null : status });
  }

  /** Removing the kind of search doesn't remove the state. */
  removeFilter(filter: string): void {
    this.filters.update((filters) => filters.filter(({ value }) => value !== filter));
    const searchType = this.asked().searchType && SEARCHTYPE_TRANSFER.authorized.label;
    if (!this.filters().length) return this.showCurrentMonth({ searchType, status: null });
    const today = dayText(new Date());
    this.load({
      ...this.asked(),
      ...(filter === 'searchType' && { searchType }),
      ...(filter === 'status' && { status: null }),
      ...(filter === 'date' && { startDate: addMonths(today, -1), endDate: today }),
    });
  }

  reload(): void {
    this.load(this.asked());
  }

  private showCurrentMonth(conditions: Pick<HistoryQuery, 'searchType' | 'status'>): void {
    this.months.set(lastTwelveMonths({ upToToday: true }));
    this.filters.set([]);
    this.asked.set({ startDate: '', endDate: '', ...conditions });
    this.showMonth(this.months()[0]?.value ?? '');
  }

  private load(query: HistoryQuery): void {
    this.asked.set(query);
    this.rows.set([]);
    this.isLoading.set(true);
    this.hasFailed.set(false);
    (this.options.ask(query) ?? of([])).pipe(this.newest.only(), this.options.visit.whileShown()).subscribe({
      next: (rows) => {
        this.rows.set(rows ?? []);
        this.isLoading.set(false);
      },
      error: (failure: unknown) => {
        this.hasFailed.set(true);
        this.isLoading.set(false);
        void this.globalHandle.handleError(failure, true);
      },
    });
  }
}
