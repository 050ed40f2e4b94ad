import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { LoadProductsBalancesService } from '../accounts/load-products-balances.service';

/** Opens the receipt at the end of a flow. */
@Injectable({ providedIn: 'root' })
export class ReceiptOpenerService {
  private readonly nav = inject(NavController);
  private readonly products = inject(LoadProductsBalancesService);

  /**
   * Removes the pages of the flow, so that the user can't go back and confirm the same payment again. The stored balances
   * are now out of date, so it also loads them again.
   */
  async open(path: string): Promise<void> {
    this.products.load().subscribe();
    await this.nav.navigateRoot(path, { replaceUrl: true });
  }
}
