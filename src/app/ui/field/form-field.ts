import { Directive } from '@angular/core';
import type { ControlValueAccessor } from '@angular/forms';

/** Base of all fields that can stand in a form. */
@Directive()
export abstract class FormField<Value> implements ControlValueAccessor {
  private onChange: (value: Value) => void = () => undefined;
  private onTouched: () => void = () => undefined;

  /** Gives the form what the user has entered. */
  protected tellForm(value: Value): void {
    this.onTouched();
    this.onChange(value);
  }

  abstract writeValue(value: unknown): void;

  registerOnChange(onChange: (value: Value) => void): void {
    this.onChange = onChange;
  }

  registerOnTouched(onTouched: () => void): void {
    this.onTouched = onTouched;
  }
}
