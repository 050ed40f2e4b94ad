/*
 * Checks which page TransferNavigationService opens from a given address and stored type of
 * transfer, and which stored steps remain afterwards. The Router and NavController are replaced:
 * the first only reports an address, the second writes its calls to a shared list as "how page".
 * Storage and TransferData are the real services, so the tests also cover the keys that are
 * deleted. A test first sets the address and the stored steps, then calls the service, then
 * compares the list and the storage.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { provideStore } from '@ngrx/store';
import { EMPTY } from 'rxjs';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { TRANSFER_ABROAD, TRANSFER_DATA } from '@phone/storage/flow-keys.constants';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { MainGeneralService } from '@session/main-general.service';
import { TransferData } from './transfer-data';
import { TransferNavigationService } from './transfer-navigation.service';

const HOME = 'transfer/home/home/THIRD';
const QNO = { transferType: 'THIRD', thirdTransferType: 'QNO' } as const;
const OTHER = { transferType: 'THIRD', thirdTransferType: 'OTHER' } as const;
const OWN = { transferType: 'OWN' } as const;

/**
 * The calls to the replaced NavController, in order, such as "back transfer/other/amount-tin". It
 * is emptied in place before a test, because the replaced methods push to this same array.
 */
const opened: string[] = [];
/**
 * Read once, when the Router is first injected. A test must therefore assign it before it injects
 * the navigation service; a later change has no effect.
 */
let url = '';

beforeEach(async () => {
  opened.length = 0;
  const open = (how: string) => async (page: string) => opened.push(`${how} ${page}`);
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideStore(),
      { provide: LoadProductsBalancesService, useValue: { load: () => EMPTY } },
      { provide: Router, useFactory: () => ({ url: `/${url}` }) },
      {
        provide: NavController,
        useValue: { navigateForward: open('forward'), navigateBack: open('back'), navigateRoot: open('root') },
      },
    ],
  });
  await TestBed.inject(StorageService).set(TOKEN, {});
});

/**
 * Puts the app on an address with the given steps stored. The address comes first, since injecting
 * a service may already create the Router. `isReserved` chooses between the "-tin" and "-cam"
 * pages, but only for an own transfer that isn't yet on one of its pages.
 */
async function at(address: string, kind: Partial<TransferSteps>, isReserved = true) {
  url = address;
  TestBed.inject(MainGeneralService).activeTransfersWithCVD = isReserved;
  await TestBed.inject(TransferData).keep(kind);
  return TestBed.inject(TransferNavigationService);
}

// From the home, whatever type its address ends with, the next page is the second of the road, so
// QNO at home/OWN skips the destination. The last page is opened by ReceiptOpenerService and is
// expected as "root". In the "-cam" rows the setting is true, yet the address decides.
it.each([
  [QNO, 'transfer/third/destination', 'forward transfer/qno/amount-tin'],
  [QNO, 'transfer/home/home/OWN', 'forward transfer/qno/amount-tin'],
  [QNO, 'transfer/qno/amount-tin', 'forward transfer/qno/confirmation-tin'],
  [QNO, 'transfer/qno/confirmation-tin', 'root main/operation/transfer-constancy-tin/third'],
  [OTHER, 'transfer/other/amount-tin', 'forward transfer/other/send-type-tin'],
  [OTHER, 'transfer/other/send-type-tin', 'forward transfer/other/confirmation-tin'],
  [OWN, HOME, 'forward transfer/own/amount-tin'],
  // The setting changed during the transfer, which keeps its pages.
  [OWN, 'transfer/own/amount-cam', 'forward transfer/own/confirmation-cam'],
  [OWN, 'transfer/own/confirmation-cam', 'root main/operation/transfer-constancy-cam/own'],
  [OWN, 'transfer/own/confirmation-tin', 'root main/operation/transfer-constancy-tin/own'],
] as const)('opens the next page: %o from %s', async (kind, address, next) => {
  await (await at(address, kind)).goForward();
  expect(opened).toEqual([next]);
});

const FORM = TRANSFER_DATA.destinationForm;
const AMOUNT = TRANSFER_DATA.amountForm;
const WAY = TRANSFER_DATA.sendtype;

// The last column lists the keys that must remain. QNO on its confirmation is at index 2 of its
// road and deletes nothing, while an own transfer there also loses the way of sending. Reaching
// the home clears all three keys.
it.each([
  [QNO, 'transfer/third/destination', `back ${HOME}`, []],
  [QNO, 'transfer/qno/amount-tin', 'back transfer/third/destination', [FORM]],
  [QNO, 'transfer/qno/confirmation-tin', 'back transfer/qno/amount-tin', [FORM, AMOUNT, WAY]],
  [OTHER, 'transfer/other/send-type-tin', 'back transfer/other/amount-tin', [FORM, AMOUNT]],
  [OTHER, 'transfer/other/confirmation-tin', 'back transfer/other/send-type-tin', [FORM, AMOUNT, WAY]],
  [OWN, 'transfer/own/amount-cam', `back ${HOME}`, []],
  [OWN, 'transfer/own/confirmation-tin', 'back transfer/own/amount-tin', [FORM, AMOUNT]],
] as const)('goes back and keeps the values for the earlier pages: %o from %s', async (kind, address, before, kept) => {
  const navigation = await at(address, kind);
  const storage = TestBed.inject(StorageService);
  // All three are filled, even those a real transfer wouldn't have yet, so that a missing key
  // proves that going back deleted it.
  for (const key of [FORM, AMOUNT, WAY]) await storage.set(key, 'kept');
  await navigation.goBack();
  const left = [];
  for (const key of [FORM, AMOUNT, WAY]) if (await storage.get(key)) left.push(key);
  expect([opened, left]).toEqual([[before], kept]);
});

