import { TestBed } from '@angular/core/testing';
import { NavigationEnd, Router } from '@angular/router';
import { of, Subject } from 'rxjs';
import { EncryptionService } from '@phone/storage/encryption.service';
import { SessionEndService } from '@session/session-end.service';
import { AdobeTargetService } from './adobe-target.service';
import { AnalyticsTagService } from './analytics-tag.service';
import { PersonalisationService } from './personalisation.service';

const content = `<p>Hola</p><style>p { color: red }</style>
  <script>ejecutEventActiveDiscover(true); alert('no'); track()</script>`;

it('asks for the campaigns of the new page, and never runs their scripts', async () => {
  const events = new Subject<NavigationEnd>();
  const delivery = vi.fn<(request: object) => unknown>(() =>
    of({ execute: { mboxes: [{}, { options: [{ content }] }] } }),
  );
  const ended$ = new Subject<void>();
  const customer = { id: 'u1', subscriberCode: 'G7', economicGroup: true };
  TestBed.configureTestingModule({
    providers: [
      { provide: Router, useValue: { events } },
      { provide: AdobeTargetService, useValue: { delivery } },
      { provide: SessionEndService, useValue: { ended$ } },
      { provide: EncryptionService, useValue: { decryptData: async () => customer } },
      { provide: AnalyticsTagService, useValue: { visitor: () => ({ cloudVisitor: 'v', supplemental: 's' }) } },
    ],
  });
  const called = vi.fn();
  Object.assign(globalThis, { ejecutEventActiveDiscover: called, track: called, alert: called });
  const shown: string[] = [];
  TestBed.inject(PersonalisationService).listenToUrlChanges((markup) => shown.push(markup));
  events.next(new NavigationEnd(1, '/main/home', '/main/home'));
  await vi.waitFor(() => expect(shown).toEqual([content]));

  expect(called.mock.calls).toEqual([[true]]);
  expect(document.head.textContent).toContain('color: red');
  expect(delivery.mock.calls[0]?.[0]).toMatchObject({
    execute: {
      mboxes: {
        length: 30,
        29: { name: 'activityApp30', parameters: { 'page.name': 'app:main:home', empresas_codgrupo: 'G7' } },
      },
    },
  });

  const late = new Subject();
  delivery.mockReturnValue(late);
  events.next(new NavigationEnd(2, '/main/account', '/main/account'));
  await vi.waitFor(() => expect(late.observed).toBe(true));
  ended$.next();
  late.next({ execute: { mboxes: [{ options: [{ content: 'for the last user' }] }] } });
  expect(shown).toEqual([content]);
});
