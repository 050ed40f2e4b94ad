import { Injectable } from '@angular/core';

/**
 * The time, which goes on when the phone's clock is set back. `performance.now()` alone is not enough, because it stops
 * while the phone sleeps.
 */
@Injectable({ providedIn: 'root' })
export class SteadyClock {
  private time = Date.now();
  private clock = this.time;
  private running = performance.now();

  /** Milliseconds since 1970. */
  now(): number {
    const clock = Date.now();
    const running = performance.now();
    this.time += Math.max(clock - this.clock, running - this.running);
    this.clock = clock;
    this.running = running;
    return this.time;
  }
}
