import { inject, Injectable } from '@angular/core';
import { finalize, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { ReceiptImage } from '@bank/operation';
import { PhoneSharingService } from '@phone/phone-sharing.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { LoadingService } from '@ui/dialogs/loading.service';

/** Hands the bank's picture of a receipt to the phone's other apps. */
@Injectable({ providedIn: 'root' })
export class ReceiptPictureService {
  private readonly sharing = inject(PhoneSharingService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);

  /**
   * `name` is the file's, without its ending. Have the request end when its page is left: nothing is shared then. The
   * overlay is down before the phone's dialog comes up, which does not always tell that it is gone.
   */
  async share(request: Observable<ApiAnswer<ReceiptImage>>, name: string | number): Promise<void> {
    await this.loading.show();
    request.pipe(finalize(() => void this.loading.dismiss())).subscribe({
      next: ({ data }) =>
        void this.sharing.shareFile({ name: `${name}.jpeg`, content: data.imgBase64, type: 'image/jpeg' }),
      error: (failure: unknown) => void this.globalHandle.handleError(failure, true),
    });
  }
}
