/*
 * Connects one field description to its control in the answers that the parent passes in, and
 * leaves the drawing to the template. The parent's record holds the values, so the component keeps
 * no copy of an answer. When either input changes, the computed signals find the matching controls
 * again. Terms that belong to a field open in a sheet, which gets the field's data as its request.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import type { CampaignField } from '@bank/campaign/campaign-form';
import type { CompanyWithAccounts } from '@operations/accounts/economic-group.service';
import { REGEX } from '@shared/tables/regex.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
import { InputDateComponent } from '@ui/input-date/input-date.component';
import { InputComponent } from '@ui/input/input.component';
import { SelectComponent } from '@ui/select/select.component';
import { ToggleComponent } from '@ui/toggle/toggle.component';
import { CampaignAccountComponent } from '../campaign-account/campaign-account.component';
import { type CampaignAnswers, companyKey } from '../form-growth/campaign-answers';
import { GrowthComponent } from '../growth/growth.component';

/** One field of a campaign's form. Its type decides the control; an unknown type shows nothing. */
@Component({
  selector: 'qno-campaign-field',
  imports: [
    CampaignAccountComponent,
    CheckboxComponent,
    InputComponent,
    InputDateComponent,
    ReactiveFormsModule,
    SelectComponent,
    ToggleComponent,
  ],
  templateUrl: './campaign-field.component.html',
  styleUrl: './campaign-field.component.css',
})
export class CampaignFieldComponent {
  private readonly sheets = inject(SheetOpenerService);

  readonly field = input.required<CampaignField>();
  readonly answers = input.required<CampaignAnswers>();
  readonly companies = input<readonly SelectOption<string, CompanyWithAccounts>[]>([]);

  /**
   * `answersFor` adds a control for each field of the form, so the key is found as long as both
   * inputs belong to the same form. The cast hides a missing one.
   */
  protected readonly control = computed(() => this.answers().controls[this.field().key] as FormControl<unknown>);
  /**
   * Undefined when the form was made without a company, and for dates. For a field `cargo` the key
   * is `cargo-G`.
   */
  protected readonly companyControl = computed(
    () => this.answers().controls[companyKey(this.field().key)] as FormControl<string> | undefined,
  );
  protected readonly picked = signal(false);
  protected readonly digits = REGEX.numeric.reverse;
  /**
   * Ends on 30 December two years ahead, so 2025 gives `2027-12-30`. The value stays the same
   * while the component lives.
   */
  protected readonly latest = `${new Date().getFullYear() + 2}-12-30`;

  protected async showTermsAndCondition(tap: Event): Promise<void> {
    // Otherwise the tap would also tick the box.
    tap.stopPropagation();
    // The field's link text becomes the accessible name of the sheet.
    await this.sheets.open({
      component: GrowthComponent,
      componentProps: { request: this.field().data },
      htmlAttributes: { 'aria-label': this.field().linkLabel },
    });
  }
}
