/*
 * Checks that the sheet orders a report once, with the right data, and shows the notice that fits
 * the answer. Each test passes its own `order` function, fills in the form as a user would and
 * looks at the call or at the toast.
 */
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { type Observable, of, Subject, throwError } from 'rxjs';
import { FILE_TYPE } from '@shared/tables/file-type.constants';
import { ButtonHarness } from '@ui/button/button.harness';
import { AlertService } from '@ui/dialogs/alert.service';
import { InputHarness } from '@ui/input/input.harness';
import { ReportSheetComponent } from './report-sheet.component';

const toastShow = vi.fn(async () => undefined);
let fixture: ComponentFixture<ReportSheetComponent>;
let page: HTMLElement;

async function open(order: () => Observable<unknown>): Promise<void> {
  // The mock is shared by all tests, so calls from an earlier one would break the "exactly once"
  // checks.
  toastShow.mockClear();
  TestBed.configureTestingModule({ providers: [{ provide: AlertService, useValue: { toastShow } }] });
  fixture = TestBed.createComponent(ReportSheetComponent);
  const inputs = {
    title: 'Compartir Historial',
    formats: [FILE_TYPE.pdf, FILE_TYPE.xls],
    filters: ['Autorizadas | Todos'],
    order,
    success: { message: 'Enviado' },
    failure: { message: 'No enviado' },
  };
  // The required inputs need their values before the first rendering, since reading one without a
  // value throws an error.
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  page = fixture.nativeElement;
  await fixture.whenStable();
}

async function send(email: string): Promise<void> {
  await new InputHarness(page, 'Ingresa correo electrónico').fill(email);
  // Renders the valid address first, so that the button is enabled when it is tapped.
  fixture.detectChanges();
  new ButtonHarness(page, 'Enviar').tap();
  await fixture.whenStable();
}

it('sends one request, with the chosen format and without a blank after the address', async () => {
  // Never answers, so the request is still open at the end and the button has to stay disabled.
  const answer = new Subject();
  const order = vi.fn(() => answer);
  await open(order);
  new ButtonHarness(page, 'Excel').tap();
  await send('ana@quillavanta.pe ');
  expect(order).toHaveBeenCalledExactlyOnceWith({ email: 'ana@quillavanta.pe', fileType: 2 });
  expect(new ButtonHarness(page, 'Enviar').disabled).toBe(true);
});

// Three endings of a request. `null` arrives without an error but still counts as a failure,
// because the sheet only checks whether the answer is truthy.
it.each([
  ['taken', of(['report']), { message: 'Enviado', type: 'success' }],
  ['answered without a report', of(null), { message: 'No enviado', type: 'warning' }],
  ['refused', throwError(() => new Error('500')), { message: 'No enviado', type: 'warning' }],
])('shows that the request was %s', async (_outcome, answer, notice) => {
  await open(() => answer);
  await send('ana@quillavanta.pe');
  expect(toastShow).toHaveBeenCalledExactlyOnceWith(notice);
});
