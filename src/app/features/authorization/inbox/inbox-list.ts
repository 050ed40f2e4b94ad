import { computed, inject, signal } from '@angular/core';
import { filter, map, type Observable, of, switchMap, timer } from 'rxjs';
import type { AuthorizationByListResponse, AuthorizationItem } from '@bank/authorization/authorization';
import { AuthorizationRequest } from '@bank/authorization/authorization-request';
import { AuthorizationService } from '@bank/authorization/authorization.service';
import { NewestRequest } from '@operations/history/newest-request';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MESSAGE_ACCOUNT } from '@shared/texts/message-account.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import type { Visit } from '@ui/page/visit';
import type { AuthorizationRow } from '../authorization-data';
import {
  AUTHORIZATION_REQUEST_TYPE,
  type AuthorizationType,
  type TYPES_REQUEST_AUTHORIZATION,
} from '../authorization.constants';
import { addPage, disableOthers, type InboxRow, MAX_SELECTED, selectAll, selectedOf, selectRow } from './selection';

const PLACEHOLDERS_MS = 1000;

export type RequestKind = (typeof TYPES_REQUEST_AUTHORIZATION)[number];

/** What the inbox lists. */
export interface InboxQuery {
  readonly companyId: string;
  readonly type: AuthorizationType['code'];
  /** Requests of others that wait for the user. Else those that the user has entered. */
  readonly isPending: boolean;
  /** Missing means all kinds. */
  readonly kind?: RequestKind;
}

interface InboxOptions {
  readonly visit: Visit;
  readonly hasExchange: boolean;
}

/**
 * The requests of the inbox, page by page, and what the user has chosen of them. Only the newest list request counts.
 */
