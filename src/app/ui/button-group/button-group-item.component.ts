import { booleanAttribute, Component, input, signal } from '@angular/core';

/** One option of a button group, which draws its button. */
@Component({ selector: 'qno-button-group-item', template: '' })
export class ButtonGroupItemComponent {
  readonly value = input<unknown>();
  readonly label = input('');
  /** Second line of the button. */
  readonly labelAcronym = input('');
  readonly iconSrc = input('');
  readonly id = input('');
  readonly disabled = input(false, { transform: booleanAttribute });

  /** Set by the group. */
  readonly selected = signal(false);
}
