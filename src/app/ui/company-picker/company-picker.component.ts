import { booleanAttribute, Component, effect, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { SelectOption } from '@shared/tables/select-option';
import { SelectComponent } from '@ui/select/select.component';

/**
 * The company of a page, shown as its heading: a picker without a frame. Show it only to users with several companies,
 * whose list is not empty. When the list has one company, it is reported as if the user had chosen it, with `restored`
 * set if the page already has it.
 */
@Component({
  selector: 'qno-company-picker',
  imports: [IonIcon, ReactiveFormsModule, SelectComponent],
  template: `
    <ion-icon src="assets/icon/business.svg" aria-hidden="true" />
    <qno-select
      [formControl]="control"
      isAlignCenter
      header="Selecciona una empresa"
      placeholder="Selecciona una empresa"
      [options]="companies()"
      [disabled]="disabled()"
      (qnoSelectOption)="choose.emit($event)"
    />
  `,
  styles: `
    :host {
      --qno-frame: transparent;
      --qno-card: transparent;

      display: flex;
      align-items: center;
      justify-content: center;
      margin-bottom: 4px;
      font-weight: var(--qno-medium);
    }

    ion-icon {
      flex: none;
      font-size: 20px;
    }

    qno-select {
      /* The icon, the name and the arrow are centred together, without the field's own margin. */
      margin: 0 -12px 0 2px;
      padding: 0;
    }
  `,
})
export class CompanyPickerComponent<Option extends SelectOption<string>> {
  readonly companies = input.required<readonly Option[]>();
  readonly companyId = input<string | null>();
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly choose = output<Option>();

  protected readonly control = new FormControl('');

  constructor() {
    effect(() => this.control.setValue(this.companyId() ?? ''));
  }
}
