import { afterRenderEffect, Component, computed, type ElementRef, input, linkedSignal, viewChild } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { OptionSheet } from './option-sheet';
import { rowName } from './option-text';

/** The sheet in which a field offers its options, one of which is taken with "Aceptar". */
@Component({
  selector: 'qno-select-modal',
  imports: [ButtonComponent],
  templateUrl: './select-modal.component.html',
  styleUrl: './option-sheet.css',
})
export class SelectModalComponent extends OptionSheet {
  /** The value that the field holds. */
  readonly value = input<unknown>();
  readonly selectActionShow = input(false);
  readonly selectActionText = input('');

  protected readonly item = linkedSignal(() => {
    const options = this.options();
    return options.length === 1 ? options[0] : options.find(({ value }) => value === this.value());
  });
  /** A field may hold what is no longer offered: "Aceptar" then leaves it as it is. */
  protected readonly isBtnDisabled = computed(() => !this.item() && !this.value());
  protected readonly nameOf = rowName;
  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');

  constructor() {
    super();
    afterRenderEffect(() => {
      if (this.risen()) this.list().nativeElement.querySelector(':checked')?.scrollIntoView({ block: 'nearest' });
    });
  }

  protected onAcept(): void {
    this.close({ action: 'selected', item: this.item() });
  }

  protected onAction(): void {
    this.close({ action: 'action' });
  }
}
