import { Directive, effect, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/**
 * Shows each new list from its top: the user may have scrolled down in the one before, or in the placeholders. Bind it
 * to whether the list is loading. More rows don't count as a new list.
 */
@Directive({ selector: 'ion-content[qnoTopOnChange]' })
export class TopOnChangeDirective {
  readonly qnoTopOnChange = input.required<boolean>();

  constructor() {
    const content = inject(IonContent);
    effect(() => {
      this.qnoTopOnChange();
      void content.scrollToTop();
    });
  }
}
