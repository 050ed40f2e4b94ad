import { afterRenderEffect, Component, computed, type ElementRef, input, linkedSignal, viewChild } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { OptionSheet } from './option-sheet';
import { rowName } from './option-text';

/** The sheet for choosing one option. "Aceptar" confirms it. */
@Component({
  selector: 'qno-select-modal',
  imports: [ButtonComponent],
  templateUrl: './select-modal.component.html',
  styleUrl: './option-sheet.css',
})
export class SelectModalComponent extends OptionSheet {
  /** The field's value. */
  readonly value = input<unknown>();
  readonly selectActionShow = input(false);
  readonly selectActionText = input('');

  protected readonly item = linkedSignal(() => {
    const options = this.options().filter(({ disabled }) => !disabled);
    return options.length === 1 ? options[0] : options.find(({ value }) => value === this.value());
  });
  /** A value that is no longer among the options can be confirmed too: the field then keeps it. */
  protected readonly isBtnDisabled = computed(() => !this.item() && !this.value());
  protected readonly nameOf = rowName;
  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');

  constructor() {
    super();
    afterRenderEffect(() => {
      // The browser finds a row that isn't drawn yet, but nothing in it.
      const row = this.list().nativeElement.querySelector('.option:has(:checked)');
      if (this.isOpen()) row?.scrollIntoView({ block: 'nearest' });
    });
  }

  protected onAcept(): void {
    this.close({ action: 'selected', item: this.item() });
  }

  protected onAction(): void {
    this.close({ action: 'action' });
  }
}
