import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { MessageHelper } from '@session/errors/message.helper';
import { FAILURE_IS_TOLD } from '@shared/routes/failure-is-told';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CODE_OUTCOME_UNKNOWN } from '@shared/texts/code-error.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadProductsBalancesService } from '../accounts/load-products-balances.service';

/** Opens the receipt at the end of a flow. */
@Injectable({ providedIn: 'root' })
export class ReceiptOpenerService {
  private readonly alerts = inject(AlertService);
  private readonly nav = inject(NavController);
  private readonly products = inject(LoadProductsBalancesService);
  private readonly router = inject(Router);

  /**
   * Removes the pages of the flow, so that the user can't go back and confirm the same payment again. The stored balances
   * are now out of date, so it also loads them again.
   */
  async open(path: string): Promise<void> {
    this.products.load().subscribe();
    const page = this.router.url;
    if (await this.nav.navigateRoot(path, { replaceUrl: true, info: FAILURE_IS_TOLD })) return;
    // A link may have opened another page meanwhile.
    if (this.router.url !== page || this.router.currentNavigation()) return;
    // In a browser, the code of the receipt may not arrive. The confirmation must not stay: the money has gone.
    void this.alerts.warn(MessageHelper.get({ errorCode: CODE_OUTCOME_UNKNOWN }));
    await this.nav.navigateRoot(mainRoutesConst.home.fullPath, { replaceUrl: true });
  }
}
