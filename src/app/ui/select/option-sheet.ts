import { afterNextRender, computed, Directive, inject, input, signal } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import type { SelectOption } from '@shared/tables/select-option';
import { identifierOf } from './option-text';

/** The answer of a sheet of options. There is none when the user closes it without a choice. */
export interface SelectAnswer<Choice = SelectOption> {
  readonly action: 'selected' | 'action';
  readonly item?: Choice;
}

/** More rows than a phone can show at once. */
const FIRST_ROWS = 12;
const SHEET_OPENS_MS = 300;

/** Base of the sheets for choosing one option or several. */
@Directive()
export abstract class OptionSheet<Choice = SelectOption> {
  private readonly sheets = inject(ModalController);

  readonly header = input('');
  readonly options = input<readonly SelectOption[]>([]);

  protected readonly isOpen = signal(false);
  /** The other rows are added once the sheet is open: hundreds of accounts would delay it. */
  protected readonly rows = computed(() => (this.isOpen() ? this.options() : this.options().slice(0, FIRST_ROWS)));
  protected readonly identifierOf = identifierOf;

  constructor() {
    afterNextRender(() => setTimeout(() => this.isOpen.set(true), SHEET_OPENS_MS));
  }

  protected close(answer: SelectAnswer<Choice>): void {
    void this.sheets.dismiss(answer);
  }
}
