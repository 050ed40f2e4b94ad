import { Component, computed, effect, ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { TransferType } from '@shared/tables/transfer-types.constants';
import { EmptyListComponent } from '@ui/empty-list/empty-list.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { type DeletionQuestion, FrequentListComponent, type FrequentRow } from './frequent-list.component';
import { frequentsTitle } from './frequents-title';

/** More rows than fit on any screen. */
const ROWS_PER_STEP = 25;

/** Lists all frequent operations of a kind, with a search by name. Its answer is the id of one to delete. */
@Component({
  selector: 'qno-frequent-filter-modal',
  imports: [EmptyListComponent, FrequentListComponent, HeaderComponent, InputComponent, IonContent],
  template: `
    <qno-header [title]="pageTitle()" showActionLeft borderBottom (qnoActionLeft)="close()" />
    <ion-content>
      <qno-input type="search" placeholder="Buscar por nombre de frecuente" (qnoChange)="search.set($event)" />
      @if (found().length) {
        <qno-frequent-list
          [rows]="shown()"
          [messageDelete]="messageDelete()"
          (begin)="start($event)"
          (remove)="close($event)"
        />
        @if (shown().length < found().length) {
          <div #end></div>
        }
      }
      <div aria-live="polite">
        @if (!found().length) {
          <qno-empty-list>No se encontraron resultados.</qno-empty-list>
        }
      </div>
    </ion-content>
  `,
  styles: `
    ion-content {
      --padding-top: 16px;
      --padding-bottom: 16px;
      --padding-start: var(--qno-edge);
      --padding-end: var(--qno-edge);
      --background: var(--qno-ground);
    }

    qno-input {
      margin-bottom: 12px;
    }
  `,
})
export class FrequentFilterModalComponent<Frequent> {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly frequentList = input.required<readonly FrequentRow<Frequent>[]>();
  readonly messageDelete = input.required<DeletionQuestion>();
  /** The kind of the transfers. Missing for service payments. */
  readonly transferType = input<TransferType>();
  /** Whether blanks at the start and end of the search matter. */
  readonly blanksCount = input(false);
  /** Starts the operation. Answers false when that isn't possible, after showing the reason. */
  readonly begins = input.required<(frequent: Frequent) => Promise<boolean>>();

  protected readonly pageTitle = computed(() => frequentsTitle(this.transferType()));
  protected readonly search = signal('');
  protected readonly found = computed(() => {
    const typed = this.search().toLowerCase();
    const text = this.blanksCount() ? typed : typed.trim();
    return this.frequentList().filter(({ name }) => name.toLowerCase().includes(text));
  });
  /** Only one operation can start at a time. */
  private busy = false;
  /** Number of visible rows. It grows when the user scrolls to the end, because a long list would make typing slow. */
  private readonly room = signal(ROWS_PER_STEP);
  protected readonly shown = computed(() => this.found().slice(0, this.room()));
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');

  constructor() {
    effect((onCleanup) => {
      this.room();
      const end = this.end()?.nativeElement;
      if (!end) return;
      const observer = new IntersectionObserver(([entry]) => {
        if (entry?.isIntersecting) this.room.update((rows) => rows + ROWS_PER_STEP);
      });
      observer.observe(end);
      onCleanup(() => observer.disconnect());
    });
  }

  protected async start(frequent: Frequent): Promise<void> {
    if (this.busy) return;
    this.busy = true;
    if (await this.begins()(frequent)) await this.close();
    this.busy = false;
  }

  protected async close(deleted?: string): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss(deleted);
  }
}
