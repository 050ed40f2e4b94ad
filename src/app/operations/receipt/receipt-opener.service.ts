import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';

/** Opens the receipt at the end of a flow. */
@Injectable({ providedIn: 'root' })
export class ReceiptOpenerService {
  private readonly nav = inject(NavController);

  /** Removes the pages of the flow, so that the user can't go back and confirm the same payment again. */
  async open(path: string): Promise<void> {
    await this.nav.navigateRoot(path, { replaceUrl: true });
  }
}
