import { DOCUMENT, inject, Injectable } from '@angular/core';
import { fromEvent, map, type Observable } from 'rxjs';
import type { PageEvents } from './page-events';

/** Listens to the events of the bank's campaigns. An event without a listener is lost. */
@Injectable({ providedIn: 'root' })
export class PageEventsService {
  private readonly document = inject(DOCUMENT);

  on<K extends keyof PageEvents>(name: K): Observable<PageEvents[K]> {
    return fromEvent<CustomEvent<PageEvents[K]>>(this.document, name).pipe(map(({ detail }) => detail));
  }
}
