import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { ReceiptImage } from '@bank/operation';
import { PhoneSharingService } from '@phone/phone-sharing.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { ReceiptPictureService } from './receipt-picture.service';

it('shares the picture once after a double tap, and tells the user when the phone has no room for it', async () => {
  const toastShow = vi.fn();
  const loading = {
    isLoading: false,
    show: async () => void (loading.isLoading = true),
    dismiss: async () => void (loading.isLoading = false),
  };
  const sharing = { shareFile: vi.fn().mockRejectedValue(new Error('No space left')) };
  TestBed.configureTestingModule({
    providers: [
      { provide: PhoneSharingService, useValue: sharing },
      { provide: AlertService, useValue: { toastShow } },
      { provide: LoadingService, useValue: loading },
      { provide: GlobalHandleService, useValue: {} },
    ],
  });
  const pictures = TestBed.inject(ReceiptPictureService);
  const picture = of({ data: { imgBase64: '' } } as ApiAnswer<ReceiptImage>);
  await Promise.all([pictures.share(picture, 1), pictures.share(picture, 1)]);
  await vi.waitFor(() => expect(toastShow).toHaveBeenCalled());
  expect(sharing.shareFile).toHaveBeenCalledOnce();
});
