import { type AfterContentChecked, computed, Directive, inject, Injector, type OnDestroy, signal } from '@angular/core';
import { type AbstractControl, NgControl } from '@angular/forms';
import type { Subscription } from 'rxjs';

/**
 * The form control of a field, with its state as signals. Angular's forms keep that state in plain members, and
 * templates don't notice when those change. Fields add it to their `hostDirectives` and inject it.
 */
@Directive()
export class BoundControlDirective implements AfterContentChecked, OnDestroy {
  private readonly injector = inject(Injector);
  private control?: AbstractControl | null;
  private marks?: Subscription;

  readonly errors = signal<AbstractControl['errors']>(null);
  readonly dirty = signal(false);
  readonly touched = signal(false);
  /** True when the field shows an error: its value breaks a rule, and the user has left the field. */
  readonly refused = computed(() => this.errors() !== null && (this.dirty() || this.touched()));

  /** By now Angular knows the control, also one given by name, and the field's template isn't drawn yet. */
  ngAfterContentChecked(): void {
    // Injected late: the form's directive needs the field while it is created itself.
    const control = this.injector.get(NgControl, null, { self: true, optional: true })?.control;
    if (control !== this.control) {
      this.marks?.unsubscribe();
      this.control = control;
      this.marks = control?.events.subscribe(() => this.read());
    }
    this.read();
  }

  ngOnDestroy(): void {
    this.marks?.unsubscribe();
  }

  /** Shows the errors of a field that the user has just left. */
  leave(): void {
    this.control?.markAsDirty({ onlySelf: true });
    this.control?.updateValueAndValidity();
  }

  private read(): void {
    this.errors.set(this.control?.errors ?? null);
    this.dirty.set(this.control?.dirty ?? false);
    this.touched.set(this.control?.touched ?? false);
  }
}
