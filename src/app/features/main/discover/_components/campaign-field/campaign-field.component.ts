/*
 * Draws one answer of a campaign's form inside a record of controls that the parent passes in. The
 * computed signals look up the control under the field's key, so what the user enters lands
 * directly in the parent's form. An account field can have a second control for its company, found
 * under the key that `companyKey` builds. The two handlers trim typed text and open the field's
 * terms in a modal.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { ModalController } from '@ionic/angular/modal-controller';
import type { CompanyWithAccounts } from '@data/services/economic-group.service';
import type { CampaignField } from '@domain/entities/campaign/campaign-form';
import type { SelectOption } from '@domain/entities/select-option';
import { CheckboxComponent } from '@shared/components/checkbox/checkbox.component';
import { InputDateComponent } from '@shared/components/input-date/input-date.component';
import { InputComponent } from '@shared/components/input/input.component';
import { SelectComponent } from '@shared/components/select/select.component';
import { ToggleComponent } from '@shared/components/toggle/toggle.component';
import { REGEX } from '@shared/utils/constants/regex.constants';
import { type CampaignAnswers, companyKey } from '../../form-growth/campaign-answers';
import { CampaignAccountComponent } from '../campaign-account/campaign-account.component';
import { GrowthComponent } from '../growth/growth.component';

/** One field of a campaign's form, drawn with the control that fits its type. A type we don't know shows nothing. */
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
  private readonly modals = inject(ModalController);

  readonly field = input.required<CampaignField>();
  readonly answers = input.required<CampaignAnswers>();
  readonly companies = input<readonly SelectOption<string, CompanyWithAccounts>[]>([]);

  /**
   * The field's key must already be in the record. The cast drops the undefined that a missing key
   * would give.
   */
  protected readonly control = computed(() => this.answers().controls[this.field().key] as FormControl<unknown>);
  /**
   * For the key `cargo` this looks up `cargo-G`. It is undefined when the form has no such
   * control, as for a date field.
   */
  protected readonly companyControl = computed(
    () => this.answers().controls[companyKey(this.field().key)] as FormControl<string> | undefined,
  );
  protected readonly picked = signal(false);
  protected readonly digits = REGEX.numeric.reverse;
  /**
   * The year is read once, when the component is created: 2025 gives `2027-12-30`.
   */
  protected readonly latest = `${new Date().getFullYear() + 2}-12-30`;

  /** Blanks at the end come from the phone's own suggestions and are no part of an address. */
  protected notSpace(): void {
    // The value can be null or a boolean, which have no `trimEnd`, so other types are left alone.
    // Blanks at the start stay.
    const { value } = this.control();
    if (typeof value === 'string') this.control().setValue(value.trimEnd());
  }

  protected async showTermsAndCondition(tap: Event): Promise<void> {
    // The row around it would tick the box.
    tap.stopPropagation();
    // `create` only prepares the modal. It appears with `present`.
    const sheet = await this.modals.create({
      component: GrowthComponent,
      componentProps: { request: this.field().data },
      htmlAttributes: { 'aria-label': this.field().linkLabel },
    });
    await sheet.present();
  }
}
