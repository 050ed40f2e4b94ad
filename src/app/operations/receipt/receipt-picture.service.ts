import { inject, Injectable } from '@angular/core';
import { finalize, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { ReceiptImage } from '@bank/operation';
import { PhoneSharingService } from '@phone/phone-sharing.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { untilNavigation } from '@ui/page/until-navigation';

/** Shares the bank's picture of a receipt. */
@Injectable({ providedIn: 'root' })
export class ReceiptPictureService {
  private readonly sharing = inject(PhoneSharingService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly untilNavigation = untilNavigation();

  /**
   * `name` is the file name without its extension. There is no request when the bank has left out what it needs: then
   * the user reads that it failed. Nothing is shared after the user has gone to another page. The loading overlay is
   * hidden first, because the phone's dialog doesn't always report when it closes.
   */
  async share(request: Observable<ApiAnswer<ReceiptImage>> | undefined, name: string | number = ''): Promise<void> {
    // On a slow phone, a second tap may come before the overlay is shown.
    if (this.loading.isLoading) return;
    if (!request) return void this.globalHandle.handleError({}, true);
    await this.loading.show();
    request
      .pipe(
        this.untilNavigation(),
        finalize(() => void this.loading.dismiss()),
      )
      .subscribe({
        next: ({ data }) => void this.shareFile(`${name}.jpeg`, data.imgBase64),
        error: (failure: unknown) => void this.globalHandle.handleError(failure, true),
      });
  }

  private async shareFile(name: string, content: string): Promise<void> {
    try {
      await this.sharing.shareFile({ name, content, type: 'image/jpeg' });
    } catch {
      await this.alertService.toastShow({ ...MESSAGE_TOAST.receiptShareError, type: AlertType.warning });
    }
  }
}
