/*
 * Shows the entries of the settings menu and prepares data for the pages behind them. Entering the
 * page fetches the alerts and stores them in `AccountData`. Tapping the token entry decrypts the
 * customer, asks for the state of the tokens with the customer's id, and opens the token page once
 * the answer has been compared and stored. Both requests are tied to the visit through
 * `whileShown`.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { finalize } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { AlertSetting } from '@bank/customer/alert-setting';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CustomerService } from '@bank/customer/customer.service';
import type { UserToken } from '@bank/token/token-information';
import { TokenService } from '@bank/token/token.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { accountRoutesConst } from '@shared/routes/account-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { HeaderComponent } from '@ui/header/header.component';
import { MenuRowComponent } from '@ui/menu-row/menu-row.component';
import { pageVisit } from '@ui/page/page-visit';
import { AccountData } from '../account-data';

const { alerts, token } = accountRoutesConst.configuration;

/** The menu of the user's settings. */
@Component({
  selector: 'qno-configuration',
  imports: [HeaderComponent, IonContent, MenuRowComponent],
  templateUrl: './configuration.page.html',
  styleUrl: './configuration.page.css',
})
export class ConfigurationPage {
  private readonly customerService = inject(CustomerService);
  private readonly tokenService = inject(TokenService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly encryption = inject(EncryptionService);
  private readonly data = inject(AccountData);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  /** The user's alerts. Undefined until the bank answers. */
  protected readonly configs = signal<readonly AlertSetting[] | undefined>(undefined);

  private readonly visit = pageVisit({ enter: () => this.showConfiguration() });

  /** Loads the alerts once. Loads them again if the user left the page before the answer. */
  private showConfiguration(): void {
    // Undefined means no answer so far. An empty list is truthy and therefore counts as loaded.
    if (this.configs()) return;
    this.customerService
      .configAlert()
      .pipe(this.visit.whileShown())
      .subscribe({
        next: ({ data }) => {
          this.configs.set(data.configurationAlert);
          // Not awaited: the menu does not depend on the stored copy.
          void this.data.keep({ alerts: data.configurationAlert });
        },
        error: (failure: unknown) => {
          // The empty list ends the waiting state. It also keeps this page instance from asking
          // again on the next visit, so the error is not repeated each time.
          this.configs.set([]);
          void this.globalHandle.handleError(failure, true);
        },
      });
  }

  protected openAlerts(): void {
    void this.nav.navigateForward(alerts.fullPath);
  }

  protected async tokenInfo(): Promise<void> {
    // Without this check, a quick second tap would open the page twice.
    if (this.loading.isLoading) return;
    void this.loading.show();
    // The id of the customer is needed for the request, so decrypting comes first.
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    if (!customer) return void this.globalHandle.handleError(undefined, true);
    // From here on `finalize` dismisses the overlay, whether the request succeeds, fails or ends
    // with the visit.
    this.tokenService
      .statusInformation(customer.id)
      .pipe(
        finalize(() => void this.loading.dismiss()),
        this.visit.whileShown(),
      )
      .subscribe({
        next: (answer) => void this.openToken(answer),
        error: (failure: unknown) => void this.globalHandle.handleError(failure, true),
      });
  }

  /**
   * The order matters: the tokens are compared and stored before navigating, so the token page
   * opens after both are done.
   */
  private async openToken(status: ApiAnswer<{ readonly tokens?: UserToken[] }>): Promise<void> {
    await this.digitalToken.compare(status.data.tokens);
    await this.data.keep({ tokens: status });
    // `whileShown` guards the request but not the two awaits above, during which the user may have
    // left. Without this check the token page would open on top of wherever the user went.
    if (this.visit.isShown) await this.nav.navigateForward(token.fullPath);
  }

  protected goBack(): void {
    void this.nav.navigateBack(mainRoutesConst.account.fullPath);
  }
}
