import { inject, Injectable, type Type } from '@angular/core';
import type { OverlayEventDetail } from '@ionic/core/components';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { BottomSheetService } from '../bottom-sheet/bottom-sheet.service';

/** Heights in pixels. */
const PASSWORD = 210;
const PASSWORD_AND_NOTE = 282;
const PASSWORD_AND_CODE = 322;
/** With a note instead of the code's field, the sheet is lower: the window is then counted as higher. */
const NO_CODE_FIELD = 110;

/** Gives the height of the content, and the height of the window that it is divided by. */
type SizeRule = (hasDigitalToken: boolean, window: number) => readonly [content: number, window: number];

export const PASSWORD_ONLY: SizeRule = (_hasDigitalToken, window) => [PASSWORD, window];
export const WITH_CODE: SizeRule = (hasDigitalToken, window) => [
  PASSWORD_AND_CODE,
  hasDigitalToken ? window + NO_CODE_FIELD : window,
];
export const transferSize =
  (kind: 'OWN' | 'QNO' | 'OTHER'): SizeRule =>
  (hasDigitalToken, window) => [
    kind === 'OWN' ? PASSWORD : hasDigitalToken ? PASSWORD_AND_NOTE : PASSWORD_AND_CODE,
    window,
  ];

/** Opens the sheets that confirm an operation. Only one can be open, so that two quick taps never make two payments. */
@Injectable({ providedIn: 'root' })
export class ConfirmSheetService {
  private readonly sheets = inject(BottomSheetService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly loading = inject(LoadingService);
  private isOpen = false;

  /**
   * Answers when the sheet starts to close. There is no `data` when the user closed it without confirming, or when
   * another sheet was already open.
   */
  async open<Result>(
    component: Type<unknown>,
    props: Record<string, unknown>,
    sizeOf: SizeRule,
  ): Promise<OverlayEventDetail<Result>> {
    if (this.isOpen) {
      await this.loading.dismiss();
      return {};
    }
    this.isOpen = true;
    try {
      const hasDigitalToken = await this.digitalToken.isOwnToken();
      const [content, window] = sizeOf(hasDigitalToken, this.sheets.windowHeight);
      const look = { label: 'Confirma tu operación', content, window };
      return await this.sheets.open<Result>(component, { ...props, hasDigitalToken }, look);
    } finally {
      this.isOpen = false;
    }
  }
}
