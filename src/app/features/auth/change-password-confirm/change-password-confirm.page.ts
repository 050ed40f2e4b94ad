/*
 * Reads the stored customer on entry and words the confirmation after it: a first password is a
 * creation, a later one a change. Someone with a first password also gets a modal about the
 * digital token. The way on is goLogin, which ends the session; back does nothing.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { SessionEndService } from '@session/session-end.service';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { pageVisit } from '@ui/page/page-visit';
import { PhoneBankingComponent } from '@ui/phone-banking/phone-banking.component';
import { isPasswordChange } from '../change-password/password-change';
import { NoticeComponent } from '../notice/notice.component';

/** The new web password is valid. The user signs in again with it. */
@Component({
  selector: 'qno-change-password-confirm',
  imports: [NoticeComponent, PhoneBankingComponent],
  templateUrl: './change-password-confirm.page.html',
  styleUrl: '../notice/notice-list.css',
})
export class ChangePasswordConfirmPage {
  private readonly encryption = inject(EncryptionService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly modals = inject(ModalController);
  protected readonly visit = pageVisit({ enter: () => this.initData(), back: () => undefined });

  protected readonly companyInfo = COMPANY_INFO;
  /**
   * Undefined means not read yet, null means read without a customer. The title stays empty in the
   * first case, so that a wrong word can't flash up.
   */
  private readonly customer = signal<CustomerProfile | null | undefined>(undefined);
  protected readonly title = computed(() => {
    const customer = this.customer();
    return customer === undefined ? '' : isPasswordChange(customer) ? 'Cambio' : 'Creación';
  });

  private async initData(): Promise<void> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    this.customer.set(customer);
    // Waits until the modal is on the screen, not until it is closed, before the view is reported.
    if (!isPasswordChange(customer)) await this.tokenPromoModalPresent();
    this.analityc.changePasswordConfirmView();
  }

  private async tokenPromoModalPresent(): Promise<void> {
    const { TokenPromoModalComponent } = await import('@features/help/token-promo-modal.component');
    // The user may have left while the modal's code was loading, and it would then open over
    // another page.
    if (!this.visit.isShown) return;
    // A tap beside the modal doesn't close it, as backdropDismiss is off.
    const modal = await this.modals.create({
      component: TokenPromoModalComponent,
      cssClass: ['modal', 'token-promo-modal'],
      backdropDismiss: false,
      htmlAttributes: { 'aria-label': 'Activa tu Token Digital' },
    });
    await modal.present();
  }

  protected goLogin(): void {
    void this.sessionEnd.end({ endsVisit: false });
  }
}
