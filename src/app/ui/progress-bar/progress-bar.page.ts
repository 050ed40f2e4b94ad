import { Component, DestroyRef, effect, ElementRef, inject, input, output, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, fromEvent } from 'rxjs';
import { PhoneAppService } from '@phone/phone-app.service';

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
  /** When the reserved rate arrived. Each new value restarts the countdown. */
  readonly currentDate = input<Date>();
  /** True when the time ended while the page was shown, false when it ended before the user came back. */
  readonly qnoTimerEnded = output<boolean>();

  protected readonly time = signal('05:00 min');
  protected readonly fill = signal(0);
  protected readonly lastMinute = signal(false);

  private expires?: number;
  /** Runs only while the page is shown. */
  private tick?: ReturnType<typeof setInterval>;

  constructor() {
    effect(() => {
      const start = this.currentDate();
      untracked(() => this.start(start));
    });

    const listening = inject(PhoneAppService).onActiveChange((isActive) => {
      if (isActive && this.tick) this.run();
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
    on('ionViewWillEnter').subscribe(() => !this.tick && this.run());
  }

  private start(date: Date | undefined): void {
    if (!date) return;
    this.expires = date.getTime() + this.durationTime() * MINUTE;
    this.run();
  }

  /** The first look at the clock shows what has ended while the user was away. */
  private run(): void {
    this.stop();
    this.tick = setInterval(() => this.count(true), SECOND);
    this.count(false);
  }

  private stop(): void {
    clearInterval(this.tick);
    this.tick = undefined;
  }

  /** Timers stop in the background and on a busy phone, so the clock tells what is left. */
  private count(onScreen: boolean): void {
    if (this.expires === undefined) return;
    const duration = this.durationTime() * 60;
    const left = Math.round((this.expires - Date.now()) / SECOND);
    // More time than the bank ever gives means that the clock was set back. The rate counts as expired.
    const seconds = left > duration + 60 ? 0 : Math.max(left, 0);
    const two = (value: number) => `${Math.floor(value)}`.padStart(2, '0');
    this.time.set(`${two(seconds / 60)}:${two(seconds % 60)} min`);
    this.fill.set(seconds / duration);
    this.lastMinute.set(seconds < 60);
    if (seconds === 0) this.end(onScreen);
  }

  private end(onScreen: boolean): void {
    this.stop();
    this.expires = undefined;
    this.qnoTimerEnded.emit(onScreen);
  }
}
