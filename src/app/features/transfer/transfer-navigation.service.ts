import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import type { FrequentTransfer } from '@bank/transfer/frequent-transfer';
import type { FrequentAbroadDetail } from '@bank/transfer/transfer-abroad-detail';
import { AbroadData } from '@features/transfer-abroad/abroad-data';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { MainGeneralService } from '@session/main-general.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { TRANSFER_TYPE_THIRD, TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { TransferData } from './transfer-data';

const { path, home, destination, amountTin, amountCam, sendTypeTin, confirmationTin, confirmationCam } =
  transferRoutesConst;
const { transferConstancyTin, transferConstancyCam } = mainRoutesConst.operation;
const { third, own, abroad } = TRANSFER_TYPES;
/** The address of the transfer home ends with the type to show first. */
const HOME = home.fullPath.replace(third.code, '');
const DESTINATION = `${path}/third${destination.fullPath}`;

/** What a new transfer already has. */
export interface GivenSteps extends Partial<TransferSteps> {
  /** Of a frequent transfer abroad. */
  readonly frequentDetail?: FrequentAbroadDetail;
}

/**
 * Navigation between the steps of a transfer within the country. The next and the previous page depend on the stored
 * type of transfer and on the current address.
 */
@Injectable({ providedIn: 'root' })
export class TransferNavigationService {
  private readonly abroad = inject(AbroadData);
  private readonly data = inject(TransferData);
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly receipts = inject(ReceiptOpenerService);

  /** Without its leading slash. */
  private get url(): string {
    return this.router.url.slice(1);
  }

  private get isHome(): boolean {
    return this.url.startsWith(HOME);
  }

  /** Begins a transfer of the stored type, without data of the one before. */
  async newTransfer({ frequentDetail, ...steps }: GivenSteps = {}): Promise<void> {
    await this.data.clear();
    await this.data.keep(steps);
    if (frequentDetail) await this.abroad.keep({ frequentDetail });
    await this.openFirst();
  }

  async goForward(): Promise<void> {
    const road = this.roadOf(await this.data.read('transferType', 'thirdTransferType'));
    const at = this.isHome ? 0 : road.indexOf(this.url);
    const next = road[at + 1];
    if (at < 0 || !next) return;
    await (at + 2 === road.length ? this.receipts.open(next) : this.nav.navigateForward(next));
  }

  /** Also deletes the values stored by the current page. */
  async goBack(): Promise<void> {
    const { frequent, ...kind } = await this.data.read('transferType', 'thirdTransferType', 'frequent');
    const road = this.roadOf(kind);
    const isOwn = kind.transferType === own.code;
    const at = road.indexOf(this.url);
    if (at === 0 || (at === 1 && isOwn)) return this.redirectsToHome(isOwn);
    if (at === 1) return this.transferAmount(frequent);
    if (at < 0) return;
    if (isOwn || this.url.endsWith(sendTypeTin.fullPath)) await this.data.forget('sendtype');
    await this.nav.navigateBack(road[at - 1] ?? home.fullPath);
  }

  /** Whether the current page is a step of the stored transfer. */
  async isOnRoad(): Promise<boolean> {
    const kind = await this.data.read('transferType', 'thirdTransferType');
    // The history of own transfers also stores its type, beside the steps of an unfinished transfer to others.
    const isMixed = kind.transferType === own.code && kind.thirdTransferType;
    return !isMixed && this.roadOf(kind).includes(this.url);
  }

  /**
   * A link can open a page without the earlier steps, or during another transfer. The type of transfer then comes from the
   * address, and the steps of the other one are deleted. Otherwise the page would name an account that gets no money.
   */
  async keepKindOfAddress(): Promise<void> {
    const { transferData } = await this.data.read('transferData');
    const isOnRoad = await this.isOnRoad();
    // With a sent transfer, the confirmation would open its receipt, as if the new one were sent.
    if (transferData || !isOnRoad) await this.data.clear();
    if (isOnRoad) return;
    const kind = this.url.split('/')[1]?.toUpperCase();
    const thirdTransferType = Object.values(TRANSFER_TYPE_THIRD).find(({ code }) => code === kind)?.code;
    const { code: transferType } = kind === own.code ? own : third;
    await this.data.keep({ transferType, ...(thirdTransferType && { thirdTransferType }) });
  }

  private async openFirst(): Promise<void> {
    const { frequent, ...kind } = await this.data.read('transferType', 'thirdTransferType', 'frequent');
    const [start, second] = this.roadOf(kind);
    // A frequent transfer has its destination already.
    const domestic = kind.transferType === third.code && !frequent ? start : second;
    const first =
      kind.transferType === abroad.code ? transferAbroadRoutesConst.transferAbroadFormHome.fullPath : domestic;
    if (!first) return;
    // From a receipt, "back" must not open the pages of the finished transfer.
    await (this.isHome ? this.nav.navigateForward(first) : this.nav.navigateRoot(first));
  }

  /** Back from the amount. Frequent transfers have no destination page. */
  private async transferAmount(frequentData: FrequentTransfer | undefined): Promise<void> {
    await this.data.forgetAmount();
    await this.nav.navigateBack(frequentData ? home.fullPath : DESTINATION);
  }

  private async redirectsToHome(isOwn: boolean): Promise<void> {
    await this.data.clear();
    await this.data.forget('transferType');
    if (isOwn) await this.data.keep({ storageData: own });
    await this.nav.navigateBack(home.fullPath);
  }

  /** The addresses of all steps of a transfer, from the first page to the receipt. Abroad, the pages know their own way. */
  private roadOf({ transferType, thirdTransferType }: Partial<TransferSteps>): readonly string[] {
    if (transferType === third.code) {
      const segment = `${path}/${(thirdTransferType ?? third.code).toLowerCase()}`;
      const { code: other } = TRANSFER_TYPE_THIRD.other;
      return [
        DESTINATION,
        segment + amountTin.fullPath,
        ...(thirdTransferType === other ? [segment + sendTypeTin.fullPath] : []),
        segment + confirmationTin.fullPath,
        `${transferConstancyTin.fullPath}/third`,
      ];
    }
    if (transferType !== own.code) return [];
    const segment = `${path}/own`;
    // A transfer that has started keeps its pages, even if the setting changes meanwhile.
    const isStarting = !this.url.startsWith(segment);
    const isReserved = isStarting ? this.mainGeneral.activeTransfersWithCVD : !this.url.endsWith('-cam');
    return isReserved
      ? [HOME, segment + amountTin.fullPath, segment + confirmationTin.fullPath, `${transferConstancyTin.fullPath}/own`]
      : [
          HOME,
          segment + amountCam.fullPath,
          segment + confirmationCam.fullPath,
          `${transferConstancyCam.fullPath}/own`,
        ];
  }
}
