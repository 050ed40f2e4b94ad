import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { finalize } from 'rxjs';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { AccountData } from '@features/account/account-data';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { accountRoutesConst } from '@shared/routes/account-routes.constants';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { AffiliationData, type TokenObstacle } from '../affiliation-data';
import { TokenOfferService } from '../token-offer.service';
import { TokenTermsConditionsModalService } from '../token-terms-conditions-modal/token-terms-conditions-modal.service';
import { TOKEN_OBSTACLES } from './token-obstacles.constants';

/** Offers the digital token on this phone, and asks for the two consents. */
@Component({
  selector: 'qno-token-affiliation',
  imports: [ButtonComponent, CheckboxComponent, FooterComponent, HeaderComponent, IonContent],
  templateUrl: './token-affiliation.page.html',
  styleUrls: ['../token.css', './token-affiliation.page.css'],
})
export class TokenAffiliationPage {
  private readonly tokenOffer = inject(TokenOfferService);
  private readonly terms = inject(TokenTermsConditionsModalService);
  private readonly encryption = inject(EncryptionService);
  private readonly affiliation = inject(AffiliationData);
  private readonly account = inject(AccountData);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  protected readonly customer = signal<CustomerProfile | null>(null);
  protected readonly termsAndConditions = signal(false);
  protected readonly autoUnassign = signal(false);
  protected readonly errorType = signal<TokenObstacle | 'token'>('');
  protected readonly obstacle = computed(() => {
    const errorType = this.errorType();
    return errorType && TOKEN_OBSTACLES[this.customer()?.allowDigitalToken ? errorType : 'token'];
  });
  protected readonly action = computed(() =>
    this.customer()?.userType === DOCUMENT_TYPE.dni.value ? 'Acepto afiliarme' : 'Afiliarme',
  );

  private readonly visit = pageVisit({ enter: () => this.open(), back: () => undefined });

  private async open(): Promise<void> {
    const [customer, { isChecked, errorType = '', termsAndConditions = false, autoUnassign = false }] =
      await Promise.all([
        this.encryption.decryptData<CustomerProfile>(CUSTOMER),
        this.affiliation.read('isChecked', 'errorType', 'termsAndConditions', 'autoUnassign'),
      ]);
    if (!this.visit.isShown) return;
    if (!customer) return this.leaveUnread();
    this.customer.set(customer);
    this.termsAndConditions.set(termsAndConditions);
    this.autoUnassign.set(autoUnassign);

    // With both consents, the user comes back from the next page. The home's banner makes the checks itself.
    if (termsAndConditions && autoUnassign) this.errorType.set('');
    else if (isChecked) this.errorType.set(errorType);
    else if (!customer.allowDigitalToken) this.errorType.set('token');
    else this.validateTokenStatus();
  }

  private validateTokenStatus(): void {
    this.errorType.set('');
    void this.loading.show();
    this.tokenOffer
      .findObstacle()
      .pipe(
        this.visit.whileShown(),
        finalize(() => void this.loading.dismiss()),
      )
      .subscribe({
        next: (errorType) => {
          this.errorType.set(errorType);
          void this.affiliation.keep({ errorType });
        },
        error: (failure: unknown) => void this.globalHandle.handleError(failure, true),
      });
  }

  private async leaveUnread(): Promise<void> {
    if (await this.globalHandle.handleError(undefined, true))
      await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }

  protected showTokenTermsAndCondition(): void {
    void this.terms.presentModal();
  }

  /** The user has read the warning and continues. */
  protected afiliateToken(): void {
    this.errorType.set('');
  }

  protected async onTokenConfirm(): Promise<void> {
    if (!(await this.tokenOffer.begin(this.customer()))) return;
    await this.keepConsents(true);
    await this.nav.navigateForward(tokenRoutesConst.confirmation.fullpath);
  }

  protected async goBack(): Promise<void> {
    const [{ tokens }, { isMigrating }] = await Promise.all([
      this.account.read('tokens'),
      this.affiliation.read('isMigrating'),
      this.keepConsents(false),
    ]);
    // Only the settings have loaded the tokens.
    const { fullPath } = isMigrating ? authRoutesConst.migrationDisabled : mainRoutesConst.home;
    await this.nav.navigateBack(tokens ? accountRoutesConst.configuration.token.fullPath : fullPath);
  }

  private keepConsents(given: boolean): Promise<boolean> {
    return this.affiliation.keep({ termsAndConditions: given, autoUnassign: given });
  }
}
