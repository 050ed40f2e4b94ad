/*
 * Lays out a history page and reports what the user does. The state comes from `history`, while
 * the rows come separately, so a page can first turn the bank's data into rows for the screen.
 * Month and filter chips call the list directly; going back, opening the filter, choosing a row
 * and sharing are only emitted for the page to handle. While the list loads, placeholders replace
 * the rows. After that come the rows, the text for an empty list or the text for a failure.
 */
import { booleanAttribute, Component, input, output, type Signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyListComponent } from '@ui/empty-list/empty-list.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { TopOnChangeDirective } from '@ui/page/top-on-change.directive';
import { type Chip, ChipsComponent } from '../chips/chips.component';
import { type OperationRow, OperationRowsComponent } from '../operation-rows/operation-rows.component';
import { WaitingRowsComponent } from '../operation-rows/waiting-rows.component';

/** A `HistoryList`, or a list with other filters. */
interface ShownHistory {
  /** Empty for a list that can't be shown by month. */
  readonly months: Signal<readonly Chip[]>;
  /**
   * The `value` of the chosen month, for example "03", which marks its chip in `months`.
   */
  readonly month: Signal<string>;
  /**
   * As soon as there is one filter, the filter chips replace the month chips. They give way again
   * when this is empty.
   */
  readonly filters: Signal<readonly Chip[]>;
  /**
   * While true, rows stay hidden even if `rows` isn't empty, and neither the count nor the empty
   * text is shown.
   */
  readonly isLoading: Signal<boolean>;
  /** Missing for a list that keeps its placeholders after a failure. */
  readonly hasFailed?: Signal<boolean>;
  /**
   * Gets the `value` of the tapped chip. `HistoryList` ignores a value that isn't among its
   * months.
   */
  showMonth(value: string): void;
  /**
   * Gets the `value` of the removed chip, such as "status", not its text. The list itself must
   * take the chip out of `filters`, since this component keeps no copy.
   */
  removeFilter(value: string): void;
}

/**
 * The content of a history page: header, pickers, months or filters, rows, and "Compartir". The page adds the pickers:
 *
 *     <qno-history [history]="history" [rows]="rows()" empty="No tienes pagos." (back)="goBack()" (filter)="goFilter()"
 *       (choose)="showDetail($event)" (share)="shareHistory()">
 *       <qno-history-accounts [accounts]="accounts" (changed)="history.reload()" />
 *     </qno-history>
 */
@Component({
  selector: 'qno-history',
  imports: [
    ButtonComponent,
    ChipsComponent,
    EmptyListComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
    OperationRowsComponent,
    TopOnChangeDirective,
    WaitingRowsComponent,
  ],
  template: `
    @let list = history();
    <qno-header
      showActionLeft
      showActionRight
      iconRight="filter"
      borderBottom
      [title]="heading()"
      (qnoActionLeft)="back.emit()"
      (qnoActionRight)="filter.emit()"
    />
    <ion-content [qnoTopOnChange]="list.isLoading()">
      <div class="head">
        <div class="pickers"><ng-content /></div>
        @if (list.filters().length) {
          <qno-chips
            removable
            label="Filtros aplicados"
            [chips]="list.filters()"
            (remove)="list.removeFilter($event)"
          />
        } @else if (list.months().length) {
          <qno-chips label="Mes" [chips]="list.months()" [chosen]="list.month()" (choose)="list.showMonth($event)" />
        }
      </div>
      <div class="list">
        @if (list.isLoading()) {
          <qno-waiting-rows />
        } @else if (rows().length) {
          <qno-operation-rows class="shown" [rows]="rows()" (choose)="choose.emit($event)" />
        }
        <!-- Screen readers would read out all rows of another month, which can be hundreds. -->
        <div aria-live="polite">
          @if (!list.isLoading()) {
            @if (rows().length; as count) {
              <p class="sr-only">{{ count }} {{ count === 1 ? 'resultado' : 'resultados' }}</p>
            } @else {
              <qno-empty-list class="shown">
                {{ list.hasFailed?.() ? '¡Ups! Hubo un error al cargar tu historial.' : empty() }}
              </qno-empty-list>
            }
          }
        </div>
      </div>
    </ion-content>
    @if (shareable()) {
      <qno-footer>
        <qno-button
          label="Compartir"
          fill="outline"
          iconSrc="assets/icon/shape.svg"
          [disabled]="!rows().length"
          (clicked)="share.emit()"
        />
      </qno-footer>
    }
  `,
  styles: `
    /* Makes the parts direct children of the page for the layout. */
    :host {
      display: contents;
    }

    ion-content {
      container-type: size;
    }

    .head {
      padding-block: 8px;
      background: var(--qno-ground);
    }

    /* On small phones or with large text it would leave no room for the list. */
    @container (height > 24rem) {
      .head {
        position: sticky;
        z-index: 1;
        top: 0;
      }
    }

    .pickers {
      padding-inline: var(--qno-edge);
    }

    .list {
      padding: 0 var(--qno-edge) 24px;
    }
  `,
})
export class HistoryComponent<Row extends OperationRow> {
  readonly heading = input('Historial');
  /**
   * Any object with these signals and methods fits; it doesn't have to be a `HistoryList`.
   */
  readonly history = input.required<ShownHistory>();
  /** The rows to show. */
  readonly rows = input.required<readonly Row[]>();
  /**
   * Shown when loading has ended without rows, unless `hasFailed` is true: then the text about the
   * error takes its place.
   */
  readonly empty = input.required<string>();
  /**
   * On by default, so a page without sharing has to set it to false. `booleanAttribute` also reads
   * the plain attribute `shareable="false"` as false.
   */
  readonly shareable = input(true, { transform: booleanAttribute });

  readonly back = output();
  readonly filter = output();
  /**
   * Emits the very object from `rows`, so a page can add its own fields to `OperationRow` and read
   * them here.
   */
  readonly choose = output<Row>();
  /**
   * Can't come from an empty list, because the button is disabled without rows. `HistoryList`
   * empties its rows when a request starts, so rows derived from it also block sharing during
   * loading.
   */
  readonly share = output();
}
