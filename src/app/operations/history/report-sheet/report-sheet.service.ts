import { inject, Injectable, type Type } from '@angular/core';
import { PlatformService } from '@phone/platform.service';
import { BottomSheetService } from '../../bottom-sheet/bottom-sheet.service';

/** Height of a sheet with four lines of filters, in pixels. */
const TRANSFER_SHARE_MODAL_SIZE = 436;
/** Below this width, some lines wrap. */
const NARROW_WIDTH = 362;
const WRAPPED_LINES_HEIGHT = 33.6;

/** Opens a sheet with `qno-report-sheet`. */
@Injectable({ providedIn: 'root' })
export class ReportSheetService {
  private readonly sheets = inject(BottomSheetService);
  private readonly platform = inject(PlatformService);

  async open(
    component: Type<unknown>,
    props: Record<string, unknown>,
    height = TRANSFER_SHARE_MODAL_SIZE,
  ): Promise<void> {
    const content = height + (this.platform.width() < NARROW_WIDTH ? WRAPPED_LINES_HEIGHT : 0);
    await this.sheets.open(component, props, { label: 'Compartir', content });
  }
}
