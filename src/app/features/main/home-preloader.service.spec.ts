import { TestBed } from '@angular/core/testing';
import { lastValueFrom, of, throwError } from 'rxjs';
import { HomePreloader } from './home-preloader.service';

it('goes on when a page can’t be loaded because the phone has lost its connection', async () => {
  const preloader = TestBed.inject(HomePreloader);
  preloader.start();
  const failed = preloader.preload({ path: 'main' }, () => throwError(() => new TypeError('Failed to fetch')));
  await expect(lastValueFrom(failed, { defaultValue: 'nothing' })).resolves.toBe('nothing');
});

it('loads the other pages one by one on phones that don’t tell when they are idle', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const preloader = TestBed.inject(HomePreloader);
  const loaded: string[] = [];
  for (let page = 1; page <= 137; page++) {
    preloader.preload({ path: `page-${page}` }, () => of(loaded.push(`page-${page}`))).subscribe();
  }
  preloader.startNext();
  await vi.advanceTimersByTimeAsync(3000);
  expect(loaded.length).toBeGreaterThan(3);
  expect(loaded.length).toBeLessThan(12);
});
