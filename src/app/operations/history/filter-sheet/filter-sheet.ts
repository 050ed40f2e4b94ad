import { computed, Directive, inject, type OnInit, signal, viewChild } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import type { Product } from '@bank/product/product';
import { addMonths, type DateRange, dayText } from '@shared/helpers/day';
import type { SelectOption } from '@shared/tables/select-option';
import { ButtonGroupItemComponent } from '@ui/button-group/button-group-item.component';
import { ButtonGroupComponent } from '@ui/button-group/button-group.component';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { DateRangeComponent } from '@ui/date-range/date-range.component';
import { SelectComponent } from '@ui/select/select.component';
import type { HistoryData } from '../history-data';
import { SEARCHTYPE_TRANSFER, type SearchType, STATE_FILTER, type StateFilter } from '../history-filter.constants';
import { HistoryAccounts } from '../history-list/history-accounts';
import { HistoryAccountsComponent } from '../history-list/history-accounts.component';
import type { HistoryQuery } from '../history-list/history-list';
import { historyRange } from './filter-dates';

export const FILTER_SHEET_IMPORTS = [
  ButtonComponent,
  ButtonGroupComponent,
  ButtonGroupItemComponent,
  CardMessageComponent,
  FooterComponent,
  HeaderComponent,
  HistoryAccountsComponent,
  DateRangeComponent,
  IonContent,
  ReactiveFormsModule,
  SelectComponent,
];

/** The chosen filter. */
export interface HistoryFilter extends HistoryQuery {
  readonly companyId: string;
  /** For histories of one account. */
  readonly account?: Product;
}

/** The first day may be at most this many months ago. */
const MONTHS_BACK: Readonly<Record<SearchType, number>> = { AUTHORIZED: 12, UNAUTHORIZED: 6 };

/** Base of the sheets to filter a history. Each history has its own sheet with its possible filters. */
@Directive()
export abstract class FilterSheet implements OnInit {
  private readonly modals = inject(ModalController);
  private readonly searchTypes = viewChild(ButtonGroupComponent);

  /** The company and the account of the page. "Aplicar" replaces the company by the chosen one. */
  protected abstract readonly data: HistoryData;
  /** Whether the history shows the operations of one account. */
  protected readonly hasAccount: boolean = false;
  protected readonly states: readonly StateFilter[] = STATE_FILTER;
  /** Kinds of search to choose from, if there are any. */
  protected readonly types: readonly SelectOption[] = [];
  protected readonly stateAction: string = 'Cambiar';
  /** Whether the user can filter by authorized operations. */
  protected readonly hasSearchType: boolean = true;

  protected readonly accounts = new HistoryAccounts();
  protected readonly isReady = signal(false);
  protected readonly isChanged = signal(false);

  protected readonly today = dayText(new Date());
  protected readonly authorized = SEARCHTYPE_TRANSFER.authorized.label;
  protected readonly unauthorized = SEARCHTYPE_TRANSFER.unauthorized.label;
  protected readonly searchType = signal<SearchType>(this.authorized);
  protected readonly range = signal({ startDate: '', endDate: '' });
  protected readonly minDate = computed(() => addMonths(this.today, -MONTHS_BACK[this.searchType()]));
  protected readonly rule = historyRange;
  protected readonly chargeState = computed(() =>
    this.states.filter(({ searchType }) => searchType === this.searchType()),
  );
  protected readonly canApply = computed(() => this.isChanged() && (!this.hasAccount || !!this.accounts.account()));

  protected readonly form = {
    searchType: new FormControl<SearchType>(this.authorized, { nonNullable: true }),
    type: new FormControl<unknown>(undefined),
    state: new FormControl('', { nonNullable: true }),
  };

  async ngOnInit(): Promise<void> {
    await this.onClean();
    this.isReady.set(true);
  }

  /** Restores the company and the account of the page. */
  protected async onClean(): Promise<void> {
    const shown = await this.data.read('historyChargeEconomicGroupId', 'historyChargeAccountId');
    await this.accounts.begin(shown.historyChargeEconomicGroupId, shown.historyChargeAccountId);
    this.form.type.setValue(this.types[0]?.value);
    this.form.searchType.setValue(this.authorized);
    this.searchTypes()?.buttonSelected();
    this.loadChargeState(this.authorized);
    this.range.set({ startDate: `${this.today.slice(0, 7)}-01`, endDate: this.today });
    this.isChanged.set(false);
  }

  protected loadChargeState(searchType: unknown): void {
    this.searchType.set(searchType as SearchType);
    this.form.state.setValue(this.chargeState()[0]?.value ?? '');
    // Operations that are not authorized are listed for only half of the time.
    if (this.range().startDate < this.minDate()) this.range.set({ startDate: this.minDate(), endDate: this.today });
    this.isChanged.set(true);
  }

  protected chooseRange(range: DateRange): void {
    this.range.set(range);
    this.isChanged.set(true);
  }

  protected async onSendFilter(): Promise<void> {
    const filter: HistoryFilter = {
      ...this.range(),
      searchType: this.hasSearchType ? this.searchType() : undefined,
      status: this.form.state.value,
      companyId: this.accounts.companyId(),
      account: this.hasAccount ? this.accounts.account() : undefined,
    };
    await this.data.keep({ historyChargeEconomicGroupId: filter.companyId });
    await this.modals.dismiss(filter);
  }

  protected async goBack(): Promise<void> {
    await this.modals.dismiss();
  }
}
