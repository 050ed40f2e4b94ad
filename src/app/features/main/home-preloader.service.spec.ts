import { TestBed } from '@angular/core/testing';
import { lastValueFrom, throwError } from 'rxjs';
import { HomePreloader } from './home-preloader.service';

it('goes on when a page can’t be loaded because the phone has lost its connection', async () => {
  const preloader = TestBed.inject(HomePreloader);
  preloader.start();
  const failed = preloader.preload({ path: 'main' }, () => throwError(() => new TypeError('Failed to fetch')));
  await expect(lastValueFrom(failed, { defaultValue: 'nothing' })).resolves.toBe('nothing');
});
