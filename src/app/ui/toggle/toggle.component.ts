import {
  booleanAttribute,
  Component,
  type ElementRef,
  forwardRef,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { FormField } from '@ui/field/form-field';

/** An on/off switch for a form. Its content is the label. */
@Component({
  selector: 'qno-toggle',
  template: `
    <label [class]="position()">
      <input
        #box
        type="checkbox"
        role="switch"
        [checked]="value()"
        [disabled]="isDisabled()"
        (change)="onToggled(box.checked)"
      />
      <span><ng-content /></span>
    </label>
  `,
  styleUrl: './toggle.component.css',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => ToggleComponent), multi: true }],
})
export class ToggleComponent extends FormField<boolean> {
  /** On which side of the label the switch is. */
  readonly position = input<'left' | 'right'>('right');
  readonly isDisabled = input(false, { transform: booleanAttribute });
  readonly qnoChange = output<boolean>();

  protected readonly value = signal(false);
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');

  protected onToggled(checked: boolean): void {
    this.value.set(checked);
    this.tellForm(checked);
    this.qnoChange.emit(checked);
    // The page may have undone the change at once. Angular then sees no change and doesn't redraw the switch.
    this.box().nativeElement.checked = this.value();
  }

  writeValue(value: boolean | null): void {
    this.value.set(value || false);
  }
}
