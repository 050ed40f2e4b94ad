import { booleanAttribute, Component, forwardRef, input, output, signal } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { IonToggle } from '@ionic/angular/ion-toggle';

/** An on/off switch for a form. Its content is the label. */
@Component({
  selector: 'qno-toggle',
  imports: [IonToggle],
  template: `
    <ion-toggle
      #toggle
      [checked]="value()"
      [disabled]="isDisabled()"
      [color]="color()"
      [mode]="mode()"
      [labelPlacement]="position() === 'left' ? 'end' : 'start'"
      [justify]="position() === 'left' ? 'start' : 'space-between'"
      (ionChange)="onToggled(toggle)"
    >
      @if (position() === 'left' || position() === 'right') {
        <ng-content />
      }
    </ion-toggle>
  `,
  styleUrl: './toggle.component.css',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => ToggleComponent), multi: true }],
})
export class ToggleComponent implements ControlValueAccessor {
  readonly color = input<string>();
  readonly mode = input<'ios' | 'md'>();
  /** On which side of the label the switch is. With any other value there is no label. */
  readonly position = input('right');
  readonly isDisabled = input(false, { transform: booleanAttribute });
  readonly qnoChange = output<boolean>();

  protected readonly value = signal(false);
  private onChange: (value: boolean) => void = () => undefined;
  private onTouched: () => void = () => undefined;

  protected onToggled(toggle: IonToggle): void {
    const { checked } = toggle;
    this.value.set(checked);
    this.onTouched();
    this.onChange(checked);
    this.qnoChange.emit(checked);
    // The page may have undone the change at once. Angular then sees no change and doesn't redraw the switch.
    toggle.checked = this.value();
  }

  writeValue(value: boolean | null): void {
    this.value.set(value || false);
  }

  registerOnChange(onChange: (value: boolean) => void): void {
    this.onChange = onChange;
  }

  registerOnTouched(onTouched: () => void): void {
    this.onTouched = onTouched;
  }
}
