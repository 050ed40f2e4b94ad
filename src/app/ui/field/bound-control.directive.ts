import { type AfterContentChecked, computed, Directive, inject, Injector, type OnDestroy, signal } from '@angular/core';
import { type AbstractControl, NgControl } from '@angular/forms';
import type { Subscription } from 'rxjs';

/**
 * The form control of a field, with its marks as signals: a form keeps them in plain members, which templates don't
 * follow. Fields list it under `hostDirectives` and inject it.
 */
@Directive()
export class BoundControlDirective implements AfterContentChecked, OnDestroy {
  private readonly injector = inject(Injector);
  private control?: AbstractControl | null;
  private marks?: Subscription;

  readonly errors = signal<AbstractControl['errors']>(null);
  readonly dirty = signal(false);
  readonly touched = signal(false);
  /** What the field's error look and error line wait for: it breaks a rule, and the user has been here. */
  readonly refused = computed(() => this.errors() !== null && (this.dirty() || this.touched()));

  /** Here a control given by its name is known too, and the field's own template is yet to be drawn. */
  ngAfterContentChecked(): void {
    // Asked for late: the form's directive asks for the field while it is being made.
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

  /** Shows the errors of a field that the user has just left, empty or not. */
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
