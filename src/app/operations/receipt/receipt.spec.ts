import { Component } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { of, Subject } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { OperationTracker } from '@bank/operation';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { enterPage, leavePage } from '@ui/page/page.testing';
import { Receipt } from './receipt';

type Tracker = Subject<ApiAnswer<OperationTracker>>;

let operation: string | undefined;
let trackers: Tracker[];

@Component({ selector: 'qno-paid', template: '' })
class PaidPage {
  readonly receipt = new Receipt<string>({
    code: 'paid',
    read: async () => operation,
    track: () => {
      trackers.push(new Subject());
      return trackers.at(-1) as Tracker;
    },
    start: 'payments',
  });
}

let fixture: ComponentFixture<PaidPage>;
let page: PaidPage;
const handleError = vi.fn();
const navigateRoot = vi.fn();
const overlay = { show: async () => undefined, dismiss: async () => undefined };
const shown = () => [page.receipt.stage(), page.receipt.state(), page.receipt.saved()];
const says = (status: string) => ({ trackingId: '1', data: { step3: { status } } });

async function openReceipt(of?: string): Promise<void> {
  operation = of;
  TestBed.inject(DataService).ngInit = 'paid';
  await enterPage(fixture);
}

beforeEach(() => {
  trackers = [];
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: GlobalHandleService, useValue: { handleError } },
      { provide: LoadingService, useValue: overlay },
      { provide: NavController, useValue: { navigateRoot } },
    ],
  });
  fixture = TestBed.createComponent(PaidPage);
  page = fixture.componentInstance;
});

it('never shows the state of an earlier operation', async () => {
  await openReceipt('first');
  await leavePage(fixture);
  await openReceipt('second');
  trackers[0]?.next(says('Procesada'));
  expect(shown()).toEqual(['loading', undefined, 'second']);
  trackers[1]?.next(says('Pendiente'));
  expect(shown()).toEqual(['tracked', 'Pendiente', 'second']);
});

it('leads to where its flow begins when the data of its operation is missing', async () => {
  await openReceipt();
  expect([shown(), trackers]).toEqual([['empty', undefined, undefined], []]);
  expect(navigateRoot).toHaveBeenCalledExactlyOnceWith('payments');
});

it('opens the detail with the newest state, and not after the page was left', async () => {
  const did: unknown[] = [];
  const showMore = async () => {
    await page.receipt.openDetail(
      (saved) => of({ trackingId: '1', data: `detail of ${saved}` }),
      (_saved, detail, tracker) => did.push(tracker?.step3?.status, detail),
    );
    return () => {
      trackers.at(-1)?.next(says('Procesada'));
      trackers.at(-1)?.complete();
      return fixture.whenStable();
    };
  };
  await openReceipt('first');
  trackers[0]?.next(says('Pendiente'));

  const answer = await showMore();
  await answer();
  await vi.waitFor(() => expect(did).toEqual(['Procesada', 'detail of first']));
  expect(shown()).toEqual(['tracked', 'Pendiente', 'first']);

  // The next receipt first gets no state.
  await openReceipt('second');
  trackers.at(-1)?.next({ trackingId: '', data: {} });
  expect(shown()).toEqual(['untracked', undefined, 'second']);
  await (
    await showMore()
  )();
  await vi.waitFor(() => expect(shown()).toEqual(['tracked', 'Procesada', 'second']));

  const late = await showMore();
  await leavePage(fixture);
  await late();
  expect(did).toHaveLength(4);
});

it('reports a failure when the bank sends no detail', async () => {
  await openReceipt('first');
  const open = vi.fn();
  await page.receipt.openDetail(() => of({ trackingId: '1', data: null }), open);
  trackers.at(-1)?.next(says('Procesada'));
  trackers.at(-1)?.complete();
  await vi.waitFor(() => expect(handleError).toHaveBeenCalledWith({}, true));
  expect(open).not.toHaveBeenCalled();
});
