import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { NavigationStart, Router } from '@angular/router';
import { ModalController } from '@ionic/angular/modal-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore, Store } from '@ngrx/store';
import { EMPTY, Subject } from 'rxjs';
import { frequentTransferSuccess } from '@bank/store/transfer.actions';
import { transferReducer } from '@bank/store/transfer.reducer';
import type { FrequentTransfer } from '@bank/transfer/frequent-transfer';
import { TransferService } from '@bank/transfer/transfer.service';
import { PermissionStorageService } from '@session/permission-storage.service';
import type { TransferKind, TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { TRANSFER_ABROAD, TRANSFER_DATA } from '@phone/storage/flow-keys.constants';
import { PRODUCTS, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { enterPage, leavePage, settle } from '@ui/page/page.testing';
import { TransferData } from '../transfer-data';
import { TransferHomePage } from './transfer-home.page';

/**
 * The cast allows records with just the members that a test needs.
 */
const frequent = (idFrequent: string, accounts: object) =>
  ({ idFrequent, nameFrequent: `Frecuente ${idFrequent}`, ...accounts }) as FrequentTransfer;
/**
 * `open` stores the products P1 and P2. An account with any other id, such as P9, counts as one
 * that the user can no longer use.
 */
const chargeAccount = { idChargeProduct: 'P1' };
const abroad = (id: number) => frequent(String(id), { chargeProduct: { chargeProductID: 'P1' } });
const answer = (...data: readonly FrequentTransfer[]) => ({ trackingId: '1', data });
const FREQUENT = [
  answer(
    frequent('1', { chargeAccount, destinationAccountThird: { accountNumber: '200-4001000017' } }),
    frequent('2', { chargeAccount: { idChargeProduct: 'P9' }, destinationAccountThird: { accountNumber: '200-1' } }),
  ),
  answer(frequent('3', { chargeAccount, destinationAccount: { idDestinationProduct: 'P2' } })),
  // One more than the page shows.
  answer(...Array.from({ length: 11 }, (_none, index) => abroad(index))),
] as const;
/**
 * The same record stands in all three lists, so a test can open the page with any type and find it
 * first.
 */
const only = (saved: FrequentTransfer) => [answer(saved), answer(saved), answer(saved)] as const;

/** Stored by an unfinished transfer. */
const LEFT = [
  TRANSFER_DATA.amountForm,
  TRANSFER_DATA.sendtype,
  TRANSFER_DATA.transferData,
  TRANSFER_ABROAD.transferAmountAbroad,
];

async function open(kind: TransferKind, steps: Partial<TransferSteps> = {}, saved = FREQUENT) {
  const opened: string[] = [];
  const dialogs: string[] = [];
  const contexts: string[] = [];
  const deleted: string[] = [];
  const lookUps: Subject<unknown>[] = [];
  // `push` returns the new length, so one less is the index of the subject just added: the first
  // call gets 1 and returns `lookUps[0]`.
  const lookUp = () => lookUps[lookUps.push(new Subject()) - 1];
  // Set when the page creates the sheet with the full list. It lets a test start a transfer as the
  // sheet would.
  let begins: ((frequent: FrequentTransfer) => Promise<boolean>) | undefined;
  const navigations = new Subject<NavigationStart>();
  const closeList = vi.fn();
  const went = async (page: string) => opened.push(page);
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideHttpClient(),
      provideStore({ transferReducer }),
      {
        provide: Router,
        useValue: { url: `/transfer/home/home/${kind}`, currentNavigation: () => null, events: navigations },
      },
      { provide: NavController, useValue: { navigateForward: went, navigateRoot: went } },
      {
        provide: TransferService,
        useValue: {
          getBeneficiary: lookUp,
          frequentDetailTransferAbroad: lookUp,
          // The new length is never 0, so this returns `EMPTY`. That completes without a value, so
          // neither the list nor the success message changes after a deletion here.
          deletefrequentThirdTransfers: (id: string) => deleted.push(id) && EMPTY,
        },
      },
      { provide: CollectorPluginService, useValue: { sendContext: (context: string) => contexts.push(context) } },
      { provide: PermissionStorageService, useValue: { getPermissionModule: async () => true } },
      { provide: LoadingService, useValue: { show: async () => undefined, dismiss: async () => undefined } },
      {
        provide: AlertService,
        useValue: {
          // Answers as if the user had pressed the first button, which the deletion needs to go
          // on.
          dialogShow: async ({ message }: { message: string }) => dialogs.push(message) && { role: 'primary' },
          // Notes the title, whereas `dialogShow` notes the message.
          warn: async ({ title }: { title: string }) => dialogs.push(title),
        },
      },
      {
        provide: ModalController,
        useValue: {
          create: async ({ componentProps }: { componentProps: { begins: typeof begins } }) => {
            ({ begins } = componentProps);
            return {
              // Never settles, so the sheet stays open until something closes it through
              // `dismiss`.
              onWillDismiss: () => new Promise(() => undefined),
              present: async () => undefined,
              dismiss: closeList,
            };
          },
        },
      },
    ],
  });
  // The store has the lists before the page exists, so no test waits for the bank to load them.
  TestBed.inject(Store).dispatch(frequentTransferSuccess({ action: 'all', data: saved }));
  const storage = TestBed.inject(StorageService);
  await storage.set(PRODUCTS, [
    { id: 'P1', type: 'IMPACS' },
    { id: 'P2', type: 'IMPACS' },
  ]);
  // Marks the values of an earlier transfer, so that `left` can tell which ones a new transfer has
  // not cleared.
  for (const key of LEFT) await storage.set(key, 'left');
  await TestBed.inject(StorageService).set(TOKEN, {});
  // Has to come before the page is entered, because the page reads these steps then to choose its
  // type.
  await TestBed.inject(TransferData).keep(steps);
  const fixture = TestBed.createComponent(TransferHomePage);
  await enterPage(fixture);
  const page: HTMLElement = fixture.nativeElement;
  return {
    fixture,
    opened,
    dialogs,
    contexts,
    deleted,
    lookUps,
    navigations,
    closeList,
    // A selector that matches nothing is passed over silently, so a wrong one shows only in what
    // the test expects afterwards.
    async tap(selector: string) {
      page.querySelector<HTMLElement>(selector)?.click();
      await settle();
    },
    begins: (frequent: FrequentTransfer) => begins?.(frequent),
    // Reads the browser's storage directly. The values are kept there as JSON, hence the quotes
    // within the string.
    left: () => LEFT.filter((key) => sessionStorage.getItem(`quenora:${key}`) === '"left"'),
  };
}

