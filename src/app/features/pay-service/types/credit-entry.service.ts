/*
 * Leads from the payments hub into the credit payments, after a dialog or a choice by the user.
 * Both ways end in `enter`, which checks that the page is still shown, stores the company and then
 * starts the redirect.
 */
import { inject, Injectable, signal } from '@angular/core';
import { RedirectCreditPaymentService } from '@features/credit-payment/redirect-credit-payment.service';
import { VALIDATEMODALCREDIT } from '@phone/storage/storage-keys.constants';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { PaymentHubData } from '../payment-hub-data';
import { SelectCreditModalService } from './select-credit-modal.service';

/** Opens the credit payments from the payments hub. */
@Injectable()
export class CreditEntryService {
  private readonly redirect = inject(RedirectCreditPaymentService);
  private readonly preferences = inject(PhonePreferencesService);
  private readonly hub = inject(PaymentHubData);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly selectCreditModal = inject(SelectCreditModalService);

  /** True while a page is being opened. */
  readonly isBusy = signal(false);

  /** Shows a dialog about the new feature, once on this phone. */
  async welcome(visit: Visit): Promise<void> {
    // The preference is stored as a text, so any value other than 'true' counts as not shown yet.
    const isKnown = (await this.preferences.get(VALIDATEMODALCREDIT)) === 'true';
    // A slow phone may answer when the user is already on another page.
    if (isKnown || !visit.isShown) return;
    // Written before the dialog opens and without waiting, so the dialog counts as shown even if
    // the user never closes it.
    void this.preferences.set(VALIDATEMODALCREDIT, 'true');
    await this.alertService.dialogShow(MESSAGE_PAYMENT.creditPaymentsNew);
  }

  async pay(companyId: string, visit: Visit): Promise<void> {
    const { role } = await this.alertService.dialogShow(MESSAGE_PAYMENT.creditPayments);
    if (role === 'primary') await this.enter(companyId, visit);
  }

  async manage(companyId: string, visit: Visit): Promise<void> {
    // Closing the sheet without a choice gives no data, and nothing happens.
    const { data } = await this.selectCreditModal.presentModal();
    if (data) await this.enter(companyId, visit, data.type);
  }

  private async enter(companyId: string, visit: Visit, type?: string): Promise<void> {
    // The user may have left the page while the dialog or sheet was open; a redirect would then
    // pull them away from another page.
    if (!visit.isShown) return;
    this.isBusy.set(true);
    await this.loading.show();
    // Awaited, so that the company is stored before the redirect starts.
    await this.hub.keep({ companyId });
    await this.redirect.onRedirectCreditPayments(true, type, visit);
    this.isBusy.set(false);
  }
}
