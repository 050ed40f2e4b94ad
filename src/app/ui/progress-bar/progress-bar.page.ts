import { Component, DestroyRef, effect, ElementRef, inject, input, output, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, fromEvent } from 'rxjs';
import { PhoneAppService } from '@phone/phone-app.service';
import { DateHelper, type DateValue } from '@shared/helpers/date.helper';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** Shows a reserved exchange rate and how long it is still valid. */
@Component({
  selector: 'qno-progress-bar',
  templateUrl: './progress-bar.page.html',
  styleUrl: './progress-bar.page.css',
})
export class ProgressBarPage {
  readonly exchangeRate = input<string | number>();
  /** For how many minutes from `currentDate` the rate is valid. */
  readonly durationTime = input(0);
  /** When the rate was reserved. Each new value restarts the countdown. */
  readonly currentDate = input<DateValue>();
  /** True when the time ended while the page was shown, false when it ended before the user came back. */
  readonly qnoTimerEnded = output<boolean>();

  protected readonly time = signal('05:00 min');
  protected readonly fill = signal(0);
  protected readonly lastMinute = signal(false);

  private expires?: number;
  private remaining = 0;
  /** Runs only while the page is shown. */
  private tick?: ReturnType<typeof setInterval>;

  constructor() {
    effect(() => {
      const start = this.currentDate();
      untracked(() => this.start(start));
    });

    const listening = inject(PhoneAppService).onActiveChange((isActive) => {
      if (isActive && this.tick) this.comeBack();
    });
    inject(DestroyRef).onDestroy(() => {
      this.stop();
      void listening.then((stop) => stop());
    });

    const { nativeElement: bar } = inject<ElementRef<HTMLElement>>(ElementRef);
    // The page still exists below the next one, where the end of a rate must not open anything.
    const on = (event: string) =>
      fromEvent(document, event, { capture: true }).pipe(
        filter(({ target }) => (target as Element).contains(bar)),
        takeUntilDestroyed(),
      );
    on('ionViewWillLeave').subscribe(() => this.stop());
    on('ionViewWillEnter').subscribe(() => !this.tick && this.comeBack());
  }

  private start(date: DateValue): void {
    this.lastMinute.set(false);
    if (!date) return;
    const start = new Date(typeof date === 'string' ? DateHelper.dateToString(date) : date);
    this.expires = start.getTime() + this.durationTime() * MINUTE;
    this.remaining = this.expires - Date.now();
    this.run();
  }

  private run(): void {
    this.stop();
    this.tick = setInterval(() => this.count(), SECOND);
  }

  private stop(): void {
    clearInterval(this.tick);
    this.tick = undefined;
  }

  private count(): void {
    this.remaining -= SECOND;
    const { minutes, seconds } = clock(this.remaining);
    const two = (value: number) => `${value}`.padStart(2, '0');
    this.time.set(`${two(minutes)}:${two(seconds)} min`);
    this.fill.set((minutes * 60 + seconds) / (this.durationTime() * 60));
    if (minutes > 0) return;
    this.lastMinute.set(true);
    if (seconds === 0) this.end(true);
  }

  /** Timers stop in the background, so the remaining time is calculated from the phone's clock. */
  private comeBack(): void {
    if (this.expires === undefined) return;
    this.remaining = this.expires - Date.now();
    // More time than the bank ever gives means that the phone's clock is wrong. The rate counts as expired.
    if (this.remaining <= 0 || clock(this.remaining).minutes > 5) this.end(false);
    else this.run();
  }

  private end(onScreen: boolean): void {
    this.stop();
    this.expires = undefined;
    this.fill.set(0);
    this.qnoTimerEnded.emit(onScreen);
  }
}

/** Minutes and seconds as a clock shows them. Below zero it continues at 59:59. */
function clock(remaining: number): { readonly minutes: number; readonly seconds: number } {
  const face = (value: number) => ((Math.floor(value) % 60) + 60) % 60;
  return { minutes: face(remaining / MINUTE), seconds: face(remaining / SECOND) };
}
