import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TRANSFER_ABROAD, TRANSFER_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { MainGeneralService } from '@session/main-general.service';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';

const { isFrequent, ...ABROAD_STEPS } = TRANSFER_ABROAD;
/** What the steps of a transfer keep. The kind of transfer stays: it says which first step comes next. */
const STEPS = [
  TRANSFER_DATA.thirdTransferType,
  TRANSFER_DATA.destinationForm,
  TRANSFER_DATA.bank,
  TRANSFER_DATA.beneficiary,
  TRANSFER_DATA.transferAmount,
  TRANSFER_DATA.amountForm,
  TRANSFER_DATA.commission,
  TRANSFER_DATA.exchangeRate,
  TRANSFER_DATA.sendtype,
  TRANSFER_DATA.transferData,
  TRANSFER_DATA.transferDetailData,
  TRANSFER_DATA.trackerDetailData,
  TRANSFER_DATA.TRANSFER_TC,
  TRANSFER_DATA.ticket,
  TRANSFER_DATA.frequent,
  ...Object.values(ABROAD_STEPS),
];

/** Leads through the steps of a transfer. */
@Injectable({ providedIn: 'root' })
export class TransferNavigationService {
  private readonly storage = inject(StorageService);
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly nav = inject(NavController);

  /** Opens the first step of the stored kind of transfer, with nothing left of the transfer before. */
  async newTransfer(): Promise<void> {
    const kind = await this.storage.get<string>(TRANSFER_DATA.transferType);
    await Promise.all(STEPS.map((key) => this.storage.remove(key)));
    const first = this.firstStep(kind);
    if (first) await this.nav.navigateRoot(first);
  }

  private firstStep(kind: string | null | undefined): string | undefined {
    const { path, destination, amountTin, amountCam } = transferRoutesConst;
    switch (kind) {
      case TRANSFER_TYPES.third.code:
        return `${path}/third${destination.fullPath}`;
      case TRANSFER_TYPES.own.code:
        return `${path}/own${(this.mainGeneral.activeTransfersWithCVD ? amountTin : amountCam).fullPath}`;
      case TRANSFER_TYPES.abroad.code:
        return transferAbroadRoutesConst.transferAbroadFormHome.fullPath;
      default:
        return undefined;
    }
  }
}
