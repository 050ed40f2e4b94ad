import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { lastValueFrom } from 'rxjs';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { HomeTutorialService } from './home-tutorial.service';

it('ends quietly when the phone refuses its preferences, so that the home still loads', async () => {
  const refused = () => Promise.reject(new Error('refused'));
  TestBed.configureTestingModule({
    providers: [
      HomeTutorialService,
      { provide: PhonePreferencesService, useValue: { get: refused } },
      ...[Store, GlobalHandleService, ModalController].map((unused) => ({ provide: unused, useValue: {} })),
    ],
  });
  const opened = TestBed.inject(HomeTutorialService).open();
  await expect(lastValueFrom(opened, { defaultValue: 'nothing' })).resolves.toBe('nothing');
});
