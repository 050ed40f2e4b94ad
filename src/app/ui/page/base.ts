import { Directive, type OnDestroy } from '@angular/core';
import { Subject } from 'rxjs';

/**
 * What pages and components that listen to something share: `destroy$` tells their listeners to end.
 *
 * It speaks once per instance. A page that stays in the page stack and is shown again keeps its ended
 * notifier, so whatever listens from a will-enter hook takes its handle from `Visit` instead.
 */
@Directive()
export abstract class Base implements OnDestroy {
  readonly destroy$ = new Subject<true>();

  destroy(): void {
    this.destroy$.next(true);
    this.destroy$.complete();
  }

  ngOnDestroy(): void {
    this.destroy();
  }

  ionViewWillLeave(): void {
    this.destroy();
  }
}
