import { Component, computed, input, numberAttribute, type OnDestroy, output, signal } from '@angular/core';

const STEP_MS = 100;

/** A ring that fills during a countdown, with the content in its middle. The parent starts each countdown. */
@Component({
  selector: 'qno-circle-progress',
  template: `
    <svg viewBox="-1 -1 34 34" [style.width]="size()" aria-hidden="true">
      <circle class="track" cx="16" cy="16" r="15.9155" />
      <!-- The circle's circumference is 100 units, as are the dash and the gap after it. -->
      <circle
        class="arc"
        cx="16"
        cy="16"
        r="15.9155"
        [style.stroke-dashoffset]="offset()"
        [class.hidden]="!counting()"
      />
      <circle class="start" cx="32" cy="16" r="0.5" />
    </svg>
    <div class="middle"><ng-content /></div>
  `,
  styleUrl: './circle-progress.component.css',
  host: { '[style.margin]': 'margin()' },
})
export class CircleProgressComponent implements OnDestroy {
  /** Length of the countdown, in steps of 100 ms. */
  readonly time = input.required({ transform: numberAttribute });
  readonly size = input('100px');
  readonly margin = input('20px');
  /** Emits the remaining whole seconds, once a second. */
  readonly countValue = output<number>();
  readonly countFinish = output<boolean>();

  protected readonly counting = signal(false);
  private readonly step = signal(0);
  protected readonly offset = computed(() => 100 - (100 * this.step()) / this.time());
  private ticker?: ReturnType<typeof setInterval>;
  private began = 0;

  beginCount(): void {
    clearInterval(this.ticker);
    this.step.set(0);
    this.began = Date.now();
    this.ticker = setInterval(() => this.tick(), STEP_MS);
  }

  /** Timers stop in the background, so the phone's clock counts. */
  private tick(): void {
    const step = Math.floor((Date.now() - this.began) / STEP_MS);
    // A clock that was set back would stretch the countdown, so it ends.
    const isOver = step > this.time() || step < this.step();
    this.counting.set(!isOver);
    if (isOver) {
      clearInterval(this.ticker);
      this.countFinish.emit(true);
      return;
    }
    const seconds = this.secondsAt(step);
    const hasDropped = seconds < this.secondsAt(this.step());
    this.step.set(step);
    if (hasDropped) this.countValue.emit(seconds);
  }

  private secondsAt(step: number): number {
    return Math.floor((this.time() - step) / 10);
  }

  ngOnDestroy(): void {
    clearInterval(this.ticker);
  }
}
