import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { AccordionGroupComponent } from './accordion-group.component';

/** A text with its own style classes instead of the default ones. */
export interface AccordionText {
  readonly value?: string | number;
  readonly class?: string;
}

let count = 0;

/** A header that opens and closes the content below it. */
@Component({
  selector: 'qno-accordion',
  imports: [IonIcon],
  templateUrl: './accordion.component.html',
  styleUrl: './accordion.component.css',
  host: { '[attr.title]': 'null' },
})
export class AccordionComponent {
  readonly value = input<unknown>();
  readonly title = input<string | number | AccordionText | null>();
  readonly subtitle = input<string | number | AccordionText | null>();
  readonly contentClass = input('');

  private readonly group = inject(AccordionGroupComponent);
  protected readonly id = `accordion-${count++}`;
  protected readonly heading = computed(() => textOf(this.title()));
  protected readonly note = computed(() => textOf(this.subtitle()));
  protected readonly open = computed(() => this.group.isOpen(this.value()));

  protected toggle(): void {
    this.group.toggle(this.value());
  }
}

function textOf(text: string | number | AccordionText | null | undefined): AccordionText {
  if (typeof text === 'object' && text) return text;
  return { value: text ?? undefined, class: 'text-paragraph-2 font-medium' };
}
