import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { NavController } from '@ionic/angular/nav-controller';
import { Subject } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { TokenService } from '@bank/token/token.service';
import { StorageService } from '@phone/storage/storage.service';
import { SessionEndService } from '@session/session-end.service';
import { MemoryStorage } from '@session/session.testing';
import { enterPage } from '@ui/page/page.testing';
import { TypedSecretsService } from '../../typed-secrets.service';
import type { MigrationRecord } from '../migration-record';
import { MigrationService } from '../migration.service';
import { MigrationConfirmationPage } from './migration-confirmation.page';

const RECORD: MigrationRecord = {
  document: { id: '7', type: 'DNI', value: '40000015', firtsMigration: true, userType: 1 },
  forms: {
    isAndroid: true,
    name: 'Ana',
    email: 'ana@example.com',
    phone: '987654321',
    psw: 'Clave-951',
    token: '123456',
    termsAndPolicies: true,
    authorizedData: false,
  },
  hasToken: true,
  isDeviceAffiliated: false,
};

it('asks for the password again when it has been forgotten, and sends nothing without it', async () => {
  const storage = new MemoryStorage();
  const send = vi.fn();
  const navigateBack = vi.fn(async () => true);
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: StorageService, useValue: storage },
      { provide: SessionEndService, useValue: { ended$: new Subject() } },
      { provide: MigrationService, useValue: { send } },
      { provide: AnalitycUsecase, useValue: {} },
      { provide: TokenService, useValue: {} },
      { provide: NavController, useValue: { navigateBack } },
    ],
  });
  const secrets = TestBed.inject(TypedSecretsService);
  await secrets.storeMigration(RECORD);
  expect(await secrets.migration()).toEqual(RECORD);
  expect(JSON.stringify([...storage.values])).not.toMatch(/Clave-951|123456"/);
  secrets.forget();

  const fixture = TestBed.createComponent(MigrationConfirmationPage);
  await enterPage(fixture);
  await vi.waitFor(() => expect(navigateBack).toHaveBeenCalledWith('auth/migration-form'));
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('#sendConfirm button')?.click();
  expect(send).not.toHaveBeenCalled();
  expect(storage.values.has('migration_form')).toBe(false);
});
