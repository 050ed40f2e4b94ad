import { computed, inject, type Signal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type AbstractControl, type FormControlStatus, FormGroup } from '@angular/forms';
import { NavController } from '@ionic/angular/nav-controller';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { MESSAGE_TRANSFER } from '@shared/texts/message-transfer.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { pageVisit } from '@ui/page/page-visit';
import { AbroadData } from '../abroad-data';

interface FormOptions {
  readonly form: FormGroup;
  /** Shows the stored data, or empties the form. Answers whether the data passed all rules when they were stored. */
  readonly fill: () => Promise<boolean | undefined>;
  readonly keep: (isValid: boolean) => Promise<unknown>;
  /** Support looks for this line in a phone's log. */
  readonly trace: string;
}

/** A city that was emptied for another country is pending, and doesn't count. */
const isFilled = (control: AbstractControl<unknown>): boolean =>
  control instanceof FormGroup
    ? Object.values(control.controls).some(isFilled)
    : control.valid && control.value !== '' && control.value !== false;

/**
 * What the three forms of a transfer abroad have in common. They show the stored data, and store it again when the user
 * continues. On the way back they ask first. A page creates one in a field and passes it to `qno-form-step`.
 */
export class FormStep {
  private readonly data = inject(AbroadData);
  private readonly alertService = inject(AlertService);
  private readonly collector = inject(CollectorPluginService);
  private readonly nav = inject(NavController);
  private readonly status: Signal<FormControlStatus | undefined>;

  /** The form is drawn after it has its data. Otherwise a picker could choose by itself before that. */
  readonly isLoaded = signal(false);
  readonly isValid = computed(() => this.isLoaded() && this.status() === 'VALID');

  constructor(private readonly options: FormOptions) {
    this.status = toSignal(options.form.statusChanges);
    pageVisit({ enter: () => this.enter(), back: () => undefined });
  }

  private async enter(): Promise<void> {
    this.isLoaded.set(false);
    const { countries } = await this.data.read('countries');
    // A link has opened the form without the start page, which loads them.
    if (!countries) return this.close();
    const wasValid = await this.options.fill();
    // The user has left it half-filled: each field says what is missing.
    if (wasValid === false) this.options.form.markAllAsTouched();
    this.isLoaded.set(true);
  }

  async goBack(): Promise<void> {
    if (isFilled(this.options.form)) {
      const { role } = await this.alertService.warn(MESSAGE_TRANSFER.transferAbroadFormsBack);
      if (role === 'primary') await this.keep();
    }
    await this.close();
  }

  async onNext(): Promise<void> {
    await this.keep();
    console.info(this.options.trace);
    this.collector.sendContext('ZOVA_TRANSFER_ABROAD');
    await this.close();
  }

  private async keep(): Promise<void> {
    await this.options.keep(this.options.form.valid);
  }

  private async close(): Promise<void> {
    await this.nav.navigateBack(transferAbroadRoutesConst.transferAbroadFormHome.fullPath);
  }
}
