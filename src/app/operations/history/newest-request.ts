import { defer, type MonoTypeOperatorFunction, Subject, takeUntil } from 'rxjs';

/**
 * For a list that the user narrows while an answer is still out. Pipe each of its requests through `only()`: it ends the
 * one before, whose answer or failure then never comes.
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

  /** Ends the request under way without a new one, for a choice that nothing can be asked for. */
  drop(): void {
    this.replaced.next();
  }
}
