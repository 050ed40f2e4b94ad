import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { lastValueFrom, of, Subject } from 'rxjs';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionEndService } from '@session/session-end.service';
import { HomeTutorialService } from './home-tutorial.service';

function setUp(get: () => Promise<string>) {
  const error = { status: 500 };
  const store = { dispatch: () => undefined, select: () => of({ loaded: true, error }) };
  const handleError = vi.fn();
  const ended$ = new Subject<void>();
  TestBed.configureTestingModule({
    providers: [
      { provide: PhonePreferencesService, useValue: { get } },
      { provide: Store, useValue: store },
      { provide: GlobalHandleService, useValue: { handleError } },
      { provide: SessionEndService, useValue: { ended$ } },
      { provide: ModalController, useValue: {} },
    ],
  });
  const tutorial = TestBed.inject(HomeTutorialService);
  return { tutorial, ended$, handleError, visit: () => lastValueFrom(tutorial.open(), { defaultValue: 'nothing' }) };
}

it('ends quietly when the phone refuses its preferences, so that the home still loads', async () => {
  const { visit } = setUp(() => Promise.reject(new Error('refused')));
  await expect(visit()).resolves.toBe('nothing');
});

it('tells a failure once in a session, although each visit asks again', async () => {
  const { tutorial, visit, handleError, ended$ } = setUp(async () => 'false');
  await visit();
  await visit();
  expect(tutorial.isOver()).toBe(true);
  ended$.next();
  expect(tutorial.isOver()).toBe(false);
  await visit();
  expect(handleError.mock.calls.map(([, isTold]) => isTold)).toEqual([true, false, true]);
});
