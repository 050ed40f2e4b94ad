import { defer, firstValueFrom, type MonoTypeOperatorFunction, type Observable, of, Subject, takeUntil } from 'rxjs';

/**
 * The time during which a page is shown. A page still exists below later ones, where a late answer must not store or
 * open anything: pipe requests and listeners through `whileShown`. Pages get their visit from `pageVisit`.
 */
export class Visit {
  private over = new Subject<void>();
  private shown = false;

  get isShown(): boolean {
    return this.shown;
  }

  begin(): void {
    this.over.next();
    this.shown = true;
  }

  end(): void {
    this.shown = false;
    this.over.next();
  }

  whileShown<T>(): MonoTypeOperatorFunction<T> {
    // A request that starts after the page was left must not be sent at all.
    return takeUntil(defer(() => (this.shown ? this.over : of(true))));
  }

  /** Sends a request and gives its answer, or `undefined` when the page is left first. */
  ask<T>(request: Observable<T>): Promise<T | undefined> {
    return firstValueFrom(request.pipe(this.whileShown()), { defaultValue: undefined });
  }
}
