import { booleanAttribute, Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import type { TransferAbroadDetail } from '@bank/transfer/transfer-abroad-detail';
import { ShareImgTransferAbroadRequest } from '@bank/transfer/transfer-detail-request';
import { TransferService } from '@bank/transfer/transfer.service';
import { STATE_FILTER_EXTERNAL } from '@operations/history/history-filter.constants';
import { OPERATION_STATUS } from '@operations/history/operation-status.constants';
import { OperationTrackComponent } from '@operations/receipt/operation-track.component';
import { PendingNoticeComponent } from '@operations/receipt/pending-notice.component';
import { ReceiptPictureService } from '@operations/receipt/receipt-picture.service';
import { joinTexts } from '@shared/helpers/join-texts';
import { CURRENCY } from '@shared/tables/currency.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';
import { AbroadData } from '../abroad-data';
import { intermediaryOf } from '../abroad-records';
import { place } from '../place';

/** The bank's answer when it accepted the transfer. A history knows only its number, and adds the other members. */
interface SaveData {
  readonly data: {
    readonly identifier?: string;
    /** The state that the history is filtered by. */
    readonly state?: string;
    readonly company?: string;
  };
}

/** All details of a sent transfer abroad. */
@Component({
  selector: 'qno-transfer-abroad-constancy-detail',
  imports: [
    DetailRowComponent,
    DetailSectionComponent,
    FullSheetComponent,
    MoneyPipe,
    OperationTrackComponent,
    PendingNoticeComponent,
  ],
  templateUrl: './transfer-abroad-constancy-detail.component.html',
  styleUrl: '../footnotes.css',
})
export class TransferAbroadConstancyDetailComponent implements OnInit {
  private readonly transferService = inject(TransferService);
  private readonly pictures = inject(ReceiptPictureService);
  private readonly data = inject(AbroadData);

  readonly dataDetail = input.required<TransferAbroadDetail>();
  readonly saveData = input.required<SaveData>();
  /** Whether the history has opened the sheet. It then has a button to share the receipt. */
  readonly history = input(false, { transform: booleanAttribute });

  protected readonly joinTexts = joinTexts;
  /** Null when the bank doesn't know it, undefined until it is read. */
  protected readonly tracker = signal<OperationTracker | null | undefined>(undefined);

  private readonly status = computed(() => this.tracker()?.step3?.status);
  private readonly typeStatus = computed(
    () => STATE_FILTER_EXTERNAL.find(({ value }) => value === this.saveData().data.state)?.label,
  );
  /** The filter's state. A rejection is shown with its reason instead. */
  protected readonly state = computed(() =>
    this.status() === OPERATION_STATUS.rejected ? '' : (this.typeStatus() ?? ''),
  );

  protected readonly company = computed(() => {
    const { name, address, emailAddress } = this.dataDetail().chargeCompany;
    return [new TitleCasePipe().transform(name), address, emailAddress];
  });
  protected readonly beneficiary = computed(() => {
    const { name, address, cityName, countryName } = this.dataDetail().beneficiary;
    return [name, address, place(cityName, countryName)];
  });
  protected readonly charge = computed(() => {
    const { productTypeName, currencyTypeName, account } = this.dataDetail().chargeProduct;
    return [joinTexts('Cuenta', productTypeName, currencyTypeName), account];
  });
  protected readonly destination = computed(() => {
    const { bank, iban } = this.dataDetail().destination;
    return [
      joinTexts('Cuenta', bank.name, iban),
      place(bank.cityName, bank.countryName),
      joinTexts(bank.typeName, bank.code),
    ];
  });
  protected readonly intermediary = computed(() => {
    const bank = intermediaryOf(this.dataDetail().destination);
    return bank && [bank.name, place(bank.cityName, bank.countryName), joinTexts(bank.typeName, bank.code)];
  });
  protected readonly hasReference = computed(() => {
    const { exchangeRate, referenceCurrency } = this.dataDetail().transaction;
    return exchangeRate !== 0 || referenceCurrency?.code === CURRENCY.usd.value;
  });
  protected readonly reference = computed(() =>
    this.typeStatus() === OPERATION_STATUS.processed ? 'REFERENCIAL CARGADO' : 'REFERENCIAL A CARGARSE**',
  );

  async ngOnInit(): Promise<void> {
    this.tracker.set((await this.data.read('trackerDetail')).trackerDetail ?? null);
  }

  protected async goshare(): Promise<void> {
    const { state, identifier, company } = this.saveData().data;
    const request =
      state && identifier && company
        ? ShareImgTransferAbroadRequest.createObjectDefault(state, identifier, company)
        : undefined;
    await this.pictures.share(request && this.transferService.shareImageTransferAbroad(request), 'constancia');
  }
}
