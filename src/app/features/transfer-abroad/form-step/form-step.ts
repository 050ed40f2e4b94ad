import { computed, inject, type Signal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type AbstractControl, type FormControlStatus, FormGroup } from '@angular/forms';
import { NavController } from '@ionic/angular/nav-controller';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { MESSAGE_TRANSFER } from '@shared/texts/message-transfer.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { pageVisit } from '@ui/page/page-visit';
import { type AbroadForms, AbroadFormsService, type FormName } from '../abroad-forms.service';

interface FormOptions<Name extends FormName> {
  readonly name: Name;
  readonly form: FormGroup;
  /** Shows the stored data. Without any, it empties the form. */
  readonly fill: (stored: AbroadForms[Name] | undefined) => unknown;
  readonly read: () => AbroadForms[Name];
}

/** Support looks for these lines in a phone's log. */
const TRACES = {
  company: 'FRAUDE-TRANSFER-ABROAD-1',
  beneficiary: 'FRAUDE-TRANSFER-ABROAD-2',
  recipient: 'FRAUDE-TRANSFER-ABROAD-3',
} as const;

/** A city that was emptied for another country is pending, and doesn't count. */
const isFilled = (control: AbstractControl<unknown>): boolean =>
  control instanceof FormGroup
    ? Object.values(control.controls).some(isFilled)
    : control.valid && control.value !== '' && control.value !== false;

/**
 * What the three forms of a transfer abroad have in common. They show the stored data, and store it again when the user
 * continues. On the way back they ask first. A page creates one in a field and passes it to `qno-form-step`.
 */
export class FormStep<Name extends FormName> {
  private readonly forms = inject(AbroadFormsService);
  private readonly alertService = inject(AlertService);
  private readonly collector = inject(CollectorPluginService);
  private readonly nav = inject(NavController);
  private readonly status: Signal<FormControlStatus | undefined>;

  /** The form is drawn after it has its data. Otherwise a picker could choose by itself before that. */
  readonly isLoaded = signal(false);
  readonly isValid = computed(() => this.isLoaded() && this.status() === 'VALID');

  constructor(private readonly options: FormOptions<Name>) {
    this.status = toSignal(options.form.statusChanges);
    pageVisit({ enter: () => this.enter(), back: () => undefined });
  }

  private async enter(): Promise<void> {
    this.isLoaded.set(false);
    const { name, form, fill } = this.options;
    await fill(await this.forms.read(name));
    // The user has left it half-filled: each field says what is missing.
    if ((await this.forms.isValid(name)) === false) form.markAllAsTouched();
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
    console.info(TRACES[this.options.name]);
    this.collector.sendContext('ZOVA_TRANSFER_ABROAD');
    await this.close();
  }

  private async keep(): Promise<void> {
    const { name, form, read } = this.options;
    await this.forms.keep(name, read(), form.valid);
  }

  private async close(): Promise<void> {
    await this.nav.navigateBack(transferAbroadRoutesConst.transferAbroadFormHome.fullPath);
  }
}
