import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { StorageService } from '@phone/storage/storage.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { SessionEndService } from '../session-end.service';
import { SessionMemory } from '../session-memory';
import { MemoryStorage } from '../session.testing';
import { GlobalHandleService } from './global-handle.service';

const SERVICE = '¡Ups! Error del servicio';
const EXPIRED = 'Sesión expirada';

function setUp() {
  const storage = new MemoryStorage();
  storage.values.set('token', { token: 'a.b.c' });
  const titles: unknown[] = [];
  const warn = async ({ title }: { title?: string }) => void titles.push(title);
  const navigateByUrl = vi.fn();
  const end = vi.fn(async () => TestBed.inject(SessionMemory).empty());
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: storage },
      { provide: AlertService, useValue: { warn } },
      { provide: SessionEndService, useValue: { end } },
      { provide: Router, useValue: { url: '/main/operation/list', navigateByUrl } },
      { provide: NavController, useValue: {} },
    ],
  });
  return { handle: TestBed.inject(GlobalHandleService), titles, end, storage, navigateByUrl };
}

const refusal = (errorCode?: string) => ({ status: 500, error: { errorCode, trackingId: 'T1' } });

it.each([
  { failure: refusal('SessionExpired'), quiet: EXPIRED, asked: EXPIRED, page: EXPIRED },
  { failure: refusal('nobody.knows.0001'), quiet: undefined, asked: SERVICE, page: SERVICE },
  { failure: { status: 0, error: null }, quiet: undefined, asked: SERVICE, page: SERVICE },
  { failure: undefined, quiet: undefined, asked: SERVICE, page: SERVICE },
])('shows a dialog for $failure.error.errorCode only when it should', async ({ failure, quiet, asked, page }) => {
  const { handle, titles } = setUp();
  expect(await handle.handleError(failure)).toBe(quiet !== EXPIRED);
  expect(titles.pop()).toBe(quiet);
  await handle.handleError(failure, true);
  expect(titles.pop()).toBe(asked);
  await handle.handlePageError(failure);
  expect(titles.pop()).toBe(page);
  await handle.handleMainError(failure);
  expect(titles.pop()).toBe(page);
});

it('ends the session on a session code and stores the way back', async () => {
  const { handle, end, storage, navigateByUrl } = setUp();
  await handle.handlePageError(refusal('JWT Token Not Registered'), { title: 'Productos', backUrl: 'main/home' });
  expect(end).toHaveBeenCalledOnce();
  expect(storage.values.get('error_navigation')).toEqual({
    showAlert: false,
    backUrl: 'main/home',
    reconnetPath: '/main/operation/list',
    title: 'Productos',
  });
  await handle.goPreviousNavigation();
  expect(navigateByUrl).toHaveBeenCalledExactlyOnceWith('/main/operation/list');
});

it('shows only one dialog when several requests fail at the end of a session', async () => {
  const { handle, titles, end } = setUp();
  await Promise.all([handle.handleError(refusal('SessionClosed')), handle.handlePageError(refusal('SessionClosed'))]);
  expect(titles).toEqual([EXPIRED]);
  expect(end).toHaveBeenCalledOnce();
});

it('shows nothing when the session has already ended', async () => {
  const { handle, titles, end, storage } = setUp();
  storage.values.delete('token');
  expect(await handle.handlePageError(refusal('SessionExpired'))).toBe(false);
  expect(titles).toEqual([]);
  expect(end).not.toHaveBeenCalled();
});