// A frequent transfer has no destination page, so the amount at index 1 leads to the home instead
// of transfer/third/destination.
it('goes back to the transfer home from a frequent transfer', async () => {
  const navigation = await at('transfer/qno/amount-tin', QNO);
  await TestBed.inject(TransferData).keep({ frequent: { idFrequent: '1', nameFrequent: 'Hilos' } });
  await navigation.goBack();
  expect(opened).toEqual([`back ${HOME}`]);
});

it('starts a new transfer of the same type without the values of the last one', async () => {
  const navigation = await at('main/operation/transfer-constancy-tin/own', OWN, false);
  const storage = TestBed.inject(StorageService);
  const left = [...Object.values(TRANSFER_DATA), ...Object.values(TRANSFER_ABROAD)];
  // The type must keep its real value, because newTransfer reads it to choose the first page. With
  // the setting off and a receipt as the address, that is transfer/own/amount-cam, opened as root.
  for (const key of left) if (key !== TRANSFER_DATA.transferType) await storage.set(key, 'left');
  await navigation.newTransfer();
  expect(opened).toEqual(['root transfer/own/amount-cam']);
  // Gives the key where a value is left and something falsy elsewhere. The result follows the
  // order of the constants, so the expected list must have that order too.
  const kept = await Promise.all(left.map(async (key) => (await storage.get(key)) && key));
  expect(kept.filter(Boolean)).toEqual([
    TRANSFER_DATA.initialNavigation,
    TRANSFER_DATA.navigation,
    TRANSFER_DATA.transferType,
    TRANSFER_DATA.chargeAccount,
    TRANSFER_DATA.destinyAccount,
    TRANSFER_DATA.transferBeneficiary,
    TRANSFER_DATA.historyChargeEconomicGroupId,
    TRANSFER_DATA.historyChargeAccountId,
    TRANSFER_DATA.storageData,
    TRANSFER_ABROAD.isFrequent,
  ]);
});

// Nothing is stored here, so no address is on the road and the second segment decides: "other"
// gives THIRD with OTHER, while "third" is no subtype and leaves `thirdTransferType` undefined.
it.each([
  ['transfer/third/destination', { transferType: 'THIRD' }],
  ['transfer/own/amount-tin', { transferType: 'OWN' }],
  ['transfer/other/amount-tin', OTHER],
])('takes the type of a transfer opened by a campaign from the address: %s', async (address, kind) => {
  url = address;
  await TestBed.inject(TransferNavigationService).keepKindOfAddress();
  const kept = await TestBed.inject(TransferData).read('transferType', 'thirdTransferType');
  expect(kept).toEqual({ thirdTransferType: undefined, ...kind });
});

// In the second row the stored type is OWN and fits the address, but the remaining
// `thirdTransferType` shows that the steps belong to a transfer to others. They must be deleted
// all the same.
it.each([
  ['another transfer', OTHER],
  ['another transfer and a look at the history of own ones', { ...OTHER, ...OWN }],
])('takes the type from the address also during %s, and none of its steps', async (_what, kind) => {
  const navigation = await at('transfer/own/amount-tin', kind);
  const steps = TestBed.inject(TransferData);
  await steps.keep({ frequent: { nameFrequent: 'Hilos' }, destinationForm: { cciNumber: '002' } });
  await navigation.keepKindOfAddress();
  const { transferType, ...others } = await steps.read(
    'transferType',
    'thirdTransferType',
    'frequent',
    'destinationForm',
  );
  expect([transferType, Object.values(others).filter(Boolean)]).toEqual(['OWN', []]);
  await navigation.goForward();
  expect(opened).toEqual(['forward transfer/own/confirmation-tin']);
});

// The address fits the stored type here, so only the stored `transferData` causes the deletion.
// The type isn't written again in this case: it has to survive the clearing.
it('forgets a finished transfer when a campaign opens a new one', async () => {
  const service = await at('transfer/own/amount-tin', OWN);
  const steps = TestBed.inject(TransferData);
  await TestBed.inject(StorageService).set(TRANSFER_DATA.transferData, { reqNumber: '0000000012' });
  await service.keepKindOfAddress();
  expect(await steps.read('transferType', 'transferData')).toEqual({ ...OWN, transferData: undefined });
});
