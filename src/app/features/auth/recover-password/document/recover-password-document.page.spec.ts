import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideIonicAngular } from '@ionic/angular/provide';
import { StorageService } from '@phone/storage/storage.service';
import { MemoryStorage } from '@session/session.testing';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import { ButtonHarness } from '@ui/button/button.harness';
import { InputHarness } from '@ui/input/input.harness';
import { enterPage } from '@ui/page/page.testing';
import { DocumentFieldComponent } from '../../document-field/document-field.component';
import { FindEmailsService } from './find-emails.service';
import { RecoverPasswordDocumentPage } from './recover-password-document.page';

type Recovery = Awaited<ReturnType<typeof open>>;

async function open() {
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: FindEmailsService, useValue: { getLocations: () => undefined, find: async () => false } },
      { provide: StorageService, useClass: MemoryStorage },
    ],
  });
  const fixture = TestBed.createComponent(RecoverPasswordDocumentPage);
  const page = fixture.nativeElement as HTMLElement;
  await enterPage(fixture);
  const type = async (number: string) => {
    await new InputHarness(page, 'documento de identidad').fill(number);
    await fixture.whenStable();
  };
  const choose = (kind: number) => {
    fixture.debugElement.query(By.directive(DocumentFieldComponent)).triggerEventHandler('typeChange', kind);
    return fixture.whenStable();
  };
  return { page, type, choose };
}

it.each([
  ['number', ({ type }: Recovery) => type('42000003')],
  ['kind', ({ choose }: Recovery) => choose(DOCUMENT_TYPE.cex.value)],
])('calls a document invalid only until the user changes its %s', async (_what, change) => {
  const recovery = await open();
  const { page, type } = recovery;
  await type('42000005');
  new ButtonHarness(page, 'Continuar').tap();
  await vi.waitFor(() => expect(page.textContent).toContain('Documento de identidad inválido'));
  // Entering and leaving the field changes nothing.
  await type('42000005');
  expect(page.textContent).toContain('Documento de identidad inválido');
  await change(recovery);
  expect(page.textContent).not.toContain('Documento de identidad inválido');
});
