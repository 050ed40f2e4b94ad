import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { of, throwError } from 'rxjs';
import { TokenService } from '@bank/token/token.service';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { TokenGenerationBlockComponent } from './token-generation-block.component';

const code = (body: string, status = true) => of({ status, body, date: '' });

function open() {
  vi.useFakeTimers();
  const generateOTP = vi.fn().mockReturnValue(code('111111'));
  const warn = vi.fn().mockResolvedValue({});
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: TokenService, useValue: { generateOTP } },
      { provide: AlertService, useValue: { warn } },
    ],
  });
  const fixture = TestBed.createComponent(TokenGenerationBlockComponent);
  const after = (milliseconds: number) => {
    vi.advanceTimersByTime(milliseconds);
    fixture.detectChanges();
    const text = fixture.nativeElement.textContent;
    return [/\d{6}/.exec(text)?.[0], /\d+ segundos/.exec(text)?.[0]];
  };
  return { fixture, generateOTP, warn, after };
}

afterEach(() => vi.useRealTimers());

it('shows each code for a minute, with a countdown', () => {
  const { generateOTP, after } = open();
  expect(after(0)).toEqual(['111111', '60 segundos']);
  expect(after(100)).toEqual(['111111', '59 segundos']);
  generateOTP.mockReturnValue(code('222222'));
  expect(after(59_900)).toEqual(['111111', '0 segundos']);
  expect(after(100)).toEqual(['222222', '0 segundos']);
  expect(after(100)).toEqual(['222222', '59 segundos']);
});

it.each([
  ['the app was in the background, where timers stand still', 120_000],
  ['the phone’s clock was set back', -120_000],
])('replaces a code after %s', (_what, change) => {
  const { generateOTP, after } = open();
  after(5000);
  generateOTP.mockReturnValue(code('222222'));
  vi.setSystemTime(Date.now() + change);
  expect(after(100)[0]).toBe('222222');
});

it.each([
  ['refuses', code('333333', false)],
  ['fails', throwError(() => new Error('No plugin'))],
])('shows a dialog and stops when the phone %s to make a code', (_, answer) => {
  const { generateOTP, warn, after } = open();
  after(0);
  generateOTP.mockReturnValue(answer);
  expect(after(60_100)).toEqual(['000000', '0 segundos']);
  after(120_000);
  expect(generateOTP).toHaveBeenCalledTimes(2);
  expect(warn).toHaveBeenCalledExactlyOnceWith(MESSAGE_SESSION.unexpectedError);
});

it('asks for no more codes after it is closed', () => {
  const { fixture, generateOTP, after } = open();
  after(0);
  fixture.destroy();
  vi.advanceTimersByTime(120_000);
  expect(generateOTP).toHaveBeenCalledOnce();
});
