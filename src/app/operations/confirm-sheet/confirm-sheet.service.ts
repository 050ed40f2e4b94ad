import { inject, Injectable, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { PlatformService } from '@phone/platform.service';
import { DataService } from '@session/data.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHelper } from '@shared/helpers/global.helper';
import { LoadingService } from '@ui/dialogs/loading.service';

/** Pixels that iPhones take off a window for their status bar. */
const IOS_BAR = 47;
/** Ionic leaves this much of the window free above a sheet. */
const TOP_GAP = 10;
const PASSWORD = 210;
const PASSWORD_AND_NOTE = 282;
const PASSWORD_AND_CODE = 322;
/** By so much the window counts as taller when a note stands in place of the code's field: the sheet gets lower. */
const NO_CODE_FIELD = 110;

/** Height of what a sheet shows, and of the window that it is measured against. */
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

/** Opens the sheets that confirm an operation. */
@Injectable({ providedIn: 'root' })
export class ConfirmSheetService {
  private readonly modals = inject(ModalController);
  private readonly platform = inject(PlatformService);
  private readonly dataService = inject(DataService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly loading = inject(LoadingService);

  /** Answers when the sheet starts to close; without `data` when the user pulled it down. */
  async open<Result>(component: Type<unknown>, props: Record<string, unknown>, sizeOf: SizeRule) {
    const hasDigitalToken = await this.digitalToken.isOwnToken();
    // The window of the app's start: now the keyboard may cover a part of it.
    const height = this.dataService.deviceHeight ?? this.platform.height();
    const [content, window] = sizeOf(hasDigitalToken, height);
    const usable = window - (this.platform.ios ? IOS_BAR : 0);
    const breakpoint = GlobalHelper.roundedToFixed(content / usable + 0.02, 4);
    const sheet = await this.modals.create({
      component,
      componentProps: { ...props, hasDigitalToken },
      cssClass: 'custom-modal',
      breakpoints: [0, breakpoint],
      initialBreakpoint: breakpoint,
      expandToScroll: false,
      htmlAttributes: { 'aria-label': 'Confirma tu operación' },
    });
    // In pixels, so that the sheet stays as high as its fields need when the keyboard shrinks the window.
    sheet.style.setProperty('--height', `${height - TOP_GAP}px`);
    sheet.style.setProperty('--max-height', 'none');
    const closing = sheet.onWillDismiss<Result>();
    await this.loading.dismiss();
    await sheet.present();
    return closing;
  }
}
