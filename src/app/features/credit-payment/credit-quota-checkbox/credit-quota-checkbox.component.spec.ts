import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { of, throwError } from 'rxjs';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { CreditQuotaCheckboxComponent } from './credit-quota-checkbox.component';

const QUOTA = {
  number: 3,
  dueDate: '2026-12-01',
  quotaStatus: 'Vencida',
  meanQuota: 900,
  totalInsurance: 10,
  totalInterest: 90,
  totalAmount: 1000,
};

describe('credit quota card', () => {
  const loading = { show: vi.fn(), dismiss: vi.fn() };
  const globalHandle = { handleError: vi.fn() };
  const credits = { quotaDetail: vi.fn() };
  const present = vi.fn();
  const modals = { create: vi.fn(async () => ({ present, onWillDismiss: async () => ({}) })) };
  const stored: Record<string, unknown> = {
    company_selected: 'C1',
    credit_payment_credit_detail: { data: { creditNumber: '500' } },
  };

  function open() {
    const fixture = TestBed.createComponent(CreditQuotaCheckboxComponent);
    const form = vi.fn();
    fixture.componentInstance.registerOnChange(form);
    fixture.componentRef.setInput('quota', QUOTA);
    fixture.detectChanges();
    const element = fixture.nativeElement as HTMLElement;
    const line = [...element.querySelectorAll('p')].find((p) => p.textContent.includes('Vencida: 01/12/2026'));
    return { fixture, form, line, detail: element.querySelector('button') };
  }

  beforeEach(() => {
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        { provide: LoadingService, useValue: loading },
        { provide: GlobalHandleService, useValue: globalHandle },
        { provide: CreditPaymentService, useValue: credits },
        { provide: ModalController, useValue: modals },
        { provide: StorageService, useValue: { get: (key: string) => Promise.resolve(stored[key]) } },
      ],
    });
  });

  it('is ticked by a tap on its lines, unless it is disabled', () => {
    const { fixture, form, line } = open();
    line?.click();
    expect(form.mock.calls).toEqual([[true]]);

    fixture.componentRef.setInput('disabled', true);
    fixture.detectChanges();
    line?.click();
    expect(form).toHaveBeenCalledTimes(1);
  });

  it('opens the detail of the instalment', async () => {
    const answer = { data: { quotaNumber: 3 } };
    credits.quotaDetail.mockReturnValue(of(answer));
    open().detail?.click();
    await vi.waitFor(() => expect(loading.dismiss).toHaveBeenCalled());
    expect(credits.quotaDetail).toHaveBeenCalledWith({ companyID: 'C1', creditNumber: '500', quotaNumber: 3 });
    expect(modals.create).toHaveBeenCalledWith(
      expect.objectContaining({ componentProps: { quota: QUOTA, quotaDetail: answer, shareQuota: false } }),
    );
    expect(present).toHaveBeenCalled();
  });

  it('shows why the detail could not be loaded, and hides the loading overlay', async () => {
    const failure = { error: { errorCode: 'x' } };
    credits.quotaDetail.mockReturnValue(throwError(() => failure));
    open().detail?.click();
    await vi.waitFor(() => expect(globalHandle.handleError).toHaveBeenCalledWith(failure, true));
    expect(loading.dismiss).toHaveBeenCalled();
  });
});
