import { type AfterContentInit, Component, contentChildren, forwardRef, input, output } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import { FormField } from '@ui/field/form-field';
import { ButtonGroupItemComponent } from './button-group-item.component';

/** Two or three buttons side by side. One of them is chosen. */
@Component({
  selector: 'qno-button-group',
  imports: [IonIcon],
  templateUrl: './button-group.component.html',
  styleUrl: './button-group.component.css',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => ButtonGroupComponent), multi: true }],
  host: { role: 'group' },
})
export class ButtonGroupComponent extends FormField<unknown> implements AfterContentInit {
  readonly widthButton = input('w-1/2');
  readonly heightButton = input('min-h-[44px]');
  readonly alignButton = input<'left' | 'center'>('left');
  readonly qnoSelected = output<unknown>();

  protected readonly options = contentChildren(ButtonGroupItemComponent);

  value: unknown = '';

  ngAfterContentInit(): void {
    this.buttonSelected();
  }

  /** Highlights the button of the group's value. Call it after setting the control from code. */
  buttonSelected(): void {
    for (const option of this.options()) option.selected.set(option.value() === this.value);
  }

  protected onSelected(option: ButtonGroupItemComponent): void {
    this.value = option.value();
    this.buttonSelected();
    this.tellForm(this.value);
    this.qnoSelected.emit(this.value);
  }

  writeValue(value: unknown): void {
    this.value = value || '';
  }
}
