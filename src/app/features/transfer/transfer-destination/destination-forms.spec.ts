import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { Subject } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { DestinationBank } from '@bank/transfer/other-bank';
import { TransferService } from '@bank/transfer/transfer.service';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { InputHarness } from '@ui/input/input.harness';
import { TransferData } from '../transfer-data';
import { DestinationOtherFormComponent } from './destination-other-form.component';

const ONE = '00219300111122233344';
const ANOTHER = '01120000020001234552';
const bank = (shortName: string, ways = { cce: true, bcr: false }) =>
  ({ trackingId: '1', data: { shortName, longDisplay: shortName, ...ways } }) as ApiAnswer<DestinationBank>;

const lookUps = new Map<string, Subject<ApiAnswer<DestinationBank>>>();
const dialogs: { title?: string }[] = [];

async function open(stored = {}) {
  lookUps.clear();
  dialogs.length = 0;
  const getBank = (cci: string) => {
    lookUps.set(cci, new Subject());
    return lookUps.get(cci);
  };
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: TransferService, useValue: { getBank } },
      { provide: AlertService, useValue: { dialogShow: (dialog: object) => dialogs.push(dialog) } },
      {
        provide: GlobalHandleService,
        useValue: {
          handleError: async (_failure: unknown, isTold = false) => isTold && dialogs.push({ title: 'Ups' }),
        },
      },
    ],
  });
  await TestBed.inject(StorageService).set(TOKEN, {});
  await TestBed.inject(TransferData).keep(stored);
  const fixture = TestBed.createComponent(DestinationOtherFormComponent);
  await vi.waitFor(() => expect(fixture.nativeElement.querySelector('qno-input')).toBeTruthy());
  const field = (name: string) => new InputHarness(fixture.nativeElement, name);
  return { fixture, form: fixture.componentInstance, cci: field('Código interbancario'), field };
}

it('shows the bank of the current account code, whatever the order of the answers', async () => {
  const { form, cci, field } = await open();
  await field('Ingresar RUC').fill('20990000612');
  await field('Ingresar razón social').fill('Botones del Norte');
  await cci.fill(ONE);
  await cci.fill(ANOTHER);
  lookUps.get(ANOTHER)?.next(bank('CONTINENTAL'));
  lookUps.get(ONE)?.next(bank('CREDITO'));
  expect(form.destination()).toMatchObject({
    bank: { data: { shortName: 'CONTINENTAL' }, icon: 'assets/images/bank-bbva.png' },
    destinationForm: {
      cciNumber: ANOTHER,
      documentType: 2,
      documentNumber: '20990000612',
      socialName: 'Botones del Norte',
    },
  });
  await cci.fill(ONE);
  expect(form.destination()).toBeUndefined();
});

it('refuses a bank that gets no transfers, and an unknown account code', async () => {
  const { fixture, form, cci } = await open({ destinationForm: { companyIsOwner: true } });
  await cci.fill(ONE);
  lookUps.get(ONE)?.next(bank('CREDITO', { cce: false, bcr: false }));
  expect([form.destination(), dialogs[0]?.title]).toEqual([undefined, 'Lo sentimos']);

  await cci.fill(ANOTHER);
  lookUps.get(ANOTHER)?.error({ error: { errorCode: 'Bank.unknown' } });
  await fixture.whenStable();
  expect([form.destination(), cci.error, dialogs.length]).toEqual([
    undefined,
    expect.stringContaining('Código interbancario inválido'),
    1,
  ]);
});

it.each([
  { status: 500 },
  { status: 504, error: { errorCode: 'GatewayTimeout' } },
  { status: 400, error: { errorCode: 'ServerError' } },
])('calls no account code invalid that the bank didn’t check, and asks again after a change: %o', async (failure) => {
  const { fixture, form, cci } = await open({ destinationForm: { companyIsOwner: true } });
  await cci.fill(ONE);
  lookUps.get(ONE)?.error(failure);
  await fixture.whenStable();
  expect([cci.value.replace(/\D/g, ''), cci.error, dialogs]).toEqual([ONE, '', [{ title: 'Ups' }]]);
  await cci.fill('');
  await cci.fill(ONE);
  lookUps.get(ONE)?.next(bank('CREDITO'));
  expect(form.destination()).toBeDefined();
});

it('restores the destination', async () => {
  const destinationForm = {
    cciNumber: ONE,
    companyIsOwner: false,
    documentType: 1,
    documentNumber: '49000062',
    socialName: 'Carla Espejo',
  };
  const { form, field } = await open({ destinationForm, bank: bank('CREDITO') });
  expect(field('Ingresar DNI').value).toBe('49000062');
  expect(form.destination()?.destinationForm).toEqual(destinationForm);
});
