import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { EncryptionService } from '@phone/storage/encryption.service';
import { StorageService } from '@phone/storage/storage.service';
import { MemoryStorage } from '@session/session.testing';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { of } from 'rxjs';
import { enterPage } from '@ui/page/page.testing';
import { TokenPage } from './token.page';

const NONE = ' ';

async function show(hard: string, digital: string, { products = 1, allowDigitalToken = true } = {}) {
  const storage = new MemoryStorage();
  const tokens = [
    { type: 'HARD', status: hard, serialNumber: 'FT1', observation: 'Pila baja' },
    { type: 'DIGITAL', status: digital, serialNumber: 'DT1', observation: null },
  ];
  storage.values.set('informTokens', { data: { tokens } });
  const list = Array.from({ length: products }, () => ({}));
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideStore(),
      { provide: AnalitycUsecase, useValue: {} },
      { provide: StorageService, useValue: storage },
      { provide: EncryptionService, useValue: { decryptData: async () => ({ id: '7', allowDigitalToken }) } },
      { provide: LoadProductsBalancesService, useValue: { load: () => of({ products: list }) } },
    ],
  });
  const fixture = TestBed.createComponent(TokenPage);
  await enterPage(fixture);
  await vi.waitFor(() => expect(fixture.nativeElement.querySelector('ion-content > *')).not.toBeNull());
  const texts = (selector: string) =>
    [...(fixture.nativeElement as HTMLElement).querySelectorAll(selector)].map(({ textContent }) =>
      textContent?.trim(),
    );
  return {
    headings: texts('h2'),
    values: texts('dt + dd'),
    actions: texts('button').slice(1),
    note: texts('qno-card-message'),
  };
}

const DETAILS = 'Más detalles del token';
const AFFILIATE = 'Afiliarme a token digital';

it.each([
  ['no token', NONE, NONE, {}, ['No estás afiliado a token'], [AFFILIATE]],
  [
    'no token and none allowed',
    NONE,
    NONE,
    { allowDigitalToken: false },
    ['No tienes disponiblela afiliación a Token digital'],
    [],
  ],
  ['no accounts', NONE, NONE, { products: 0 }, ['Aún no tienes cuentas asignadas'], []],
  ['a physical token', 'ACTIVE', NONE, {}, ['Token físico'], [DETAILS, AFFILIATE]],
  ['a token on its way', NONE, 'ASSIGNED', {}, ['Token Digital'], [DETAILS, AFFILIATE]],
  ['a sleeping token', NONE, 'INACTIVE', {}, ['Token Digital'], [DETAILS, 'Desafiliar']],
  ['a blocked token', NONE, 'BLOCKED_TEMPORAL', {}, ['Token Digital'], [DETAILS]],
])('shows the right actions to a user with %s', async (_who, hard, digital, user, headings, actions) => {
  const shown = await show(hard, digital, user);
  expect([shown.headings, shown.actions, shown.note]).toEqual([headings, actions, []]);
});

it('shows the state, the serial number and the dates, and how to ask for a digital token', async () => {
  const { values, note } = await show('BLOCKED_DEFINITIVE', 'UNHEARD_OF', { allowDigitalToken: false });
  expect(values).toEqual(['-', 'FT1', 'Bloqueado difinitivamente', 'Pila baja']);
  expect(note[0]).toContain('(Lima) o al');
});
