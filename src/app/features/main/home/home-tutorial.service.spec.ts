import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { lastValueFrom, of } from 'rxjs';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionMemory } from '@session/session-memory';
import { HomeTutorialService } from './home-tutorial.service';

function setUp(get: () => Promise<string>, answer: object = { error: { status: 500 } }) {
  const store = { dispatch: vi.fn(), select: () => of({ loaded: true, ...answer }) };
  const set = vi.fn();
  const create = vi.fn();
  const handleError = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: PhonePreferencesService, useValue: { get, set } },
      { provide: Store, useValue: store },
      { provide: GlobalHandleService, useValue: { handleError } },
      { provide: ModalController, useValue: { create } },
    ],
  });
  const tutorial = TestBed.inject(HomeTutorialService);
  return {
    tutorial,
    store,
    set,
    create,
    handleError,
    visit: () => lastValueFrom(tutorial.open(), { defaultValue: 'nothing' }),
  };
}

it('ends quietly when the phone refuses its preferences, so that the home still loads', async () => {
  const { visit } = setUp(() => Promise.reject(new Error('refused')));
  await expect(visit()).resolves.toBe('nothing');
});

it('tells a failure once in a session, although each visit asks again', async () => {
  const { tutorial, visit, handleError } = setUp(async () => 'false');
  await visit();
  await visit();
  expect(tutorial.isOver()).toBe(true);
  TestBed.inject(SessionMemory).empty();
  expect(tutorial.isOver()).toBe(false);
  await visit();
  expect(handleError.mock.calls.map(([, isTold]) => isTold)).toEqual([true, false, true]);
});

it('opens nothing for a user about whom the bank does not tell, and asks again at the next visit', async () => {
  const { store, set, create, handleError, visit } = setUp(async () => 'false', { data: {} });
  await visit();
  await visit();
  expect([set, create, handleError].map(({ mock }) => mock.calls)).toEqual([[], [], []]);
  expect(store.dispatch).toHaveBeenCalledTimes(4);
});
