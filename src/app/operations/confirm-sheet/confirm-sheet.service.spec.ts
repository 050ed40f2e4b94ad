import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { PlatformService } from '@phone/platform.service';
import { DataService } from '@session/data.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { ConfirmSheetService, PASSWORD_ONLY, transferSize, WITH_CODE } from './confirm-sheet.service';

@Component({ selector: 'qno-sheet', template: '' })
class Sheet {}

it.each([
  ['own accounts', transferSize('OWN'), 640, false, false, 0.3481],
  ['third party, physical token', transferSize('QNO'), 800, false, false, 0.4225],
  ['third party, digital token', transferSize('OTHER'), 844, true, true, 0.3738],
  ['payment, physical token', WITH_CODE, 667, true, false, 0.5394],
  ['payment, digital token', WITH_CODE, 640, false, true, 0.4493],
  ['exchange', PASSWORD_ONLY, 800, true, true, 0.2989],
])('opens with the right height: %s', async (_kind, size, deviceHeight, ios, isOwnToken, part) => {
  const sheet = { style: document.body.style, onWillDismiss: async () => ({}), present: async () => undefined };
  const create = vi.fn(async () => sheet);
  TestBed.configureTestingModule({
    providers: [
      { provide: ModalController, useValue: { create } },
      { provide: PlatformService, useValue: { ios } },
      { provide: DataService, useValue: { deviceHeight } },
      { provide: DigitalTokenStatusService, useValue: { isOwnToken: async () => isOwnToken } },
      { provide: LoadingService, useValue: { dismiss: async () => undefined } },
    ],
  });
  await TestBed.inject(ConfirmSheetService).open(Sheet, {}, size);
  expect(create).toHaveBeenCalledWith(expect.objectContaining({ breakpoints: [0, part], initialBreakpoint: part }));
});
