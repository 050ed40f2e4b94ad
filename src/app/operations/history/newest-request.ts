import { defer, type MonoTypeOperatorFunction, Subject, takeUntil } from 'rxjs';

/**
 * For lists with filters that the user may change during a request. Pipe each request through `only()`: it cancels the
 * earlier one.
 *
 *     this.service.history(filter).pipe(this.newest.only(), this.visit.whileShown()).subscribe(...)
 */
export class NewestRequest {
  private readonly replaced = new Subject<void>();

  only<T>(): MonoTypeOperatorFunction<T> {
    return (request) =>
      defer(() => {
        this.drop();
        return request.pipe(takeUntil(this.replaced));
      });
  }

  /** Cancels the current request without a new one. */
  drop(): void {
    this.replaced.next();
  }
}
