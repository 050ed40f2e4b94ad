import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { AffiliationData } from '@features/token/affiliation-data';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { SessionEndService } from '@session/session-end.service';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { pageVisit } from '@ui/page/page-visit';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';
import { TruncateStringPipe } from '@ui/pipes/truncate-string.pipe';

/** For card users who can't change to a document yet. They can only get the digital token here. */
@Component({
  selector: 'qno-migration-disabled',
  imports: [ButtonComponent, FooterComponent, IonContent, IonIcon, TitleCasePipe, TruncateStringPipe],
  templateUrl: './migration-disabled.page.html',
  styleUrls: ['../../sign-in-step.css', './migration-disabled.page.css'],
})
export class MigrationDisabledPage {
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly encryption = inject(EncryptionService);
  private readonly affiliation = inject(AffiliationData);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly nav = inject(NavController);

  protected readonly companyInfo = COMPANY_INFO;
  protected readonly fullName = signal('');
  /** Unknown until the phone has answered. */
  protected readonly hasToken = signal<boolean | undefined>(undefined);

  constructor() {
    pageVisit({ enter: () => this.initData(), back: () => undefined });
  }

  private async initData(): Promise<void> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    this.fullName.set(customer?.fullName ?? '');
    // The page of the token then checks itself whether the user can have one.
    await this.affiliation.keep({ isChecked: false });
    this.hasToken.set(await this.digitalToken.isOwnTokenAfterCheck());
  }

  protected async goBannerAction(): Promise<void> {
    // With this mark, the pages of the token lead back here and not to the home.
    await this.affiliation.keep({ isMigrating: true });
    await this.nav.navigateForward(tokenRoutesConst.affiliation.fullPath);
  }

  protected onLogout(): void {
    void this.sessionEnd.signOut();
  }
}
