import { firstValueFrom, type MonoTypeOperatorFunction, type Observable, Subject, takeUntil } from 'rxjs';

/**
 * One showing of a page. Pages stay alive under later ones, so an answer that arrives after the page
 * was left must neither store nor open anything: pipe requests and listeners through `whileShown`.
 *
 * Call `begin` in the will-enter hook (and at a refresh that replaces what is under way) and `end` in
 * the will-leave hook.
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
    return takeUntil(this.over);
  }

  /** Sends a request and waits for its answer: nothing when the page is left first. */
  ask<T>(request: Observable<T>): Promise<T | undefined> {
    return firstValueFrom(request.pipe(this.whileShown()), { defaultValue: undefined });
  }
}
