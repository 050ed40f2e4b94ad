import { NgComponentOutlet } from '@angular/common';
import { Component, signal, type Type } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/** One entry for each component. Its section is `sections/<name>.section.ts`. */
const SECTIONS = [
  'button',
  'header',
  'footer',
  'card-message',
  'no-access-module',
  'button-group',
  'toggle',
  'checkbox',
  'credit-quota-checkbox',
  'credit-radio-button',
  'accordion',
  'carousel',
  'progress-bar',
  'alert',
  'input',
  'input-amount',
  'input-keyboard',
  'select',
  'select-text',
  'date',
  'token-generation-block',
  'help-modals',
  'legal',
  'confirm-sheets',
  'history',
  'receipt',
] as const;

interface Section {
  readonly name: string;
  readonly component: Type<unknown>;
}

/**
 * Shows every component of `ui`, to look at and try. `/kit?section=button` shows only one. Not part of the build for
 * the bank.
 */
@Component({
  selector: 'qno-kit',
  imports: [IonContent, NgComponentOutlet],
  templateUrl: './kit.page.html',
  styleUrl: './kit.page.css',
})
export class KitPage {
  protected readonly sections = signal<readonly Section[]>([]);

  constructor() {
    void this.load();
  }

  private async load(): Promise<void> {
    const asked = new URLSearchParams(location.search).get('section');
    const found = await Promise.all(
      SECTIONS.filter((name) => !asked || name === asked).map(async (name) => {
        const file = (await import(`./sections/${name}.section.ts`)) as { readonly default: Type<unknown> };
        return { name, component: file.default };
      }),
    );
    this.sections.set(found);
  }
}
