import { Component, computed, input } from '@angular/core';
import type { CampaignTerms } from '@bank/campaign/campaign-form';
import { cleanHtml } from '@shared/helpers/clean-html';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';

/** Shows the terms for a consent in a campaign's form. */
@Component({
  selector: 'qno-growth-terms',
  imports: [FullSheetComponent],
  template: `
    <qno-full-sheet padded>
      @if (terms()?.title; as title) {
        <h1>{{ title }}</h1>
      }
      <div [innerHTML]="html()"></div>
    </qno-full-sheet>
  `,
  styles: `
    h1 {
      margin-bottom: 12px;
    }
  `,
})
export class GrowthComponent {
  readonly request = input<readonly CampaignTerms[]>();

  protected readonly terms = computed(() => this.request()?.[0]);
  protected readonly html = computed(() => cleanHtml(this.terms()?.child ?? ''));
}
