import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';

/** The one way in which every flow ends on its receipt. */
@Injectable({ providedIn: 'root' })
export class ReceiptOpenerService {
  private readonly nav = inject(NavController);

  /** Drops the pages of the flow: nothing may lead back to the "Confirmar" of what has been paid. */
  async open(path: string): Promise<void> {
    await this.nav.navigateRoot(path, { replaceUrl: true });
  }
}
