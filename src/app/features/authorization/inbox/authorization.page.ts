/*
 * Shows the requests of one company, by type and by whether they are pending or sent, and takes
 * the selected ones to the confirmation. The list object holds the query, the rows and the
 * selection; the page only changes the query and reads signals from it. Each entry starts from a
 * fresh first query, and so does a reported change while the page is shown. On the way to the
 * confirmation, the choice is stored first, and a possible exchange is read again from the bank
 * and gets its rate or its detail before the page opens.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { filter, skip } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { CompanyData } from '@session/company-data';
import { DataService } from '@session/data.service';
import type { SelectOption } from '@shared/tables/select-option';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { EmptyListComponent } from '@ui/empty-list/empty-list.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { TopOnChangeDirective } from '@ui/page/top-on-change.directive';
import { AuthorizationGeneralService } from '../authorization-general.service';
import { authorizationVariant } from '../authorization-variant';
import {
  AUTHORIZATION_REQUEST_TYPE,
  AUTHORIZATION_TYPES,
  type AuthorizationAction,
  TYPES_REQUEST_AUTHORIZATION,
} from '../authorization.constants';
import { AuthorizationRequestComponent } from '../request/authorization-request.component';
import { isMoneyShown } from '../request/request-text';
import { AuthorizationData, type ChosenRows } from '../authorization-data';
import { type AuthorizationFilter, AuthorizationFilterModalComponent } from './authorization-filter-modal.component';
import { InboxList, type InboxQuery } from './inbox-list';

const ALL_COMPANIES = { label: 'Todas las empresas', value: '0' };
/** With more rows, the heading stays visible while the list scrolls. */
const SHORT_LIST = 5;

/**
 * The query that a visit starts with. A missing company becomes an empty id.
 */
const firstList = (companyId?: string | null): InboxQuery => ({
  companyId: companyId ?? '',
  type: AUTHORIZATION_TYPES.transaction.code,
  isPending: true,
});

/** The requests that wait for the user, and those that the user has sent to others. */
@Component({
  selector: 'qno-authorization',
  imports: [
    AuthorizationRequestComponent,
    ButtonComponent,
    CardMessageComponent,
    CheckboxComponent,
    CompanyPickerComponent,
    EmptyListComponent,
    FooterComponent,
    IonContent,
    IonIcon,
    IonInfiniteScroll,
    IonInfiniteScrollContent,
    TopOnChangeDirective,
  ],
  templateUrl: './authorization.page.html',
  styleUrl: './authorization.page.css',
})
export class AuthorizationPage {
  private readonly variant = authorizationVariant();
  private readonly general = inject(AuthorizationGeneralService);
  private readonly data = inject(AuthorizationData);
  private readonly dataService = inject(DataService);
  private readonly encryption = inject(EncryptionService);
  private readonly company = inject(CompanyData);
  private readonly loading = inject(LoadingService);
  private readonly sheets = inject(FullSheetService);
  private readonly router = inject(Router);
  private readonly visit = pageVisit({
    enter: () => this.enter(),
    leave: () => this.loading.dismiss(),
    back: () => undefined,
  });

  /**
   * Built with the visit, so this field must stay below it: class fields are initialized from top
   * to bottom.
   */
  protected readonly list = new InboxList({ visit: this.visit, hasExchange: this.variant.hasExchange });
  protected readonly companies = signal<readonly SelectOption<string>[]>([]);
  protected readonly isAdmin = signal(false);
  protected readonly types = [
    { ...AUTHORIZATION_TYPES.transaction, icon: 'operation' },
    { ...AUTHORIZATION_TYPES.administration, icon: 'config' },
  ];
  protected readonly segments = [
    { isPending: true, label: 'Pendientes' },
    { isPending: false, label: 'Enviadas' },
  ];
  /**
   * Before the first query exists, the page already shows the defaults of the first list:
   * transactions that are pending.
   */
  protected readonly type = computed(() => this.list.query()?.type ?? AUTHORIZATION_TYPES.transaction.code);
  protected readonly isPending = computed(() => this.list.query()?.isPending ?? true);
  protected readonly isOnly = computed(() => this.list.rows().length === 1);
  /**
   * Five rows still count as short; the sixth makes the list long.
   */
  protected readonly isLong = computed(() => this.list.rows().length > SHORT_LIST);
  protected readonly isMoneyShown = isMoneyShown;
  /** Whether the user may only block some of the chosen requests. */
  protected readonly isLimited = computed(
    () => this.isPending() && !this.list.selected().every((request) => isMoneyShown(request, this.type())),
  );
  protected readonly isExchangeChosen = computed(
    () => this.variant.hasExchange && this.isPending() && this.list.selected().some((item) => item.processOnlyOne),
  );

  private enter(): void {
    void this.initData();
    // The current value may be an old one.
    const changes = this.dataService.autorizationExistChange().pipe(skip(1), filter(Boolean));
    // Every entry subscribes again, so the subscription has to end with the visit. Otherwise one
    // change would load the list several times.
    changes.pipe(this.visit.whileShown()).subscribe(() => void this.initData());
  }

  /** Each visit starts with the first company, its transactions and the requests that wait for the user. */
  private async initData(): Promise<void> {
    // Empties the list at once, with the company known so far, because reading the user takes
    // time. The real query starts on the next line.
    this.list.clear(firstList(this.companies()[0]?.value));
    this.list.begin(firstList(await this.readUser()));
  }

