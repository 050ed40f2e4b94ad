import { Component, computed, input } from '@angular/core';

/** A person's initial on a green disc. Screen readers skip it, because the name is beside it. */
@Component({
  selector: 'qno-avatar',
  template: '{{ initial() }}',
  styles: `
    :host {
      display: grid;
      flex: none;
      place-items: center;
      width: 72px;
      height: 72px;
      border-radius: 50%;
      background: var(--qno-green);
      color: var(--qno-white);
      font-size: 1.75rem;
      font-weight: var(--qno-medium);
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class AvatarComponent {
  readonly name = input('');

  protected readonly initial = computed(() => [...this.name()][0]?.toUpperCase());
}
