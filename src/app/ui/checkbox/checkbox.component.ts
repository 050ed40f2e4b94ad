import {
  booleanAttribute,
  Component,
  type ElementRef,
  forwardRef,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { FormField } from '@ui/field/form-field';

let count = 0;

/** A check box. Its content is the label. */
@Component({
  selector: 'qno-checkbox',
  templateUrl: './checkbox.component.html',
  styleUrl: './checkbox.component.css',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CheckboxComponent), multi: true }],
})
export class CheckboxComponent extends FormField<boolean> {
  /** The box is ticked for any truthy value. */
  readonly value = input<unknown>();
  readonly disabled = input(false, { transform: booleanAttribute });
  /** Layout classes of the row. */
  readonly customClass = input('items-center');
  readonly bottomSpacing = input(true, { transform: booleanAttribute });
  /** A tap anywhere on the row changes the box. It only emits `qnoChange`: the page must update the form. */
  readonly activateClickEvent = input(false, { transform: booleanAttribute });
  readonly qnoChange = output<boolean>();

  protected readonly id = `checkbox-${count++}`;
  protected readonly checked = linkedSignal(() => !!this.value());
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');

  protected onCheckboxChange(): void {
    const box = this.box().nativeElement;
    const { checked } = box;
    this.checked.set(checked);
    this.tellForm(checked);
    this.qnoChange.emit(checked);
    // The page may have undone the change at once. Angular then sees no change and doesn't redraw the box.
    box.checked = this.checked();
  }

  protected onContainerClick(event: Event): void {
    if (!this.activateClickEvent() || this.disabled() || event.target === this.box().nativeElement) return;
    this.checked.update((checked) => !checked);
    this.qnoChange.emit(this.checked());
  }

  writeValue(value: unknown): void {
    this.checked.set(!!value);
  }
}
