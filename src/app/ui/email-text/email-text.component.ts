import { Component, computed, input } from '@angular/core';

/** A text that may be an e-mail address. A long address continues on the next line after its "@". */
@Component({
  selector: 'qno-email-text',
  template: '{{ parts()[0] }}<wbr />{{ parts()[1] }}',
  styles: ':host { overflow-wrap: anywhere; }',
})
export class EmailTextComponent {
  readonly text = input.required<string>();

  protected readonly parts = computed(() => {
    const host = this.text().indexOf('@') + 1;
    return [this.text().slice(0, host), this.text().slice(host)];
  });
}
