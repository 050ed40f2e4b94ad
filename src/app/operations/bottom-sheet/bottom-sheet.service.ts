import { inject, Injectable, type Type } from '@angular/core';
import { Router } from '@angular/router';
import { ModalController } from '@ionic/angular/modal-controller';
import type { OverlayEventDetail } from '@ionic/core/components';
import { PlatformService } from '@phone/platform.service';
import { DataService } from '@session/data.service';
import { GlobalHelper } from '@shared/helpers/global.helper';
import { LoadingService } from '@ui/dialogs/loading.service';

/** Pixels that iPhones take off a window for their status bar. */
const IOS_BAR = 47;
/** Ionic leaves this much of the window free above a sheet. */
const TOP_GAP = 10;

interface SheetLook {
  /** What the sheet is, for screen readers. */
  readonly label: string;
  /** Height of what the sheet shows. */
  readonly content: number;
  /** Height of a further step, to which the sheet then moves with `setCurrentBreakpoint`. */
  readonly nextContent?: number;
  /** Height that the content is measured against, if it isn't the window's. */
  readonly window?: number;
}

/** Opens a low sheet that stands as high as its content and that the user can pull down. */
@Injectable({ providedIn: 'root' })
export class BottomSheetService {
  private readonly modals = inject(ModalController);
  private readonly platform = inject(PlatformService);
  private readonly dataService = inject(DataService);
  private readonly loading = inject(LoadingService);
  private readonly router = inject(Router);

  /** The window of the app's start: now the keyboard may cover a part of it. */
  get windowHeight(): number {
    return this.dataService.deviceHeight ?? this.platform.height();
  }

  /** Part of the window that a sheet takes for so many pixels of content. */
  breakpoint(content: number, window = this.windowHeight): number {
    const usable = window - (this.platform.ios ? IOS_BAR : 0);
    return GlobalHelper.roundedToFixed(content / usable + 0.02, 4);
  }

  /** Answers when the sheet starts to close; without `data` when the user pulled it down. */
  async open<Result>(
    component: Type<unknown>,
    componentProps: Record<string, unknown>,
    look: SheetLook,
  ): Promise<OverlayEventDetail<Result>> {
    const page = this.router.url;
    const breakpoint = this.breakpoint(look.content, look.window);
    const next = look.nextContent ? [this.breakpoint(look.nextContent, look.window)] : [];
    const sheet = await this.modals.create({
      component,
      componentProps,
      cssClass: 'custom-modal',
      breakpoints: [0, ...next, breakpoint].sort(),
      initialBreakpoint: breakpoint,
      expandToScroll: false,
      htmlAttributes: { 'aria-label': look.label },
    });
    // In pixels, so that the sheet stays as high as its fields need when the keyboard shrinks the window.
    sheet.style.setProperty('--height', `${this.windowHeight - TOP_GAP}px`);
    sheet.style.setProperty('--max-height', 'none');
    const closing = sheet.onWillDismiss<Result>();
    await this.loading.dismiss();
    // The user may have gone back while the sheet was being made.
    if (this.router.currentNavigation() || this.router.url !== page) {
      sheet.remove();
      return {};
    }
    await sheet.present();
    return closing;
  }
}