export class InboxList {
  private readonly authorizations = inject(AuthorizationService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly newest = new NewestRequest();

  readonly rows = signal<readonly InboxRow[]>([]);
  readonly isLoading = signal(true);
  /** The list is then empty because of the failure, not because there are no requests. */
  readonly hasFailed = signal(false);
  /** Missing when there are no further requests. */
  readonly nextPage = signal<number | undefined>(undefined);
  readonly query = signal<InboxQuery | undefined>(undefined);
  readonly selected = computed(() => selectedOf(this.rows()));
  /** State of "Seleccionar todos". */
  readonly isAllSelected = signal(false);
  readonly canSelectAll = computed(() => {
    const isFree = this.selected().every((request) => this.isFree(request));
    return isFree && this.rows().some(({ authorization }) => this.isFree(authorization));
  });
  /** Number of requests when the list was last asked for, with those of later pages. */
  private total = 0;

  constructor(private readonly options: InboxOptions) {}

  /** Shows placeholders for a second, then the list, unless the user has asked for another one meanwhile. */
  begin(query: InboxQuery): void {
    this.clear(query);
    timer(PLACEHOLDERS_MS)
      .pipe(
        filter(() => this.query() === query),
        this.options.visit.whileShown(),
      )
      .subscribe(() => this.ask(1));
  }

  load(query: InboxQuery): void {
    this.clear(query);
    this.ask(1);
  }

  /** Shows placeholders for a list that is asked for later. */
  clear(query: InboxQuery): void {
    this.query.set(query);
    this.rows.set([]);
    this.nextPage.set(undefined);
    this.isAllSelected.set(false);
    this.hasFailed.set(false);
    this.isLoading.set(true);
  }

  /** `done` allows the list to ask for the next page. */
  loadMore(done: () => unknown): void {
    const page = this.nextPage();
    if (page) this.ask(page, done);
    else done();
  }

  toggle({ authorization: tapped }: InboxRow): void {
    // Another row, tapped at the same instant, may have changed this one.
    const row = this.rows().find(({ authorization }) => authorization === tapped);
    if (!row) return;
    if (row.disabled) return this.refuse(row);
    const others = row.selected ? 0 : this.selected().length;
    if (others >= MAX_SELECTED - 1) void this.alertService.dialogShow(MESSAGE_ACCOUNT.maxAuthorizations);
    if (others >= MAX_SELECTED) return this.refuse(row);
    this.choose(selectRow(this.rows(), row, !row.selected));
    const free = this.rows().filter(({ authorization }) => this.isFree(authorization)).length;
    const chosen = this.selected().filter((request) => this.isFree(request)).length;
    this.isAllSelected.set(chosen > 0 && (chosen === free || chosen === MAX_SELECTED));
  }

  async toggleAll(selected: boolean): Promise<void> {
    this.choose(selectAll(this.rows(), selected, (request) => this.isFree(request)));
    this.isAllSelected.set(selected);
    if (!selected || this.rows().length < MAX_SELECTED) return;
    await this.alertService.dialogShow(MESSAGE_ACCOUNT.maxAuthorizations);
    // Before the dialog, the box would not notice the change and keep its tick.
    this.isAllSelected.set(false);
  }

  private refuse(refused: InboxRow): void {
    this.rows.update((rows) => rows.map((row) => (row === refused ? { ...row, refusals: row.refusals + 1 } : row)));
  }

  /** Whether the request can be chosen together with others. */
  private isFree({ requestNumber, processOnlyOne }: AuthorizationItem): boolean {
    return Boolean(requestNumber) && !(this.options.hasExchange && processOnlyOne);
  }

  private choose(rows: readonly InboxRow[]): void {
    this.rows.set(this.options.hasExchange ? disableOthers(rows) : rows);
  }

  /**
   * The current state of an exchange. The others may have signed since it was listed: then the user is its last signer,
   * who needs a rate. What one of the two answers lacks, the other one may have.
   */
  latest(request: AuthorizationItem): Observable<AuthorizationItem> {
    const query = this.query();
    if (!query) return of(request);
    const { requestNumber: number, requestType = AUTHORIZATION_REQUEST_TYPE.TRANSFER_OWN } = request;
    return this.page(1, query, requestType).pipe(
      map(({ data }) => data.authorizations.find(({ requestNumber }) => requestNumber === number)),
      map((listed) => ({ ...request, ...listed })),
    );
  }

  /** The rows as the confirmation gets them. */
  storedRows(): AuthorizationRow[] {
    const { hasExchange } = this.options;
    return this.rows().map(({ authorization, selected, disabled }) => ({
      authorization,
      selected,
      ...(hasExchange && { disabled }),
    }));
  }

  private page(page: number, query: InboxQuery, requestType: string | undefined = query.kind?.value) {
    const { companyId, type: authorizationType, isPending } = query;
    const request = AuthorizationRequest.createFormObject({ page, requestType, authorizationType, companyId });
    return isPending
      ? this.authorizations.authorizationsByCompany(request)
      : this.authorizations.authorizationsByMy(request);
  }

  private ask(page: number, done?: () => unknown): void {
    const query = this.query();
    if (!query) return;
    this.page(page, query)
      .pipe(
        switchMap((answer) => (page > 1 ? this.withMovedUp(page, query, answer) : of(answer))),
        this.newest.only(),
        this.options.visit.whileShown(),
      )
      .subscribe({
        next: (answer) => this.show(answer, done),
        error: (failure: unknown) => this.fail(failure, done),
      });
  }

  /**
   * When others sign meanwhile, the list gets shorter, and its next requests move up to the page before, which the user
   * has already read.
   */
  private withMovedUp(page: number, query: InboxQuery, answer: AuthorizationByListResponse) {
    const { authorizations, total = this.total } = answer.data;
    if (total >= this.total) return of(answer);
    return this.page(page - 1, query).pipe(
      map(({ data }) => ({
        ...answer,
        data: { ...answer.data, authorizations: [...data.authorizations, ...authorizations] },
      })),
    );
  }

  private show({ data }: AuthorizationByListResponse, done?: () => unknown): void {
    const query = this.query();
    this.total = data.total ?? 0;
    // With exactly this total there is no second page, whatever the bank says.
    this.nextPage.set(data.total === MAX_SELECTED ? undefined : data.nextPage || undefined);
    if (query?.kind && !data.authorizations.length && !this.rows().length) {
      const title = `${MESSAGE_ACCOUNT.listAuthorizations.title}${query.kind.label}`;
      void this.alertService.dialogShow({ ...MESSAGE_ACCOUNT.listAuthorizations, title });
      return this.load({ ...query, kind: undefined });
    }
    this.choose(addPage(this.rows(), data.authorizations));
    if (data.authorizations.length) this.isAllSelected.set(false);
    this.isLoading.set(false);
    done?.();
  }

  private fail(failure: unknown, done?: () => unknown): void {
    this.hasFailed.set(true);
    this.isLoading.set(false);
    done?.();
    void this.globalHandle.handleError(failure, true);
  }
}
