/*
 * Keeps the ids of the marked options in one signal, from which both the marks and the answer are
 * derived. A change to one option or to all replaces that set. Confirming closes the sheet through
 * the base class with the options whose ids it holds.
 */
import { Component, computed, input, signal } from '@angular/core';
import type { SelectOption } from '@shared/tables/select-option';
import { ButtonComponent } from '@ui/button/button.component';
import { OptionSheet } from './option-sheet';

const idOf = ({ value }: SelectOption): unknown => (value as { readonly id?: unknown }).id;

/**
 * The sheet for choosing several accounts. At first none is marked. The values are records with an `id`; options with
 * the same `id` are marked together.
 */
@Component({
  selector: 'qno-select-check-modal',
  imports: [ButtonComponent],
  templateUrl: './select-check-modal.component.html',
  styleUrl: './option-sheet.css',
})
export class SelectCheckModalComponent extends OptionSheet<readonly SelectOption[]> {
  readonly checkboxAll = input(false);

  private readonly marked = signal<ReadonlySet<unknown>>(new Set());
  /**
   * Filtering the options gives the answer in the order of the list, whatever the order of
   * marking.
   */
  protected readonly item = computed(() => this.options().filter((option) => this.isMarked(option)));

  protected isMarked(option: SelectOption): boolean {
    return this.marked().has(idOf(option));
  }

  protected onChange(option: SelectOption): void {
    // A copy, because a signal compares by identity and would not report a set changed in place.
    const marked = new Set(this.marked());
    // `delete` answers false when the id was not there, which is when it must be added.
    if (!marked.delete(idOf(option))) marked.add(idOf(option));
    this.marked.set(marked);
  }

  protected onSelectedAll(all: boolean): void {
    this.marked.set(new Set(all ? this.options().map(idOf) : []));
  }

  protected onAcept(): void {
    this.close({ action: 'selected', item: this.item() });
  }
}
