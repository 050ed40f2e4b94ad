/*
 * Opens the confirmation sheets of several features through their own services, down to a fake
 * `ModalController`, and checks the height that arrives there. The platform, the window height and
 * the digital token are faked for each case, so the expected shares can be calculated by hand. The
 * result of the fake sheet has to come back to the caller.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { MoneyExchangeConfirmService } from '@features/money-exchange/confirm-modal/money-exchange-confirm.service';
import { PayConfirmModalService } from '@features/pay-service/confirm-modal/pay-confirm-modal.service';
import { SunatPaymentService } from '@features/sunat-payment/confirm-modal/sunat-payment.service';
import { TransferAbroadConfirmService } from '@features/transfer-abroad/confirm-modal/transfer-abroad-confirm.service';
import { OperationConfirmService as SimpleConfirmService } from '@features/transfer/confirm-modal/cam/operation-confirm.service';
import { OperationConfirmService } from '@features/transfer/confirm-modal/tin/operation-confirm.service';
import { PlatformService } from '@phone/platform.service';
import { DataService } from '@session/data.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { LoadingService } from '@ui/dialogs/loading.service';

interface Opener {
  presentModal(data: object, hasDigitalToken?: boolean): Promise<{ data?: unknown }>;
}

type Case = [
  name: string,
  service: Type<unknown>,
  kind: string,
  height: number,
  ios: boolean,
  token: boolean,
  part: number,
];

// The last number is content / usable height + 0.02, rounded to four places, where iPhones lose 47
// pixels for the status bar. Taxes: 322 / (667 - 47) + 0.02 = 0.5394. For bills with a digital
// token, the window counts as 110 pixels higher: 322 / (800 + 110) + 0.02 = 0.3738.
it.each<Case>([
  ['own accounts', OperationConfirmService, 'OWN', 640, false, false, 0.3481],
  ['own accounts, simple', SimpleConfirmService, 'OWN', 844, true, true, 0.2835],
  ['third party, physical token', OperationConfirmService, 'QNO', 800, false, false, 0.4225],
  ['third party, digital token', OperationConfirmService, 'OTHER', 844, true, true, 0.3738],
  ['bills, digital token', PayConfirmModalService, '', 800, false, true, 0.3738],
  ['taxes, physical token', SunatPaymentService, '', 667, true, false, 0.5394],
  ['abroad, digital token', TransferAbroadConfirmService, '', 640, false, true, 0.4493],
  ['exchange', MoneyExchangeConfirmService, '', 800, true, true, 0.2989],
])(
  'opens a sheet of the right height and gives its result: %s',
  async (_name, type, kind, height, ios, token, part) => {
    const result = { data: { success: true } };
    // The style has to be a real one, because the bottom sheet sets its height with `setProperty`
    // before it is shown.
    const sheet = { style: document.body.style, onWillDismiss: async () => result, present: async () => undefined };
    const create = vi.fn(async () => sheet);
    TestBed.configureTestingModule({
      providers: [
        OperationConfirmService,
        PayConfirmModalService,
        { provide: ModalController, useValue: { create } },
        { provide: PlatformService, useValue: { ios, textGrowth: () => 1 } },
        { provide: DataService, useValue: { deviceHeight: height } },
        { provide: DigitalTokenStatusService, useValue: { isOwnToken: async () => token } },
        { provide: LoadingService, useValue: { dismiss: async () => undefined } },
      ],
    });
    const service = TestBed.inject(type) as Opener;
    expect(await service.presentModal({ transferTypeSaved: kind }, token)).toBe(result);
    // Without a second step there are just two breakpoints, and the 0 lets the user pull the sheet
    // down to close it.
    expect(create).toHaveBeenCalledWith(
      expect.objectContaining({ cssClass: 'custom-modal', breakpoints: [0, part], initialBreakpoint: part }),
    );
  },
);
