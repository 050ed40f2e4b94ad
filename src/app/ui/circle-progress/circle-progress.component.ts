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

  beginCount(): void {
    clearInterval(this.ticker);
    this.step.set(0);
    this.ticker = setInterval(() => this.tick(), STEP_MS);
  }

  private tick(): void {
    const left = this.time() - this.step();
    this.counting.set(left > 0);
    if (left > 0) {
      this.step.update((step) => step + 1);
      const seconds = Math.floor((left - 1) / 10);
      if (seconds < Math.floor(left / 10)) this.countValue.emit(seconds);
    } else {
      clearInterval(this.ticker);
      this.countFinish.emit(true);
    }
  }

  ngOnDestroy(): void {
    clearInterval(this.ticker);
  }
}
