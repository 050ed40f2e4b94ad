import { TestBed } from '@angular/core/testing';
import { PhoneAppService } from '@phone/phone-app.service';
import { ProgressBarPage } from './progress-bar.page';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

describe('exchange-rate validity bar', () => {
  let comeBack: () => void;
  const ends: boolean[] = [];

  function open(reservedAgo: number) {
    ends.length = 0;
    const fixture = TestBed.createComponent(ProgressBarPage);
    fixture.componentInstance.qnoTimerEnded.subscribe((status) => ends.push(status));
    fixture.componentRef.setInput('durationTime', 5);
    fixture.componentRef.setInput('currentDate', new Date(Date.now() - reservedAgo));
    fixture.detectChanges();
    const element = fixture.nativeElement as HTMLElement;
    const time = () => {
      fixture.detectChanges();
      return element.querySelector('b + b, [role=timer] b')?.textContent;
    };
    return { fixture, time };
  }

  beforeEach(() => {
    vi.useFakeTimers();
    const onActiveChange = (listener: (isActive: boolean) => void) => {
      comeBack = () => listener(true);
      return Promise.resolve(() => undefined);
    };
    TestBed.configureTestingModule({ providers: [{ provide: PhoneAppService, useValue: { onActiveChange } }] });
  });
  afterEach(() => vi.useRealTimers());

  it('counts down and reports the end once', () => {
    const { fixture, time } = open(0);
    expect(time()).toBe('05:00 min');
    vi.advanceTimersByTime(SECOND);
    expect(time()).toBe('04:59 min');
    // The phone was busy, and the timer stood still.
    vi.setSystemTime(Date.now() + MINUTE);
    vi.advanceTimersByTime(SECOND);
    expect(time()).toBe('03:58 min');
    vi.advanceTimersByTime(10 * MINUTE);
    expect(time()).toBe('00:00 min');
    expect(ends).toEqual([true]);

    fixture.componentRef.setInput('currentDate', new Date());
    fixture.detectChanges();
    expect(time()).toBe('05:00 min');
  });

  it.each([
    ['20 seconds after the end', 5 * MINUTE + 20 * SECOND, [false]],
    ['57 minutes after the end, when the clock face shows three minutes again', 62 * MINUTE, [false]],
    ['with two minutes left', 3 * MINUTE, []],
    ['after the clock was set back by two minutes', -2 * MINUTE, [false]],
  ])('on return from the background %s', (_, reservedAgo, expected) => {
    open(reservedAgo);
    comeBack();
    comeBack();
    expect(ends).toEqual(expected);
  });

  it('reports the end only when the user comes back to the page', () => {
    const { fixture, time } = open(0);
    const page = (fixture.nativeElement as HTMLElement).parentElement as HTMLElement;
    page.dispatchEvent(new Event('ionViewWillLeave'));
    vi.advanceTimersByTime(MINUTE);
    page.dispatchEvent(new Event('ionViewWillEnter'));
    vi.advanceTimersByTime(SECOND);
    expect(time()).toBe('03:59 min');

    page.dispatchEvent(new Event('ionViewWillLeave'));
    vi.advanceTimersByTime(10 * MINUTE);
    comeBack();
    expect(ends).toEqual([]);
    page.dispatchEvent(new Event('ionViewWillEnter'));
    expect(ends).toEqual([false]);
  });
});
