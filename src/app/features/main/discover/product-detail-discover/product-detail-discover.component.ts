import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { NavController } from '@ionic/angular/nav-controller';
import type { CampaignProduct } from '@bank/campaign/campaign-form';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';

/** Shows a campaign's product above its form. The button closes it. */
@Component({
  selector: 'qno-product-detail-discover',
  imports: [ButtonComponent, FooterComponent, HeaderComponent, IonContent],
  templateUrl: './product-detail-discover.component.html',
  styleUrl: './product-detail-discover.component.css',
})
export class ProductDetailDiscoverComponent {
  private readonly modals = inject(ModalController);
  private readonly nav = inject(NavController);

  readonly request = input.required<CampaignProduct>();
  readonly title = input('');
  /** The page before the form. */
  readonly routeBack = input.required<string>();

  protected onNext(): void {
    void this.modals.dismiss();
  }

  protected async onBack(): Promise<void> {
    await this.nav.navigateBack(this.routeBack());
    await this.modals.dismiss();
  }
}
