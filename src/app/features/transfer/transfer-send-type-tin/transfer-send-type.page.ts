/*
 * Lets the user choose how money goes to another bank and add a description. On entering, the
 * stored steps are read and put into one signal, from which the way, the total and the state of
 * the button are computed. Continuing runs the checks of OtherBankChecksService, stores the choice
 * and only then asks the navigation service for the next page. Without the earlier steps, or after
 * the transfer was sent, the page returns to the transfer home.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import { createDescription, DescriptionFieldComponent } from '@operations/description/description-field.component';
import { ScheduleModalComponent } from '@operations/transfer-detail/send-type-info/schedule-modal.component';
import {
  SHIPPING_COMMISSION_HEIGHT,
  ShippingCommissionTinModalComponent,
} from '@operations/transfer-detail/send-type-info/shipping-commission-tin-modal.component';
import { ShippingTypeTinModalComponent } from '@operations/transfer-detail/send-type-info/shipping-type-tin-modal.component';
import { exactResult } from '@shared/helpers/exact-result';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { INTERMEDIARY, type SendType } from '@shared/tables/transfer-types.constants';
import { ButtonGroupItemComponent } from '@ui/button-group/button-group-item.component';
import { ButtonGroupComponent } from '@ui/button-group/button-group.component';
import { ButtonComponent } from '@ui/button/button.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { HeaderComponent } from '@ui/header/header.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TransferData } from '../transfer-data';
import { TransferNavigationService } from '../transfer-navigation.service';
import { OtherBankChecksService, type OtherBankSteps } from './other-bank-checks.service';
import { wayOf } from './way';

const { CCEI, CCE, BCR } = INTERMEDIARY;
/** The first available one is preselected. */
const SEND_TYPES = [
  { code: CCEI.code, label: 'Inmediata' },
  { code: CCE.code, label: 'Diferida' },
  { code: BCR.code, label: 'BCR' },
] as const;

