import { Component, effect, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { SelectOption } from '@shared/tables/select-option';
import { SelectComponent } from '@ui/select/select.component';

/**
 * The company that a page is about, as its heading: the picker of the forms without its frame. Show it only to users who
 * act for a group, whose list is not empty. An only company is reported like a choice, marked `restored` when it is the
 * one that the page already has.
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
      margin-left: 2px;
      padding: 0;
    }
  `,
})
export class CompanyPickerComponent<Option extends SelectOption<string>> {
  readonly companies = input.required<readonly Option[]>();
  readonly companyId = input<string | null>();
  readonly choose = output<Option>();

  protected readonly control = new FormControl('');

  constructor() {
    effect(() => this.control.setValue(this.companyId() ?? ''));
  }
}
