import { TestBed } from '@angular/core/testing';
import { DateHelper } from '@shared/helpers/date.helper';
import { OperationTrackComponent } from './operation-track.component';

it.each([
  ['2026-03-14 15:05:00', '14/03/2026 - 3:05 PM'],
  // The phone's own time.
  [
    '2026-03-14T15:05:00+09:00',
    DateHelper.dateToString(new Date(Date.UTC(2026, 2, 14, 6, 5)), '', 'DD/MM/YYYY - h:mm A'),
  ],
])('shows when a signer has signed: %s', async (date, text) => {
  const fixture = TestBed.createComponent(OperationTrackComponent);
  fixture.componentRef.setInput('tracker', { signatures: [{ signer: 'Ana', status: 'SIGNED', date }] });
  await fixture.whenStable();
  expect((fixture.nativeElement as HTMLElement).querySelector('li')?.textContent).toContain(text);
});
