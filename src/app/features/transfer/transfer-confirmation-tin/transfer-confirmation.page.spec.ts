/*
 * Tests the confirmation page with real flow, storage and general services, while navigation,
 * dialogs and the confirmation sheet are replaced. A helper prepares the stored steps and the
 * rate, opens the page and returns two logs: one of the visible events in their order, the other
 * of the data handed to the sheet. Each test then compares these logs, and where needed the rate
 * and the stored steps, with what should remain after confirming or entering.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { EMPTY } from 'rxjs';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { ConfirmSheetService } from '@operations/confirm-sheet/confirm-sheet.service';
import { RateHolderService } from '@operations/exchange/rate-holder.service';
import type { RateForm } from '@operations/exchange/transfer-rate';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { enterPage, settle } from '@ui/page/page.testing';
import { TransferData } from '../transfer-data';
import { TransferGeneralService } from '../transfer-general.service';
import { TransferConfirmationPage } from './transfer-confirmation.page';

const account = (id: string, code: string) => ({ id, identifier: id, currency: { code }, company: { id: 'C1' } });
/**
 * PEN to USD makes this an exchange, so the page works with the rate from the general service. The
 * kind OWN agrees with the router's address below. Only part of the steps is given, hence the
 * cast.
 */
const STEPS = {
  transferType: 'OWN',
  transferAmount: { amount: '100.00', currency: 'USD', total: 370 },
  amountForm: { amount: '100.00', chargeAccount: 'S1' },
  chargeAccount: account('S1', 'PEN'),
  destinyAccount: account('D1', 'USD'),
} as unknown as Partial<TransferSteps>;

/**
 * Opens the page with these steps. The result is what the confirmation sheet will answer; by
 * default it is empty, neither a success nor an error.
 */
async function open(steps: Partial<TransferSteps>, result: object = {}) {
  const happened: unknown[] = [];
  const sent: unknown[] = [];
  // The three ways to navigate share one log, so the tests check which page was opened but not in
  // which direction.
  const went = async (page: string) => happened.push(page);
  // The comma expression records the data first and then yields the prepared result.
  const confirmSheet = async (_sheet: unknown, { data }: { data: object }) => ({ data: (sent.push(data), result) });
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideHttpClient(),
      provideStore(),
      { provide: Router, useValue: { url: '/transfer/own/confirmation-tin' } },
      { provide: NavController, useValue: { navigateForward: went, navigateBack: went, navigateRoot: went } },
      { provide: LoadingService, useValue: { show: async () => undefined, dismiss: async () => undefined } },
      { provide: RateHolderService, useValue: { isHeldFor: () => true } },
      { provide: LoadProductsBalancesService, useValue: { load: () => EMPTY } },
      { provide: ConfirmSheetService, useValue: { open: confirmSheet } },
      {
        provide: AlertService,
        useValue: { dialogShow: async ({ title }: { title: string }) => (happened.push(title), { role: 'primary' }) },
      },
      {
        provide: GlobalHandleService,
        useValue: { handleError: async ({ error }: { error: object }) => (happened.push(error), true) },
      },
    ],
  });
  await TestBed.inject(StorageService).set(TOKEN, {});
  // The steps and the rate must be in place before the page is created, because entering it
  // already decides whether there is something to confirm.
  await TestBed.inject(TransferData).keep(steps);
  const general = TestBed.inject(TransferGeneralService);
  general.form.set({ reserveId: 'R1', transactionCurrency: 'USD', totalCurrency: 'PEN' } as RateForm);
  const fixture = TestBed.createComponent(TransferConfirmationPage);
  await enterPage(fixture);
  const confirm = async () => {
    fixture.nativeElement.querySelector('qno-footer button').click();
    await settle();
  };
  return { happened, sent, general, confirm };
}

it('sends the rate as renewed on the page, and opens the receipt', async () => {
  const { happened, sent, general, confirm } = await open(STEPS, { status: true });
  // The page is already open with R1 when the rate changes, so finding R2 in the sent data proves
  // that the rate is read on confirming and not on entering.
  general.form.update((form) => form && { ...form, reserveId: 'R2' });
  await confirm();
  // An array must match in length too, so this also proves that the sheet was opened exactly once.
  expect(sent).toMatchObject([{ reserveId: 'R2', nameFreqOp: '' }]);
  expect(happened).toEqual(['main/operation/transfer-constancy-tin/own']);
});

// The first row adds an empty transferData: its presence alone marks the transfer as sent,
// whatever it contains.
it.each([
  [
    'a transfer that was sent leads to its receipt',
    { ...STEPS, transferData: {} },
    'main/operation/transfer-constancy-tin/own',
  ],
  ['without the earlier steps there is nothing to confirm', { transferType: 'OWN' }, 'transfer/home/home/THIRD'],
  ['the steps belong to another kind of transfer', { ...STEPS, transferType: 'THIRD' }, 'transfer/home/home/THIRD'],
])('opens another page if there is nothing to confirm: %s', async (_case, steps, page) => {
  expect((await open(steps as Partial<TransferSteps>)).happened).toEqual([page]);
});

it('asks for another amount from the same account if the rate is no longer reserved, and stays after other errors', async () => {
  const over = { errorCode: 'authorization.cvd.reserve.001', shortMessage: 'Tu tipo de cambio venció' };
  const { happened, general, confirm } = await open(STEPS, { error: over });
  await confirm();
  // The message must come before the page change. The end of the address is left open by the
  // partial match.
  expect(happened).toEqual([over.shortMessage, expect.stringContaining('transfer/own/amount')]);
  expect(general.form()).toBeUndefined();
  const { amountForm } = await TestBed.inject(TransferData).read('amountForm');
  // Only the amount is emptied. The account S1 stays chosen, so the user can ask for a new rate
  // straight away.
  expect(amountForm).toEqual({ amount: '', chargeAccount: 'S1' });

  // A test module cannot be configured again once it has been used, so the second opening needs a
  // reset.
  TestBed.resetTestingModule();
  const refusal = { errorCode: '051' };
  const other = await open(STEPS, { error: refusal });
  await other.confirm();
  // The log holds the error alone, so no page was opened, and the rate is still there for another
  // attempt.
  expect(other.happened).toEqual([refusal]);
  expect(other.general.form()).toBeDefined();
});