/** Page with the ways to send money to another bank, their duration and their fees. */
@Component({
  selector: 'qno-transfer-send-type',
  imports: [
    ButtonComponent,
    ButtonGroupComponent,
    ButtonGroupItemComponent,
    DescriptionFieldComponent,
    FooterComponent,
    FreeBadgeComponent,
    HeaderComponent,
    IonContent,
    IonIcon,
    MoneyPipe,
    ReactiveFormsModule,
  ],
  templateUrl: './transfer-send-type.page.html',
  styleUrl: './transfer-send-type.page.css',
})
export class TransferSendTypePage {
  private readonly checks = inject(OtherBankChecksService);
  private readonly fullSheets = inject(FullSheetService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly navigation = inject(TransferNavigationService);
  private readonly sheets = inject(BottomSheetService);
  private readonly data = inject(TransferData);

  /**
   * Undefined until the stored steps have been read and found complete. Until then there is no way
   * and no total, and the user can't continue.
   */
  private readonly kept = signal<OtherBankSteps | undefined>(undefined);
  protected readonly sendTypes = SEND_TYPES;
  protected readonly buttonControl = new FormControl<SendType>(CCEI.code, { nonNullable: true });
  /**
   * Follows the control, so the computed values below react to it. The control emits only on
   * changes, hence the same initial value in both places.
   */
  protected readonly sendType = toSignal(this.buttonControl.valueChanges, { initialValue: CCEI.code });
  protected readonly description = createDescription();
  private readonly descriptionStatus = toSignal(this.description.statusChanges, { initialValue: 'VALID' });
  private readonly group = viewChild(ButtonGroupComponent);
  /**
   * True while the checks run, so that a second press can't start them again.
   */
  private readonly isBusy = signal(false);

  /**
   * Computed again when the steps or the chosen type change. The time is read at that moment,
   * since it decides whether a way is open.
   */
  protected readonly way = computed(() => {
    const steps = this.kept();
    return steps && wayOf(this.sendType(), steps.commission, new Date());
  });
  /** What the charge account pays, including the fee. Null if the fee is unknown. */
  protected readonly totalAmount = computed(() => {
    // With an exchange rate its total is used, otherwise the amount as entered: "100" with a fee
    // of 3.5 gives 103.5. A missing way or fee becomes the text "undefined" or "null", which
    // parses to NaN and gives null, while a fee of 0 is a valid one.
    const { transferAmount, TRANSFER_TC: rate } = this.kept() ?? {};
    const fee = parseFloat(String(this.way()?.convertedFee));
    return Number.isNaN(fee) ? null : exactResult((rate?.total ?? Number(transferAmount?.amount)) + fee);
  });
  protected readonly chargeSymbol = computed(() => this.kept()?.chargeAccount.currency.symbol);
  /**
   * An obstacle of the chosen way blocks the button, as does any status of the description other
   * than VALID.
   */
  protected readonly canContinue = computed(
    () => !!this.way() && !this.way()?.obstacle && this.descriptionStatus() === 'VALID' && !this.isBusy(),
  );

  /**
   * Also handed to the checks, which send their question to the other bank through it.
   */
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => undefined });

  private async initData(): Promise<void> {
    this.isBusy.set(false);
    // `others` holds the frequent transfer and the exchange rate. Both are optional, so they
    // aren't tested below but still reach the checks.
    const { transferAmount, commission, chargeAccount, destinationForm, sendtype, transferData, ...others } =
      await this.data.read(
        'transferAmount',
        'commission',
        'chargeAccount',
        'destinationForm',
        'sendtype',
        'transferData',
        'frequent',
        'TRANSFER_TC',
      );
    // Only the road of a transfer to another bank contains this address, so any other stored type
    // ends at the home.
    const isHere = await this.navigation.isOnRoad();
    // A transfer that was sent must not continue as a new one.
    if (!isHere || transferData || !transferAmount || !commission || !chargeAccount || !destinationForm) {
      await this.nav.navigateRoot(transferRoutesConst.home.fullPath);
      return;
    }
    // The first way without an obstacle at this moment, in the order of the list. If immediate
    // sending is closed and deferred is open, it finds CCE.
    const open = SEND_TYPES.find(({ code }) => !wayOf(code, commission, new Date()).obstacle);
    // A stored choice wins, even if it has an obstacle by now; the button then stays blocked until
    // the user picks another way. If no way is open, CCEI is shown with its obstacle.
    this.buttonControl.setValue(sendtype?.sendType ?? open?.code ?? CCEI.code);
    this.description.reset(sendtype?.description ?? '');
    this.group()?.buttonSelected();
    // The test above has ruled out missing values, so the signal holds all the steps that the
    // checks require.
    this.kept.set({ transferAmount, commission, chargeAccount, destinationForm, ...others });
  }

  protected readonly onNext = holdPage(async () => {
    const steps = this.kept();
    if (!steps) return;
    // Read once before the waiting starts, so the type that was checked is also the one stored.
    const sendType = this.sendType();
    this.isBusy.set(true);
    await this.loading.show();
    const goesOn = await this.checks.mayGoOn(this.visit, steps, sendType);
    if (goesOn) {
      // The next page reads these values from the storage, so they must be written before moving
      // on. After a refusal nothing is stored here.
      await this.data.keep({
        sendtype: {
          sendType,
          description: this.description.value,
          deliverySchedule: this.way()?.deliverySchedule,
          totalSendType: this.totalAmount(),
        },
      });
    }
    // Reached with either answer, so the indicator also disappears when the checks have refused or
    // have opened an earlier page.
    await this.loading.dismiss();
    this.isBusy.set(false);
    if (goesOn) await this.navigation.goForward();
  });

  /**
   * Going back from here deletes the stored way and description, so the next visit preselects an
   * open way. Coming back from the confirmation keeps them, and they are shown again.
   */
  protected async onBack(): Promise<void> {
    await this.navigation.goBack();
  }

  protected async goShippingType(): Promise<void> {
    await this.fullSheets.open(ShippingTypeTinModalComponent, 'Tipos de transferencia');
  }

  protected async goSchedule(): Promise<void> {
    await this.fullSheets.open(ScheduleModalComponent, 'Horarios de envío', { type: this.sendType() });
  }

  /**
   * Without fees for CCE nothing opens. Only CCEI takes the immediate pair of fees; any other type
   * takes the deferred one.
   */
  protected async goShippingCommission(): Promise<void> {
    const cce = this.kept()?.commission.commissionCce;
    if (!cce) return;
    const isImmediate = this.sendType() === CCEI.code;
    const fees = {
      commissionQNO: isImmediate ? cce.commissionQnoImmediate : cce.commissionQnoDeferred,
      commissionCCE: isImmediate ? cce.commissionCceImmediate : cce.commissionCceDeferred,
      currencySymbol: cce.currencySymbol,
    };
    await this.sheets.open(ShippingCommissionTinModalComponent, fees, {
      label: 'Comisión total por envío',
      content: SHIPPING_COMMISSION_HEIGHT,
    });
  }
}
