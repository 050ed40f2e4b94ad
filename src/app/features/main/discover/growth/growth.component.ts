import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import type { CampaignTerms } from '@bank/campaign/campaign-form';
import { cleanHtml } from '@shared/helpers/clean-html';
import { HeaderComponent } from '@ui/header/header.component';

/** Shows the terms for a consent in a campaign's form. */
@Component({
  selector: 'qno-growth-terms',
  imports: [HeaderComponent, IonContent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content>
      @if (terms()?.title; as title) {
        <h1>{{ title }}</h1>
      }
      <div [innerHTML]="html()"></div>
    </ion-content>
  `,
  styles: `
    ion-content {
      --padding-bottom: 24px;
      --padding-start: var(--qno-edge);
      --padding-end: var(--qno-edge);
    }

    h1 {
      margin-bottom: 12px;
    }
  `,
})
export class GrowthComponent {
  private readonly modals = inject(ModalController);

  readonly request = input<readonly CampaignTerms[]>();

  protected readonly terms = computed(() => this.request()?.[0]);
  protected readonly html = computed(() => cleanHtml(this.terms()?.child ?? ''));

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
