import { afterNextRender, computed, Directive, inject, input, signal } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import type { SelectOption } from '@shared/tables/select-option';
import { identifierOf } from './option-text';

/** What a sheet of options closes with; one that is waved away closes with nothing. */
export interface SelectAnswer<Choice = SelectOption> {
  readonly action: 'selected' | 'action';
  readonly item?: Choice;
}

/** More than fit on a phone. */
const FIRST_ROWS = 12;
const RISE = 300;

/** What the sheets for one and for several options share. */
@Directive()
export abstract class OptionSheet<Choice = SelectOption> {
  private readonly sheets = inject(ModalController);

  readonly header = input('');
  readonly options = input<readonly SelectOption[]>([]);

  protected readonly risen = signal(false);
  /** The rows below the edge come once the sheet stands: hundreds of accounts would hold up its rise. */
  protected readonly rows = computed(() => (this.risen() ? this.options() : this.options().slice(0, FIRST_ROWS)));
  protected readonly identifierOf = identifierOf;

  constructor() {
    afterNextRender(() => setTimeout(() => this.risen.set(true), RISE));
  }

  protected close(answer: SelectAnswer<Choice>): void {
    void this.sheets.dismiss(answer);
  }
}
