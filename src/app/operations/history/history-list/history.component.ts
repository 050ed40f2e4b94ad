import { booleanAttribute, Component, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyListComponent } from '@ui/empty-list/empty-list.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { ChipsComponent } from '../chips/chips.component';
import { type OperationRow, OperationRowsComponent } from '../operation-rows/operation-rows.component';
import { WaitingRowsComponent } from '../operation-rows/waiting-rows.component';
import type { HistoryList } from './history-list';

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
    WaitingRowsComponent,
  ],
  template: `
    @let list = history();
    <qno-header
      title="Historial"
      showActionLeft
      showActionRight
      iconRight="filter"
      borderBottom
      (qnoActionLeft)="back.emit()"
      (qnoActionRight)="filter.emit()"
    />
    <div class="pickers"><ng-content /></div>
    @if (list.filters().length) {
      <qno-chips removable label="Filtros aplicados" [chips]="list.filters()" (remove)="list.removeFilter($event)" />
    } @else {
      <qno-chips label="Mes" [chips]="list.months()" [chosen]="list.month()" (choose)="list.showMonth($event)" />
    }
    <ion-content class="padded">
      @if (list.isLoading()) {
        <qno-waiting-rows />
      } @else if (rows().length) {
        <qno-operation-rows class="shown" [rows]="rows()" (choose)="choose.emit($event)" />
      } @else {
        <qno-empty-list class="shown">{{ empty() }}</qno-empty-list>
      }
    </ion-content>
    @if (shareable()) {
      <qno-footer>
        <qno-button
          label="Compartir"
          fill="outline"
          iconSrc="assets/icon/shape.svg"
          [disabled]="list.isLoading() || !rows().length"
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

    .pickers {
      flex: none;
      padding: 8px var(--qno-edge) 0;
    }

    .pickers:empty {
      padding: 0;
    }

    qno-chips {
      flex: none;
      min-height: var(--qno-touch);
      margin-block: 4px 8px;
    }
  `,
})
export class HistoryComponent<Row extends OperationRow> {
  readonly history =
    input.required<
      Pick<HistoryList<unknown>, 'months' | 'month' | 'filters' | 'isLoading' | 'showMonth' | 'removeFilter'>
    >();
  /** The rows to show. */
  readonly rows = input.required<readonly Row[]>();
  readonly empty = input.required<string>();
  readonly shareable = input(true, { transform: booleanAttribute });

  readonly back = output();
  readonly filter = output();
  readonly choose = output<Row>();
  readonly share = output();
}
