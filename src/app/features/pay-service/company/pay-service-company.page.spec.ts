import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { of, throwError } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { PaymentService } from '@bank/payment/payment.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { enterPage } from '@ui/page/page.testing';
import { PayServiceCompanyPage } from './pay-service-company.page';

it('says that no company was found only when the bank has sent its companies', async () => {
  const listCompanies = vi.fn().mockReturnValueOnce(throwError(() => ({ status: 500 })));
  listCompanies.mockReturnValue(of({ data: { companyServices: [] } }));
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: AnalitycUsecase, useValue: {} },
      { provide: PaymentService, useValue: { listCompanies } },
      { provide: GlobalHandleService, useValue: { handleError: async () => true } },
    ],
  });
  const fixture = TestBed.createComponent(PayServiceCompanyPage);
  const shown = () => (fixture.nativeElement as HTMLElement).querySelector('qno-empty-list')?.textContent.trim();
  await enterPage(fixture);
  expect(shown()).toBe('¡Ups! Hubo un error al cargar las empresas.');
  await enterPage(fixture);
  expect(shown()).toBe('No se encontraron resultados.');
});
