import { inject, Injectable, type Type } from '@angular/core';
import { firstValueFrom, type Observable } from 'rxjs';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { fillText } from '@shared/helpers/fill-text';
import { AlertType } from '@shared/texts/alert.types';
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

  /** `label` is for screen readers. A tap outside closes the card. */
  async open(component: Type<unknown>, label: string, componentProps: Record<string, unknown>): Promise<void> {
    const htmlAttributes = { 'aria-label': label };
    await this.sheets.open({ id: 'modal-input', component, componentProps, htmlAttributes });
  }

  /** Sends the request, then tells the user the outcome. `{value}` in the message is replaced by the address. */
  async send(
    request: Observable<unknown>,
    email: string,
    { title, message }: { readonly title: string; readonly message: string },
  ): Promise<void> {
    try {
      const answer = await firstValueFrom(request.pipe(this.untilNavigation()), { defaultValue: undefined });
      if (!answer) return;
      const text = fillText(message, { value: email });
      void this.alertService.dialogShow({ title, message: text, type: AlertType.success });
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    }
  }
}
