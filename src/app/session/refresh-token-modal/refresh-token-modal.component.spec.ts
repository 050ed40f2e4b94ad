import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { LoadingService } from '@ui/dialogs/loading.service';
import { SessionEndService } from '../session-end.service';
import { type Renewal, SessionRenewalService } from '../session-renewal.service';
import { RefreshTokenModalComponent } from './refresh-token-modal.component';

const nothing = async () => undefined;

function open(outcome: Renewal = 'renewed') {
  vi.useFakeTimers();
  const signOut = vi.fn(nothing);
  const dismiss = vi.fn(() => Promise.reject(new Error('closed already')));
  TestBed.configureTestingModule({
    providers: [
      { provide: SessionRenewalService, useValue: { renew: async () => outcome } },
      { provide: SessionEndService, useValue: { signOut } },
      { provide: ModalController, useValue: { dismiss } },
    ],
  });
  TestBed.overrideProvider(LoadingService, { useValue: { show: nothing, dismiss: nothing } });
  const fixture = TestBed.createComponent(RefreshTokenModalComponent);
  fixture.componentRef.setInput('timer', 3);
  fixture.detectChanges();
  const tap = async (label: string) => {
    const buttons: HTMLElement[] = [...fixture.nativeElement.querySelectorAll('ion-button, button')];
    buttons.find(({ textContent }) => textContent.includes(label))?.click();
    await vi.advanceTimersByTimeAsync(0);
  };
  return { fixture, signOut, dismiss, tap };
}

afterEach(() => vi.useRealTimers());

it('signs out once when the user does not answer, and never after it is closed', async () => {
  const { fixture, signOut } = open();
  await vi.advanceTimersByTimeAsync(2999);
  expect(signOut).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(5000);
  expect(signOut).toHaveBeenCalledOnce();

  TestBed.resetTestingModule();
  const closed = open();
  closed.fixture.destroy();
  await vi.advanceTimersByTimeAsync(5000);
  expect(closed.signOut).not.toHaveBeenCalled();
  fixture.destroy();
});

it.each<[Renewal, closes: number, signsOut: number]>([
  ['renewed', 1, 0],
  ['refused', 0, 1],
  ['late', 1, 0],
])('closes or signs out, depending on the renewal: %s', async (outcome, closes, signsOut) => {
  const { signOut, dismiss, tap } = open(outcome);
  await tap('Continuar');
  await vi.advanceTimersByTimeAsync(5000);
  expect([dismiss.mock.calls.length, signOut.mock.calls.length]).toEqual([closes, signsOut]);
});