const FIRST = 'qno-frequent-list .begin';

it.each([
  ['THIRD', 'transfer/qno/amount-tin'],
  ['OWN', 'transfer/own/amount-cam'],
  ['ABROAD', 'transfer-abroad/form-home'],
] as const)('starts a frequent transfer without the values of the last one: %s', async (kind, first) => {
  const { opened, lookUps, tap, left } = await open(kind);
  await tap(FIRST);
  // Between own accounts nothing is looked up. The array is then empty and this line does nothing.
  lookUps[0]?.next({ data: {} });
  await settle();
  expect(opened).toEqual([first]);
  expect(left()).toEqual([]);
});

it('also starts one in the full list without the values of the last one', async () => {
  const { opened, lookUps, tap, begins, left } = await open('ABROAD');
  await tap('.all');
  // Not awaited, because it settles only after the answer that the test gives below.
  void begins(abroad(1));
  await settle();
  lookUps[0]?.next({ data: {} });
  await settle();
  expect(opened).toHaveLength(1);
  expect(left()).toEqual([]);
});

it('closes the full list with its page', async () => {
  const { tap, navigations, closeList } = await open('ABROAD');
  await tap('.all');
  // A navigation that starts while the sheet is open has to close it, or it would cover the next
  // page.
  navigations.next(new NavigationStart(1, '/main/home'));
  expect(closeList).toHaveBeenCalledOnce();
});

