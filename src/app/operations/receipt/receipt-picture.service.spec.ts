import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { ReceiptImage } from '@bank/operation';
import { PhoneSharingService } from '@phone/phone-sharing.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { ReceiptPictureService } from './receipt-picture.service';

it('tells the user when the phone has no room for the picture', async () => {
  const toastShow = vi.fn();
  const loading = { show: async () => undefined, dismiss: async () => undefined };
  const sharing = { shareFile: () => Promise.reject(new Error('No space left')) };
  TestBed.configureTestingModule({
    providers: [
      { provide: PhoneSharingService, useValue: sharing },
      { provide: AlertService, useValue: { toastShow } },
      { provide: LoadingService, useValue: loading },
      { provide: GlobalHandleService, useValue: {} },
    ],
  });
  await TestBed.inject(ReceiptPictureService).share(of({ data: { imgBase64: '' } } as ApiAnswer<ReceiptImage>), 1);
  await vi.waitFor(() => expect(toastShow).toHaveBeenCalledOnce());
});
