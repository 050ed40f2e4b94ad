import { Component, computed, input } from '@angular/core';

/** A text that may be an e-mail address, or "-" without one. A long address continues on the next line after its "@". */
@Component({
  selector: 'qno-email-text',
  template: '{{ parts()[0] }}<wbr />{{ parts()[1] }}',
  styles: ':host { overflow-wrap: anywhere; }',
})
export class EmailTextComponent {
  readonly text = input.required<string>();

  protected readonly parts = computed(() => {
    const text = this.text() || '-';
    const host = text.indexOf('@') + 1;
    return [text.slice(0, host), text.slice(host)];
  });
}
