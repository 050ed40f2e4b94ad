import { Injectable } from '@angular/core';
import { concat, defer, EMPTY, type MonoTypeOperatorFunction, NEVER, Subject, takeUntil } from 'rxjs';

/** Separates the sessions of this phone's users: nothing that began in one may go on in the next. */
@Injectable({ providedIn: 'root' })
export class OpenSession {
  private readonly endings = new Subject<void>();
  private endedSessions = 0;

  readonly ended$ = this.endings.asObservable();

  /** Call it when the session ends. */
  end(): void {
    this.endedSessions += 1;
    this.endings.next();
  }

  /** Gives a function that answers whether the session is still the one of this moment. */
  remember(): () => boolean {
    const { endedSessions } = this;
    return () => endedSessions === this.endedSessions;
  }

  /**
   * For requests. After the end of the session the answer reaches nobody. The request doesn't even seem to end, because
   * its sender would take that for a failure and tell the next user about it.
   */
  whileOpen<T>(): MonoTypeOperatorFunction<T> {
    const isOpen = this.remember();
    return (answer) =>
      concat(
        answer.pipe(takeUntil(this.ended$)),
        defer(() => (isOpen() ? EMPTY : NEVER)),
      );
  }
}
