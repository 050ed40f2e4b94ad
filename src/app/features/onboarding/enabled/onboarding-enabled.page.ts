import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { OnboardingService } from '@bank/onboarding/onboarding.service';
import { AffiliationData } from '@features/token/affiliation-data';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';

/** Tells the owner of a new company that the account can be used, and what is left to do. */
@Component({
  selector: 'qno-onboarding-enabled',
  imports: [ButtonComponent, FooterComponent, HeaderComponent, IonContent, IonIcon],
  templateUrl: './onboarding-enabled.page.html',
  styleUrls: ['../onboarding.css', './onboarding-enabled.page.css'],
})
export class OnboardingEnabledPage {
  private readonly onboardingService = inject(OnboardingService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly encryption = inject(EncryptionService);
  private readonly affiliation = inject(AffiliationData);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly sheets = inject(FullSheetService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.open(), back: () => this.goBack() });

  /** False when the user should get the digital token first. Unknown until the profile is read. */
  protected readonly token = signal<boolean | undefined>(undefined);
  protected readonly steps = computed(() => [
    { description: 'Solicitaste tu cuenta', isDone: true },
    { description: 'Validamos tus poderes', isDone: true },
    { description: 'Estás afiliado al token digital', isDone: this.token() !== false },
    { description: 'Realiza tu primera operación', isDone: false },
  ]);

  private async open(): Promise<void> {
    const [hasToken, customer] = await Promise.all([
      this.digitalToken.isOwnToken(),
      this.encryption.decryptData<CustomerProfile>(CUSTOMER),
    ]);
    this.token.set(hasToken || !customer?.allowDigitalToken);
  }

  /** Tells the bank that the opening of the account is over. `value` is 1 for the operations, else empty. */
  protected async goOperation(value: 1 | ''): Promise<void> {
    void this.loading.show();
    try {
      const answer = await this.visit.ask(this.onboardingService.updateOnboardingStatus());
      if (!answer) return await this.loading.dismiss();
      this.report({ trackingId: answer.trackingId, operation: value, success: true });
      // The page of the token then checks again whether the user can have one.
      await this.affiliation.keep({ isChecked: false });
      await this.nav.navigateRoot(value ? mainRoutesConst.operation.fullPath : tokenRoutesConst.affiliation.fullPath);
      await this.loading.dismiss();
    } catch (failure) {
      this.report({ operation: value, success: false });
      await this.loading.dismiss();
      await this.globalHandle.handleError(failure, true);
    }
  }

  private report(attributes: object): void {
    this.telemetry.sendBizEvent('NoTransactionalZOV', {
      eventName: 'ONBOARDING_CN',
      attributes: { name: 'ONBOARDING_CN', ...attributes },
    });
  }

  protected async selectMetodo(): Promise<void> {
    const component = import('@features/help/token-affiliate-modal.component').then(
      (code) => code.TokenAffiliateModalComponent,
    );
    await this.sheets.open(component, 'No tengo Token');
  }

  protected goBack(): void {
    void this.nav.navigateBack(mainRoutesConst.home.fullPath);
  }
}
