import { inject, Injectable, type Type } from '@angular/core';
import type { OverlayEventDetail } from '@ionic/core/components';
import { PlatformService } from '@phone/platform.service';
import { DataService } from '@session/data.service';
import { GlobalHelper } from '@shared/helpers/global.helper';
import { LoadingService } from '@ui/dialogs/loading.service';
import { type OpenSheet, SheetOpenerService } from '@ui/dialogs/sheet-opener.service';

/** Height of the status bar on iPhones, in pixels. */
const IOS_BAR = 47;
/** Ionic's free space above a sheet, in pixels. */
const TOP_GAP = 10;
/** Large text makes a sheet higher, up to this share of the window. The keyboard needs the rest. */
const ABOVE_KEYBOARD = 0.55;

interface SheetLook {
  /** Name of the sheet, for screen readers. */
  readonly label: string;
  /** Height of the content. */
  readonly content: number;
  /** Height of a second step. Use `setCurrentBreakpoint` to change to it. */
  readonly nextContent?: number;
  /** Height to divide the content's height by, if it isn't the window's. */
  readonly window?: number;
}

/** Opens a sheet at the bottom, as high as its content. The user can close it by pulling it down. */
@Injectable({ providedIn: 'root' })
export class BottomSheetService {
  private readonly sheets = inject(SheetOpenerService);
  private readonly platform = inject(PlatformService);
  private readonly dataService = inject(DataService);
  private readonly loading = inject(LoadingService);

  /** Height of the window when the app started. Now it may be smaller because of the keyboard. */
  get windowHeight(): number {
    return this.dataService.deviceHeight ?? this.platform.height();
  }

  /** Converts the height of the content to a share of the window. Larger text needs a higher sheet. */
  breakpoint(content: number, window = this.windowHeight): number {
    const usable = window - (this.platform.ios ? IOS_BAR : 0);
    const share = content / usable + 0.02;
    return GlobalHelper.roundedToFixed(
      Math.max(share, Math.min(share * this.platform.textGrowth(), ABOVE_KEYBOARD)),
      4,
    );
  }

  /** Answers when the sheet starts to close. There is no `data` when the user pulled it down, or when it didn't open. */
  async open<Result>(
    component: Type<unknown>,
    componentProps: Record<string, unknown>,
    look: SheetLook,
  ): Promise<OverlayEventDetail<Result>> {
    const breakpoint = this.breakpoint(look.content, look.window);
    const next = look.nextContent ? [this.breakpoint(look.nextContent, look.window)] : [];
    const options = {
      component,
      componentProps,
      cssClass: 'custom-modal',
      breakpoints: [0, ...next, breakpoint].sort(),
      initialBreakpoint: breakpoint,
      expandToScroll: false,
      htmlAttributes: { 'aria-label': look.label },
    };
    let opened: OpenSheet<Result> | undefined;
    try {
      opened = await this.sheets.open<Result>(options, async ({ style }) => {
        // In pixels, so that the sheet keeps its height when the keyboard makes the window smaller.
        style.setProperty('--height', `${this.windowHeight - TOP_GAP}px`);
        style.setProperty('--max-height', 'none');
        await this.loading.dismiss();
      });
    } finally {
      if (!opened) await this.loading.dismiss();
    }
    return opened?.closing ?? {};
  }
}
