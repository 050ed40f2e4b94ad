/*
 * Checks that a draw goes out only if the user is still on the page, in a live session, when the
 * face check is answered. Each case starts `send`, waits until it listens for the face check,
 * makes one thing happen, then lets the check succeed and counts the calls to `saveLine`.
 */
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { of, Subject } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { LineTurnService } from '@bank/credit/line-turn.service';
import { CustomerService } from '@bank/customer/customer.service';
import { DuplicatedService } from '@operations/confirm-sheet/duplicated.service';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { SessionEndService } from '@session/session-end.service';
import { Visit } from '@ui/page/visit';
import type { Draw } from '../draw';
import { SendDrawService } from './send-draw.service';

/**
 * Holds just the fields that `send` works with; the cast covers the rest.
 */
const draw = {
  form: { amount: 5000, chargeAccount: 'A' },
  creditNumber: '1',
  selectedChargeAccount: { identifier: '200-1' },
} as Draw;

it.each([
  ['the user is there', () => undefined, 1],
  ['the page is left', ({ visit }: { visit: Visit }) => visit.end(), 0],
  ['the session has ended', ({ ended$ }: { ended$: Subject<void> }) => ended$.next(), 0],
])('sends the draw after the selfie only while the page is shown: %s', async (_when, happen, sent) => {
  // A Subject keeps the face check open until the test answers it, which leaves room for the event
  // in between.
  const validation = new Subject<ApiAnswer<unknown>>();
  const ended$ = new Subject<void>();
  const saveLine = vi.fn(() => of({ trackingId: '1', data: {} }));
  TestBed.configureTestingModule({
    providers: [
      SendDrawService,
      provideIonicAngular(),
      provideStore(),
      { provide: CustomerService, useValue: { biometricValidation: () => validation } },
      { provide: LineTurnService, useValue: { saveLine } },
      { provide: DuplicatedService, useValue: { markOutcome: async () => undefined } },
      { provide: ReceiptOpenerService, useValue: { open: async () => undefined } },
      { provide: SessionEndService, useValue: { ended$ } },
      {
        provide: EncryptionService,
        useValue: { decryptData: async () => ({ id: '1002', numberDocument: '40000002' }) },
      },
    ],
  });
  const visit = new Visit();
  visit.begin();
  const face = { imageQuality: 'image', templateSelfie: 'template' };
  const sending = TestBed.inject(SendDrawService).send(draw, face, { visit, release: () => undefined });
  // `send` first awaits the decrypted customer. A Subject doesn't replay, so an answer emitted
  // before the subscription would be lost and `sending` would never settle.
  await vi.waitFor(() => expect(validation.observed).toBe(true));
  happen({ visit, ended$ });
  // An answer with null data still counts as a passed check, because `send` tests the answer
  // itself.
  validation.next({ trackingId: '1', data: null });
  await sending;
  expect(saveLine).toHaveBeenCalledTimes(sent);
});
