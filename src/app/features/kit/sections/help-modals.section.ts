import { Component, inject, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { ButtonComponent } from '@ui/button/button.component';

const MODALS: Record<string, () => Promise<Type<unknown>>> = {
  'update-data': () =>
    import('@features/help/update-data-modal.component').then((file) => file.UpdateDataModalComponent),
  'not-data': () => import('@features/help/not-data-modal.component').then((file) => file.NotDataModalComponent),
  'token-affiliate': () =>
    import('@features/help/token-affiliate-modal.component').then((file) => file.TokenAffiliateModalComponent),
  'token-promo': () =>
    import('@features/help/token-promo-modal.component').then((file) => file.TokenPromoModalComponent),
};

@Component({
  selector: 'qno-help-modals-section',
  imports: [ButtonComponent],
  styles: ':host { display: grid; gap: 12px; }',
  template: `
    @for (name of names; track name) {
      <qno-button fill="outline" [label]="name" (clicked)="open(name)" />
    }
  `,
})
export default class HelpModalsSection {
  private readonly modals = inject(ModalController);
  protected readonly names = Object.keys(MODALS);

  protected async open(name: string): Promise<void> {
    const component = await MODALS[name]?.();
    if (!component) return;
    const card = name === 'token-promo' ? { cssClass: ['modal', 'token-promo-modal'], backdropDismiss: false } : {};
    await (await this.modals.create({ component, ...card })).present();
  }
}
