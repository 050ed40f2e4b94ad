import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { StorageService } from '@phone/storage/storage.service';
import { MainGeneralService } from '@session/main-general.service';
import { MemoryStorage } from '@session/session.testing';
import { TimerScreenPage } from './timer-screen.page';

afterEach(() => vi.useRealTimers());

it.each([
  ['opens the receipt after five seconds', 'main/receipt', { token: 'a' }, ['main/receipt']],
  ['opens nothing after a sign-out', 'main/receipt', undefined, []],
  ['stays when no flow led here', undefined, { token: 'a' }, []],
])('%s', async (_what, target, token, opened) => {
  vi.useFakeTimers();
  const storage = new MemoryStorage();
  const open = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: StorageService, useValue: storage },
      { provide: ReceiptOpenerService, useValue: { open } },
    ],
  });
  const fixture = TestBed.createComponent(TimerScreenPage);
  const shown: unknown[] = [];
  for (let second = 0; second < 5; second++) {
    fixture.detectChanges();
    shown.push(/\d+ \w+/.exec(fixture.nativeElement.textContent)?.[0]);
    if (second === 4) {
      // A flow or a sign-out may set it this late.
      TestBed.inject(MainGeneralService).timerScreenRedirection = target;
      storage.values.set('token', token);
      expect(open).not.toHaveBeenCalled();
    }
    await vi.advanceTimersByTimeAsync(1000);
  }
  expect(shown).toEqual(['5 segundos', '4 segundos', '3 segundos', '2 segundos', '1 segundo']);
  expect(open.mock.calls.flat()).toEqual(opened);
});
