import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { LoadingService } from './loading.service';

it.each([
  ['dismiss', 0],
  ['show', 1],
  ['show show', 1],
  ['show show dismiss', 0],
  ['show dismiss show', 1],
  ['show dismiss show dismiss', 0],
])('after the quick calls "%s", %i overlay is shown', async (calls, left) => {
  TestBed.configureTestingModule({ providers: [provideIonicAngular()] });
  const loading = TestBed.inject(LoadingService);

  await Promise.all(calls.split(' ').map((call) => (call === 'show' ? loading.show() : loading.dismiss())));

  await vi.waitFor(() => expect(document.querySelectorAll('ion-loading')).toHaveLength(left));
  expect(loading.isLoading).toBe(left === 1);
  await loading.dismiss();
  await vi.waitFor(() => expect(document.querySelector('ion-loading')).toBeNull());
});
