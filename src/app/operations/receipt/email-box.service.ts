import { inject, Injectable, type Type } from '@angular/core';
import { firstValueFrom, lastValueFrom, NEVER, type Observable } from 'rxjs';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionMemory } from '@session/session-memory';
import { fillText } from '@shared/helpers/fill-text';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
import { untilNavigation } from '@ui/page/until-navigation';

/** For the small cards with `qno-email-box`, which ask the bank to send a detail by e-mail. */
@Injectable({ providedIn: 'root' })
export class EmailBoxService {
  private readonly sheets = inject(SheetOpenerService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly untilNavigation = untilNavigation();
  /** Ends when the user leaves the page on which the card was opened. */
  private left?: Promise<undefined>;

  constructor() {
    inject(SessionMemory).include(this);
  }

  /** `label` is for screen readers. A tap outside closes the card. */
  async open(component: Type<unknown>, label: string, componentProps: Record<string, unknown>): Promise<void> {
    this.left = lastValueFrom(NEVER.pipe(this.untilNavigation()), { defaultValue: undefined });
    const htmlAttributes = { 'aria-label': label };
    await this.sheets.open({ id: 'modal-input', component, componentProps, htmlAttributes });
  }

  /**
   * Sends the request, then tells the user the outcome. `{value}` in the message is replaced by the address. Ends when
   * the user leaves the page: the outcome then follows as a short notice.
   */
  async send(
    request: Observable<unknown>,
    email: string,
    { title, message }: { readonly title: string; readonly message: string },
  ): Promise<void> {
    const text = fillText(message, { value: email });
    const sent = firstValueFrom(request);
    try {
      const answer = await Promise.race([sent, this.left]);
      if (answer) void this.alertService.dialogShow({ title, message: text, type: AlertType.success });
      else void this.notify(sent, text.replaceAll('<br>', ' '));
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    }
  }

  /** On another page. A dialog would remove that page's loading overlay. */
  private async notify(sent: Promise<unknown>, message: string): Promise<void> {
    try {
      await sent;
      await this.alertService.toastShow({ message, type: AlertType.success });
    } catch (failure) {
      if (!(await this.globalHandle.handleError(failure))) return;
      await this.alertService.toastShow({ ...MESSAGE_TOAST.detailShareError, type: AlertType.warning });
    }
  }
}
