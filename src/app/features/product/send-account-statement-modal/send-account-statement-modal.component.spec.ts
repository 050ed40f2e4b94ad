import { TestBed } from '@angular/core/testing';
import { ProductService } from '@bank/product/product.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { SendAccountStatementModalComponent } from './send-account-statement-modal.component';

it('is high enough for the months when the user comes back to them at once', async () => {
  TestBed.configureTestingModule({
    providers: [ProductService, AlertService, LoadingService].map((provide) => ({ provide, useValue: {} })),
  });
  let height = 0.9;
  const sheet = Object.assign(document.createElement('div'), {
    // Like Ionic's sheet, which has its new height only when it stops.
    async setCurrentBreakpoint(next: number) {
      if (next === height) return;
      await new Promise((resolve) => setTimeout(resolve));
      height = next;
    },
  });
  const { componentInstance, componentRef, nativeElement } = TestBed.createComponent(
    SendAccountStatementModalComponent,
  );
  vi.spyOn(nativeElement as HTMLElement, 'closest').mockReturnValue(sheet);
  componentRef.setInput('initialBreakpoint', 0.9);
  componentRef.setInput('emailBreakpoint', 0.5);
  componentInstance['changeStep'](2);
  await Promise.resolve();
  componentInstance['changeStep'](1);
  await componentInstance['lastMove'];
  expect(height).toBe(0.9);
});
