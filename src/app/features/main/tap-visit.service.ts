import { inject, Injectable } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { filter, first, merge, Subject } from 'rxjs';
import { Visit } from '@ui/page/visit';

/**
 * For what loads the data of one company before it opens a page: a tap on a banner, say. A dialog about something else
 * can take away the loading overlay, and the user can then choose another company.
 */
@Injectable({ providedIn: 'root' })
export class TapVisitService {
  private readonly router = inject(Router);
  private readonly chosen = new Subject<void>();

  /** Ends when another company is chosen, or when another page opens, also one that was already on its way. */
  begin(): Visit {
    const visit = new Visit();
    visit.begin();
    const left = this.router.events.pipe(
      filter((event) => event instanceof NavigationStart || event instanceof NavigationEnd),
    );
    merge(this.chosen, left)
      .pipe(first())
      .subscribe(() => visit.end());
    return visit;
  }

  /** Call it when another company is chosen. */
  end(): void {
    this.chosen.next();
  }
}
