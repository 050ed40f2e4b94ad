import type { Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { AbstractControl } from '@angular/forms';
import { startWith, switchMap } from 'rxjs';

/** The value of the control that a component gets as an input. */
export function controlValue<Value>(input: Signal<AbstractControl<Value>>): Signal<Value | undefined> {
  return toSignal(
    toObservable(input).pipe(switchMap((control) => control.valueChanges.pipe(startWith(control.value)))),
  );
}
