import { inject, Injectable, type Type } from '@angular/core';
import { LoadingService } from './loading.service';
import { SheetOpenerService } from './sheet-opener.service';

/** Whether the page is visible above the sheet. */
export const TALL_SHEET = 'tall-sheet';

/** Opens sheets that fill the screen. The loading overlay catches a second tap, which would open a second sheet. */
@Injectable({ providedIn: 'root' })
export class FullSheetService {
  private readonly sheets = inject(SheetOpenerService);
  private readonly loading = inject(LoadingService);

  /**
   * `component` may still be loading, and `label` is for screen readers. Gives the sheet once it is shown, or `undefined`
   * when another one is appearing or the user has left the page.
   */
  async open(
    component: Type<unknown> | Promise<Type<unknown>>,
    label: string,
    componentProps: Record<string, unknown> = {},
    cssClass?: typeof TALL_SHEET,
  ): Promise<HTMLIonModalElement | undefined> {
    const htmlAttributes = { 'aria-label': label };
    const options = Promise.all([component, this.loading.show()]).then(([loaded]) => ({
      component: loaded,
      componentProps,
      cssClass,
      htmlAttributes,
    }));
    try {
      const opened = await this.sheets.open(options);
      return opened?.sheet;
    } finally {
      await this.loading.dismiss();
    }
  }
}
