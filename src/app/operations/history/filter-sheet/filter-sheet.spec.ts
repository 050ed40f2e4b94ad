import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { ModalController } from '@ionic/angular/modal-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { EncryptionService } from '@phone/storage/encryption.service';
import { TRANSFER_DATA } from '@phone/storage/flow-keys.constants';
import { COMPANIES, PRODUCTS, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { ButtonGroupHarness } from '@ui/button-group/button-group.harness';
import { ButtonHarness } from '@ui/button/button.harness';
import { InputDateComponent } from '@ui/input-date/input-date.component';
import { SelectHarness } from '@ui/select/select.harness';
import { historyRange } from './filter-dates';
import { HistoryFilterModalComponent } from './history-filter-modal.component';

it.each([
  // A range has six months at most, also when the last month is short.
  ['2026-08-31', '2027-05-20', '2027-02-28', '2027-02-28'],
  ['2026-12-10', '2027-05-20', '2027-05-20', '2027-05-20'],
  ['2027-03-15', '2027-03-01', '2027-03-15', '2027-05-20'],
])('keeps a range from %s to %s within six months and before tomorrow', (startDate, end, endDate, latestEnd) => {
  expect(historyRange({ startDate, endDate: end }, '2027-05-20')).toEqual({ endDate, latestEnd });
});

const account = (id: string, company: string, currency: object = { code: 'PEN', symbol: 'S/' }) => ({
  id,
  type: 'IMPACS',
  shortDescription: `Corriente ${id}`,
  currency,
  company: { id: company },
  balances: { available: 1234.5 },
});

let fixture: ComponentFixture<HistoryFilterModalComponent>;
let page: HTMLElement;
const dismiss = vi.fn();

beforeEach(async () => {
  vi.useFakeTimers({ now: new Date('2027-05-20T10:00:00'), toFake: ['Date'] });
  dismiss.mockClear();
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideStore(),
      { provide: ModalController, useValue: { dismiss } },
      { provide: EncryptionService, useValue: { decryptData: async () => ({ economicGroup: true }) } },
    ],
  });
  const storage = TestBed.inject(StorageService);
  await storage.set(TOKEN, {});
  await storage.set(COMPANIES, [
    { id: 'C1', name: 'Textiles' },
    { id: 'C2', name: 'Telares' },
  ]);
  // Without its currency, an account can't pay, but has a history.
  const unknown = [account('B1', 'C2', {}), account('B2', 'C2', {})];
  await storage.set(PRODUCTS, [account('A1', 'C1'), account('A2', 'C1'), ...unknown]);
  await storage.set(TRANSFER_DATA.historyChargeEconomicGroupId, 'C1');
  await storage.set(TRANSFER_DATA.historyChargeAccountId, 'A2');
  fixture = TestBed.createComponent(HistoryFilterModalComponent);
  page = fixture.nativeElement;
  await settle();
});
afterEach(() => vi.useRealTimers());

async function settle(): Promise<void> {
  await fixture.whenStable();
  await vi.waitFor(() => expect(page.querySelector('qno-button-group')).toBeTruthy());
  await fixture.whenStable();
}
const days = () =>
  fixture.debugElement.queryAll(By.directive(InputDateComponent)).map((field) => field.componentInstance);
const shown = () => new SelectHarness(fixture, 'Selecciona una cuenta').text;

it('starts with the values of the page, and "Limpiar" restores them', async () => {
  expect([shown(), new ButtonHarness(page, 'Aplicar').disabled]).toEqual(['Cuenta Corriente A2', true]);
  new SelectHarness(fixture, 'Selecciona una empresa').choose('Telares');
  await settle();
  expect([shown(), new ButtonHarness(page, 'Aplicar').disabled]).toEqual(['Cuenta Corriente B1', false]);
  new ButtonHarness(page, 'Limpiar').tap();
  await vi.waitFor(() => expect(shown()).toBe('Cuenta Corriente A2'));
});

it('gives and stores the chosen values, with six months at most for operations that are not authorized', async () => {
  new SelectHarness(fixture, 'Selecciona una empresa').choose('Telares');
  await settle();
  new SelectHarness(fixture, 'Selecciona una cuenta').choose('Cuenta Corriente B2');
  await settle();
  const [start] = days();
  start.onChangeDate('2026-09-01');
  new ButtonGroupHarness(page).choose('No Autorizadas');
  await settle();
  expect(page.textContent).not.toContain('de los últimos 12 meses');
  new ButtonHarness(page, 'Aplicar').tap();
  await vi.waitFor(() => expect(dismiss).toHaveBeenCalled());
  expect(dismiss.mock.calls[0]?.[0]).toMatchObject({
    startDate: '2026-11-20',
    endDate: '2027-05-20',
    searchType: 'UNAUTHORIZED',
    status: 'ALL',
    companyId: 'C2',
    account: { id: 'B2' },
  });
  expect(await TestBed.inject(StorageService).get(TRANSFER_DATA.historyChargeEconomicGroupId)).toBe('C2');
});
