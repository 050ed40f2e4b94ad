import { Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { EmptyListComponent } from '@ui/empty-list/empty-list.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { FrequentListComponent, type FrequentRow } from './frequent-list.component';

/** All frequent operations of a kind, to search by name. Closes with the id of one that the user wants deleted. */
@Component({
  selector: 'qno-frequent-filter-modal',
  imports: [EmptyListComponent, FrequentListComponent, HeaderComponent, InputComponent, IonContent],
  template: `
    <qno-header [title]="pageTitle()" showActionLeft borderBottom (qnoActionLeft)="close()" />
    <ion-content>
      <qno-input type="search" placeholder="Buscar por nombre de frecuente" (qnoChange)="search.set($event)" />
      @if (found().length) {
        <qno-frequent-list [rows]="found()" [deletion]="deletion()" (begin)="start($event)" (remove)="close($event)" />
      } @else {
        <qno-empty-list>No se encontraron resultados.</qno-empty-list>
      }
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

  readonly pageTitle = input.required<string>();
  readonly frequentList = input.required<readonly FrequentRow<Frequent>[]>();
  readonly deletion = input.required<string>();
  /** Whether blanks around the search belong to the name. */
  readonly blanksCount = input(false);
  /** Begins the operation; false when it can't be begun, and the user has been told why. */
  readonly begins = input.required<(frequent: Frequent) => Promise<boolean>>();

  protected readonly search = signal('');
  protected readonly found = computed(() => {
    const typed = this.search().toLowerCase();
    const text = this.blanksCount() ? typed : typed.trim();
    return this.frequentList().filter(({ name }) => name.toLowerCase().includes(text));
  });
  /** One begins at a time. */
  private busy = false;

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
