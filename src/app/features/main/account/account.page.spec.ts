import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { EncryptionService } from '@phone/storage/encryption.service';
import { enterPage } from '@ui/page/page.testing';
import { AccountPage } from './account.page';

it.each([
  [{ fullName: 'ángela Ríos', admin: true }, ['Á', 'ángela Ríos', 'Usuario administrador']],
  [{ fullName: 'Iván Peña', representativeLegal: true }, ['I', 'Iván Peña', 'Usuario RL']],
  [{ admin: true, representativeLegal: true }, ['', '', 'Usuario administrador RL']],
  [null, ['', '', 'Usuario consulta']],
])('shows who is signed in: %o', async (customer, shown) => {
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideStore(),
      { provide: EncryptionService, useValue: { decryptData: async () => customer } },
    ],
  });
  const fixture = TestBed.createComponent(AccountPage);
  await enterPage(fixture);
  const lines = (fixture.nativeElement as HTMLElement).querySelectorAll('section > *');
  expect([...lines].map(({ textContent }) => textContent)).toEqual(shown);
});