  /** Answers with the company to begin with. */
  private async readUser(): Promise<string | undefined> {
    // Without a stored customer, the user is no administrator, the picker has no companies, and
    // the selected company is used.
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    const companies = customer?.economicGroup ? await this.loadEconomicGroups() : [];
    this.isAdmin.set(customer?.admin ?? false);
    this.companies.set(companies);
    // With several companies the first option is the one for all of them, with one company it is
    // that company, and with none the selected company takes its place.
    return companies[0]?.value ?? (await this.company.read('selected')).selected;
  }

  private async loadEconomicGroups(): Promise<SelectOption<string>[]> {
    const { companies = [] } = await this.company.read('companies');
    const named = companies.map(({ name, id }) => ({ label: name || '-', value: id }));
    const options = named.sort((a, b) => (a.label < b.label ? -1 : 1));
    // Beta and Alpha become all companies, Alpha, Beta. A single company stays alone, since an
    // option for all would mean the same.
    return options.length > 1 ? [ALL_COMPANIES, ...options] : options;
  }

  /** The picker also reports an only company that it has chosen by itself. */
  protected onSelectEconomicGroup({ value, restored }: SelectOption<string>): void {
    // A restored value is not a choice of the user. Loading for it would repeat the query that
    // initData starts.
    if (!restored) this.change({ companyId: value });
  }

  /** The buttons for it are not really disabled while the list loads, because the tapped one would lose the focus. */
  protected show(changed: Pick<InboxQuery, 'isPending'> & Partial<InboxQuery>): void {
    if (!this.list.isLoading()) this.change(changed);
  }

  /** Each other list starts without a filter. */
  protected change(changed: Partial<InboxQuery>): void {
    const query = this.list.query();
    // The order of the spreads matters. The old filter is removed first and the change is applied
    // last, so a new kind from goFilter survives while a change of company or type drops the
    // filter. Nothing happens before there is a query.
    if (query) this.list.load({ ...query, kind: undefined, ...changed });
  }

  protected async goFilter(): Promise<void> {
    const sheet = await this.sheets.open(AuthorizationFilterModalComponent, 'Filtrar autorizaciones');
    const chosen = (await sheet?.onWillDismiss<AuthorizationFilter>())?.data;
    // Closing the sheet without a choice leaves nothing to match, so kind is undefined and the
    // list stays as it is.
    const kind = TYPES_REQUEST_AUTHORIZATION.find(({ value }) => value === chosen?.chargeType);
    if (kind && this.visit.isShown) this.change({ kind });
  }

  protected loadMore(scroll: IonInfiniteScroll): void {
    // Ionic waits for complete before it reports the next scroll to the end, so the list has to
    // call this when it has finished.
    this.list.loadMore(() => scroll.complete());
  }

  /**
   * Stores the chosen rows and opens the confirmation, with a detour for a request that may be an
   * exchange.
   */
  protected readonly goConfirmation = holdPage(async (action: AuthorizationAction) => {
    // Taken before the first await, so the rows, the action and the type all belong to the moment
    // of the tap.
    const chosen: ChosenRows = { rows: this.list.storedRows(), action, type: this.type() };
    const [first, ...others] = this.list.selected();
    // Both buttons may be tapped at the same instant.
    if (!first || this.loading.isLoading) return;
    await this.loading.show();
    // The end of an earlier rate must not interrupt another request.
    if (this.variant.hasExchange) this.general.clearVariables();
    // Without its mark, a transfer between own accounts may still be an exchange: then the bank is asked again.
    const isOwnTransfer = first.requestType === AUTHORIZATION_REQUEST_TYPE.TRANSFER_OWN;
    // Only a missing mark leads to the guess; an explicit false stands. An unmarked transfer
    // between own accounts gives true when chosen alone and false when chosen with another
    // request.
    const mayBeExchange = first.processOnlyOne ?? (isOwnTransfer && !others.length);
    // Only authorizing needs a rate. A lock or a cancellation goes straight on with the rows as
    // listed.
    if (this.variant.hasExchange && mayBeExchange && action === 'authorize') return this.openExchange(chosen, first);
    await this.data.keep(chosen);
    await this.openConfirmation();
  });

  /**
   * Reads the request again, because the mark and the last signer in the listed row may be missing
   * or old, then prepares what the confirmation shows.
   */
  private async openExchange(chosen: ChosenRows, listed: AuthorizationItem): Promise<void> {
    const { general } = this;
    try {
      const request = await this.visit.ask(this.list.latest(listed));
      if (!request) return;
      // Puts the fresh request in place of the selected row, in a copy. Every selected row would
      // get the same request, so this needs a selection of one.
      const rows = chosen.rows.map((row) => (row.selected ? { ...row, authorization: request } : row));
      await this.data.keep({ ...chosen, rows });
      if (request.processOnlyOne) {
        // Only the last signer reserves a rate. Earlier signers just get the detail, with its
        // reference rate. A request that turns out not to be an exchange needs neither.
        await this.visit.ask(request.isLastSigner ? general.reserveFor(request) : general.loadDetail(request));
      }
    } catch (failure) {
      // A refusal is told here and the user stays in the inbox, since a confirmation without its
      // rate could not be completed.
      await general.tellRefusal(failure as ApiFailure);
      return;
    }
    // The user may have left during the calls above, and must not be pulled into the confirmation.
    if (this.visit.isShown) await this.openConfirmation();
  }

  private async openConfirmation(): Promise<void> {
    // The loading state also blocks goConfirmation, so it has to end before the page changes or
    // later taps would be ignored.
    await this.loading.dismiss();
    await this.router.navigateByUrl(this.variant.confirmation);
  }
}
