import { booleanAttribute, Component, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import type { DocumentTypeRecord } from '@shared/tables/document-type.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { SelectInputComponent } from '@ui/select-input/select-input.component';

/** Kind and number of an identity document. The page decides what another kind means for its form. */
@Component({
  selector: 'qno-document-field',
  imports: [ReactiveFormsModule, SelectInputComponent],
  template: `
    @let kind = type();
    <qno-select-input
      selectHeader="Selecciona tu Doc. de identidad"
      [label]="label()"
      [formControl]="control()"
      [securityMask]="securityMask()"
      [selectClass]="kind.label.length > 3 ? 'w-2/4' : 'w-1/3'"
      [inputClass]="kind.label.length > 3 ? 'w-2/4' : 'w-2/3'"
      [selectValue]="kind.value"
      [selectOptions]="types()"
      [inputType]="kind.type"
      [inputPlaceholder]="kind.placeholder"
      [inputMaxlength]="kind.maxLength"
      [inputStart]="kind.valueInitial"
      [inputPattern]="kind.patternReverse"
      [msgRequired]="kind.msgRequired"
      [msgMinlength]="kind.msgMinlength"
      [msgMaxlength]="kind.msgMaxlength"
      [msgPattern]="kind.msgPattern"
      (qnoSelectOption)="typeChange.emit($event.value)"
    />
  `,
  styles: ':host { display: block; }',
})
export class DocumentFieldComponent {
  readonly label = input.required<string>();
  readonly control = input.required<FormControl<string>>();
  readonly type = input.required<DocumentTypeRecord>();
  readonly types = input.required<readonly SelectOption<number>[]>();
  /** Shows only the last characters of the number. */
  readonly securityMask = input(false, { transform: booleanAttribute });
  readonly typeChange = output<number>();
}
