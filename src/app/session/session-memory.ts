import { Injectable, isWritableSignal } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

type Fields = Record<string, unknown>;

/**
 * Lets root services forget the user. They live as long as the app, so the next user would get what their fields hold at
 * the end of a session.
 */
@Injectable({ providedIn: 'root' })
export class SessionMemory {
  private readonly resets: (() => void)[] = [];

  /**
   * After each session, the fields get back the values that they have now: call it with `this` in the constructor. Fields
   * that are added later stay, because a base class doesn't know what its subclasses inject.
   */
  include(service: object): void {
    const fields = service as Fields;
    const first: Fields = Object.fromEntries(Object.entries(fields).map(([name, field]) => [name, valueOf(field)]));
    this.resets.push(() => {
      for (const name of Object.keys(first)) {
        const field = fields[name];
        if (isWritableSignal(field)) field.set(first[name]);
        else if (field instanceof BehaviorSubject) field.next(first[name]);
        else if (field instanceof Map || field instanceof Set) field.clear();
        else fields[name] = first[name];
      }
    });
  }

  empty(): void {
    for (const reset of this.resets) reset();
  }
}

function valueOf(field: unknown): unknown {
  if (isWritableSignal(field)) return field();
  return field instanceof BehaviorSubject ? (field.value as unknown) : field;
}
