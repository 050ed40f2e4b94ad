import { booleanAttribute, Component, effect, input, signal } from '@angular/core';

/** A group of accordion items. It knows which of them are open. */
@Component({
  selector: 'qno-accordion-group',
  template: '<ng-content />',
  styles: ':host { display: grid; gap: 4px; }',
})
export class AccordionGroupComponent {
  readonly multiple = input(false, { transform: booleanAttribute });
  /** Value of the open item, or the list of the open ones. */
  readonly value = input<unknown>();

  private readonly open = signal<readonly unknown[]>([]);

  constructor() {
    effect(() => {
      const value = this.value() ?? [];
      const values: readonly unknown[] = Array.isArray(value) ? value : [value];
      this.open.set(this.multiple() ? values : values.slice(0, 1));
    });
  }

  isOpen(item: unknown): boolean {
    return this.open().includes(item);
  }

  toggle(item: unknown): void {
    const others = this.multiple() ? this.open().filter((open) => open !== item) : [];
    this.open.set(this.isOpen(item) ? others : [...others, item]);
  }
}
