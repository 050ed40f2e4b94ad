/*
 * Checks that the page for a failed service reads its stored button targets again at each visit.
 * Storage is kept in memory and the router is a stub that records addresses. A helper stores a
 * record, enters the page, lets the load finish and clicks the buttons.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, Router } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { StorageService } from '@phone/storage/storage.service';
import { MemoryStorage } from '@session/session.testing';
import { enterPage } from '@ui/page/page.testing';
import { ServerErrorPage } from './server-error.page';

// Runs after a failed expectation too, so the fake clock does not reach a later test.
afterEach(() => vi.useRealTimers());

it('leads to the addresses that the failed flow has stored, at each visit', async () => {
  vi.useFakeTimers();
  const storage = new MemoryStorage();
  const navigateByUrl = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: StorageService, useValue: storage },
      { provide: Router, useValue: { navigateByUrl } },
      { provide: ActivatedRoute, useValue: { snapshot: { data: {} } } },
    ],
  });
  const fixture = TestBed.createComponent(ServerErrorPage);
  const page = fixture.nativeElement as HTMLElement;
  const visit = async (record?: object) => {
    storage.values.set('error_navigation', record);
    void enterPage(fixture);
    // Advancing by zero still lets pending promises settle, so the record has reached the signal
    // before the view is rendered.
    await vi.advanceTimersByTimeAsync(0);
    fixture.detectChanges();
    for (const button of page.querySelectorAll('button')) button.click();
    // A button ignores further taps for a second.
    vi.advanceTimersByTime(1000);
    // Calls add up over the visits because the mock is not reset; the second list matches since
    // the first visit added nothing.
    return navigateByUrl.mock.calls.flat();
  };

  expect(await visit()).toEqual([]);
  // The browser serialises the self-closed break of the constant without its slash.
  expect(page.querySelector('p')?.innerHTML).toBe('¡Ups! Error del servicio.<br> Intenta conectarte en breve.');
  const record = { title: 'Productos', backUrl: 'main/home', reconnetPath: '/product/product-list' };
  expect(await visit(record)).toEqual(['main/home', '/product/product-list']);
  expect(page.querySelector('h1')?.textContent).toBe('Productos');
});
