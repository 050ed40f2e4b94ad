import { TestBed } from '@angular/core/testing';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { AnalitycRepository } from './analityc.repository';
import { AnalitycUsecase } from './analityc.usecase';

const customer = { id: 'u1', subscriberCode: 'G7', economicGroup: true } as CustomerProfile;

function setUp() {
  const sent: unknown[][] = [];
  const record =
    (kind: string) =>
    (...event: unknown[]) =>
      sent.push([kind, ...event]);
  const repository = { formSubmit: record('formSubmit'), trackAction: record('trackAction') };
  TestBed.configureTestingModule({ providers: [{ provide: AnalitycRepository, useValue: repository }] });
  return { analityc: TestBed.inject(AnalitycUsecase), sent };
}

it('puts outcome, error and details into the right members, whatever their order', () => {
  const { analityc, sent } = setUp();
  const details = [{ key: 'tipodoc', value: 'DNI' }];
  analityc.login(true, details);
  analityc.sendPayServiceSubmit(false, 'No se pudo', details);

  expect(sent).toMatchObject([
    ['formSubmit', 'login', { label: 'ingresar', state: 'Envío exitoso', typeError: '', metadata: details }],
    ['formSubmit', 'trackFormSubmit', { state: 'Intención de envío', typeError: 'No se pudo', metadata: details }],
  ]);
});

it('reports a step with its page, the group and numbered details', () => {
  const { analityc, sent } = setUp();
  analityc.trackAction('trackAction', { module: 'money-exchange/quote' }, [{ key: 'amount', value: 5 }], customer);

  expect(sent[0]?.[2]).toMatchObject({
    page: { module: 'money-exchange', section: 'quote', subSection: undefined, viewName: 'localhost:3000:' },
    user: { userId: 'u1', codEmpresa: '', codGrupo: 'G7' },
    data: { 0: { key: 'amount', value: 5 } },
  });
});
