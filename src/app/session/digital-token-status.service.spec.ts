import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { TokenService } from '@bank/token/token.service';
import { StorageService } from '@phone/storage/storage.service';
import { DigitalTokenStatusService } from './digital-token-status.service';
import { MemoryStorage } from './session.testing';

it.each([
  ['the user', 'qno-7', true],
  ['somebody else', 'qno-8', false],
  ['somebody, and the bank does not say who the user is', undefined, false],
])('tells whose digital token the phone is: that of %s', async (_whose, userID, isOwn) => {
  const storage = new MemoryStorage();
  // At the start of the app anybody's token counts.
  storage.values.set('has_digital_token', true);
  const digipassCheckRegistry = (asked?: string) =>
    of(asked === 'qno-8' ? { status: 'error', body: '' } : { status: 'success', body: 'enabled' });
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: storage },
      { provide: TokenService, useValue: { digipassCheckRegistry } },
    ],
  });
  const status = TestBed.inject(DigitalTokenStatusService);
  await status.refresh(userID);
  expect(await status.isOwnToken()).toBe(isOwn);
});
