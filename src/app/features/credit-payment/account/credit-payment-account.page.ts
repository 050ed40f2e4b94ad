/*
 * Lists the selected company's accounts in soles and checks that the chosen one can cover the
 * selected quotas. On entry the page reads the quotas and an earlier choice from the shared
 * payment data, then fills the two signals that the template and `submitForm` use. Submitting
 * stores the total and the account for the confirmation step, while going back removes the choice.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { Account } from '@bank/product/product';
import { AccountChoiceComponent } from '@operations/accounts/account-choice/account-choice.component';
import { accountsIn, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { CompanyData } from '@session/company-data';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { CreditPaymentData } from '../credit-payment-data';

/**
 * Turns an amount into whole cents, so that comparisons ignore binary remainders: 0.1 + 0.2 gives
 * 30.000000000000004 before rounding and 30 after it.
 */
const inCents = (amount: number): number => Math.round(amount * 100);

/** Third step of a credit payment: the user chooses the account in soles that pays. */
@Component({
  selector: 'qno-credit-payment-account',
  imports: [AccountChoiceComponent, ButtonComponent, FooterComponent, HeaderComponent, IonContent],
  templateUrl: './credit-payment-account.page.html',
  styleUrl: '../credit-payment-step.css',
})
export class CreditPaymentAccountPage {
  private readonly alertService = inject(AlertService);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(CreditPaymentData);
  private readonly nav = inject(NavController);

  protected readonly accounts = signal<readonly SelectOption<string, Account>[]>([]);
  protected readonly selectedAccount = signal<Account | undefined>(undefined);

  constructor() {
    pageVisit({ enter: () => this.loadAccounts(), back: () => undefined });
  }

  /** An earlier choice counts only if it is in the list. It may belong to another company. */
  private async loadAccounts(): Promise<void> {
    const { selectedQuotas, chargeAccount } = await this.data.read('selectedQuotas', 'chargeAccount');
    // Without selected quotas there is nothing to pay, so the flow starts again before accounts
    // are loaded.
    if (!selectedQuotas) return void this.nav.navigateBack(creditPaymentRoutesConst.creditPaymentHome.fullPath);
    const { selected } = await this.company.read('selected');
    const accounts = await this.economicGroup.loadAccounts(selected);
    this.accounts.set(accountsIn(CURRENCY.pen.value, accounts));
    // Takes the account object from the fresh list, not the stored copy, so the later balance
    // check uses the balance just loaded. Without a match the selection becomes undefined and
    // `submitForm` does nothing.
    this.selectedAccount.set(this.accounts().find(({ value }) => value === chargeAccount?.id)?.object);
  }

  protected async submitForm(): Promise<void> {
    const chargeAccount = this.selectedAccount();
    const { selectedQuotas } = await this.data.read('selectedQuotas');
    if (!chargeAccount || !selectedQuotas) return;
    const totalToPay = selectedQuotas.reduce((total, { totalAmount }) => total + totalAmount, 0);
    // Rounded to cents, because a sum of decimals may be slightly too high.
    const { available } = chargeAccount.balances;
    // `!= null` lets a missing balance through but still compares a balance of 0. Equal amounts
    // pass: 20004 against 20004 cents goes on, 20004 against 20003 warns, and nothing is stored.
    if (available != null && inCents(totalToPay) > inCents(available)) {
      void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentOutOfBalance);
      return;
    }
    // Must finish before the navigation, because the confirmation page reads both values when it
    // opens and goes back to the start if one is missing.
    await this.data.keep({ totalToPay, chargeAccount });
    await this.nav.navigateForward(creditPaymentRoutesConst.creditPaymentConfirmation.fullPath);
  }

  protected async onBack(): Promise<void> {
    // Otherwise `loadAccounts` would select the same account again on the next visit.
    await this.data.forget('chargeAccount');
    await this.nav.navigateBack(creditPaymentRoutesConst.creditPaymentQuotas.fullPath);
  }
}
