import { inject, Injectable, type Type } from '@angular/core';
import type { OverlayEventDetail } from '@ionic/core/components';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { SessionMemory } from '@session/session-memory';
import { LoadingService } from '@ui/dialogs/loading.service';
import { BottomSheetService } from '../bottom-sheet/bottom-sheet.service';

/** Heights of the content in pixels: the password alone, with the note about the digital token, with a code's field. */
export const SHEET_CONTENT = { password: 210, note: 282, code: 322 } as const;

/** With a note instead of the code's field, the sheet is lower: the window is then counted as higher. */
const NO_CODE_FIELD = 110;

interface SheetSize {
  readonly content: number;
  /** Height of the window, if it was measured before. */
  readonly window?: number;
}

/** Opens the sheets that confirm an operation. Only one can be open, so that two quick taps never make two payments. */
@Injectable({ providedIn: 'root' })
export class ConfirmSheetService {
  private readonly sheets = inject(BottomSheetService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly loading = inject(LoadingService);
  private isOpen = false;

  constructor() {
    inject(SessionMemory).include(this);
  }

  /**
   * Answers when the sheet starts to close. There is no `data` when the user closed it without confirming, or when
   * another sheet was already open.
   */
  async open<Result>(
    component: Type<unknown>,
    props: Record<string, unknown>,
    size: SheetSize,
  ): Promise<OverlayEventDetail<Result>> {
    if (this.isOpen) {
      await this.loading.dismiss();
      return {};
    }
    this.isOpen = true;
    try {
      return await this.sheets.open<Result>(component, props, { label: 'Confirma tu operación', ...size });
    } finally {
      this.isOpen = false;
    }
  }

  /** For operations that always need a token code. A phone that is the token makes it itself. */
  async openWithCode<Result>(
    component: Type<unknown>,
    props: Record<string, unknown>,
    height: number,
  ): Promise<OverlayEventDetail<Result>> {
    const hasDigitalToken = await this.digitalToken.isOwnToken();
    const window = hasDigitalToken ? height + NO_CODE_FIELD : height;
    return this.open(component, { ...props, hasDigitalToken }, { content: SHEET_CONTENT.code, window });
  }
}