// Each row names something the user does while the first look-up is still open. The empty selector
// stands for leaving the page.
it.each([
  ['a new transfer has begun', 'qno-footer button'],
  ['the full list was opened', '.all'],
  ['another type of transfer was chosen', 'qno-tile-group button'],
  ['another frequent transfer was chosen', 'li:last-child .begin'],
  ['the page was left', ''],
])('ignores a slow answer after %s', async (_why, button) => {
  const { fixture, opened, lookUps, tap } = await open('ABROAD');
  await tap(FIRST);
  if (button) await tap(button);
  else await leavePage(fixture);
  // A new transfer opens a page of its own, so the late answer must add nothing to what is there
  // already. The copy is needed because `opened` keeps growing.
  const before = [...opened];
  lookUps[0]?.next({ data: {} });
  await settle();
  expect(opened).toEqual(before);
});

it.each([
  ['advises to delete a frequent transfer that the bank refuses', { errorCode: 'Frequent.unknown' }, 'elimina'],
  ['doesn’t when the bank gives no reason', {}, 'Error del servicio'],
])('%s, and opens nothing', async (_what, error, told) => {
  const { opened, dialogs, lookUps, tap } = await open('ABROAD');
  await tap(FIRST);
  // Has the shape of a failed answer from the bank, with or without a code that gives the reason.
  lookUps[0]?.error({ error });
  await settle();
  expect([dialogs, opened]).toEqual([[expect.stringContaining(told)], []]);
});

// The type comes from the stored steps and no tile is tapped. The context must still be sent, and
// just once.
it('tells the fraud detection about an own transfer, also when the page opens again with this type', async () => {
  const { tap, contexts } = await open('OWN', { storageData: TRANSFER_TYPES.own });
  await tap('qno-footer button');
  expect(contexts).toEqual(['ZOVA_TRANSFER_OWN']);
});

// The navigation here only notes the page and never leaves this one, so the button has to become
// usable again.
it('lets the user try again when the next page does not open', async () => {
  const { fixture, tap } = await open('THIRD');
  await tap('qno-footer button');
  expect(fixture.nativeElement.querySelector('qno-footer button')).toHaveProperty('disabled', false);
});

const THIRD = { destinationAccountThird: { accountNumber: '200-1' } };
const TO_P2 = { destinationAccount: { idDestinationProduct: 'P2' } };

// The last value is a part of the expected message. Where it is undefined, one page must open and
// no dialog. In the last row the look-up finds neither an id nor an account and fails, but without
// an id the user couldn't delete the transfer, so only the general error appears.
it.each([
  ['goes on without its charge account, which the user can choose', 'THIRD', THIRD, undefined],
  ['the same between own accounts', 'OWN', TO_P2, undefined],
  [
    'stops when its charge account is closed',
    'THIRD',
    { ...THIRD, chargeAccount: { idChargeProduct: 'P9' } },
    'eliminar',
  ],
  ['stops without the account of its recipient', 'THIRD', {}, 'elimina'],
  ['stops without the destination among own accounts', 'OWN', { chargeAccount }, 'eliminar'],
  [
    'stops without its id, but no dialog advises to delete it',
    'ABROAD',
    { idFrequent: undefined },
    'Error del servicio',
  ],
] as const)('a frequent transfer %s', async (_what, kind, members, message) => {
  // The members come last, so `idFrequent: undefined` replaces the '1' set before it.
  const { opened, dialogs, lookUps, tap } = await open(kind, {}, only({ ...frequent('1', {}), ...members }));
  await tap(FIRST);
  lookUps[0]?.next({ data: {} });
  await settle();
  expect([dialogs, opened.length]).toEqual(message ? [[expect.stringContaining(message)], 0] : [[], 1]);
});

// The first dialog asks for confirmation. With an id nothing else is shown, so 1 in total. Without
// one the bank isn't asked, and the error makes it 2.
it.each([
  ['1', ['1'], 1],
  [undefined, [], 2],
])('deletes a frequent transfer with the id %s, or says that it failed', async (idFrequent, ids, told) => {
  const { deleted, dialogs, tap } = await open('THIRD', {}, only({ idFrequent }));
  await tap('.bin');
  expect([deleted, dialogs.length]).toEqual([ids, told]);
});
