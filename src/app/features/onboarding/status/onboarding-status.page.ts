import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import type { OnboardingTray } from '@bank/onboarding/onboarding-tray';
import { PhoneBrowserService } from '@phone/phone-browser.service';
import { ONBOARDING_STATUS } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { CarouselComponent } from '@ui/carousel/carousel.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { ONBOARDING_MESSAGE } from '../onboarding-message.constants';
import { openingSteps } from './opening-steps';

/** Shows how far the bank is with a new account, and why it can't be used yet. */
@Component({
  selector: 'qno-onboarding-status',
  imports: [CarouselComponent, HeaderComponent, IonContent, IonIcon],
  templateUrl: './onboarding-status.page.html',
  styleUrls: ['../onboarding.css', './onboarding-status.page.css'],
})
export class OnboardingStatusPage {
  private readonly storage = inject(StorageService);
  private readonly browser = inject(PhoneBrowserService);
  private readonly alerts = inject(AlertService);
  private readonly nav = inject(NavController);

  private readonly statusCN = signal<readonly OnboardingTray[] | undefined>(undefined);
  protected readonly opening = computed(() => {
    const trays = this.statusCN();
    return trays && openingSteps(trays);
  });

  constructor() {
    pageVisit({ enter: () => this.open() });
  }

  private async open(): Promise<void> {
    this.statusCN.set((await this.storage.get<readonly OnboardingTray[]>(ONBOARDING_STATUS)) ?? []);
  }

  protected async caseValidation(): Promise<void> {
    const codeCase = this.statusCN()?.at(-1)?.powerObservationCode;
    const reason = ONBOARDING_MESSAGE.dataCases.find(({ cod }) => cod === codeCase);
    if (reason) await this.alerts.dialogShow(reason);
  }

  protected openWhatsApp(): void {
    this.browser.openOutside(COMPANY_INFO.whatsApp.value);
  }

  protected goBack(): void {
    void this.nav.navigateBack(mainRoutesConst.home.fullPath);
  }
}
