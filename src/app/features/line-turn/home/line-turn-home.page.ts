import { formatNumber } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import type { LineTurnOffer } from '@bank/credit/line-turn';
import {
  type AccountOption,
  accountsIn,
  EconomicGroupService,
  unusable,
} from '@operations/accounts/economic-group.service';
import { CompanyData } from '@session/company-data';
import { ScheduleHelper } from '@shared/helpers/schedule.helper';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { SelectComponent } from '@ui/select/select.component';
import { type Draw, type DrawAccount, receivesDraws } from '../draw';
import { DrawData } from '../draw-data';
import { LINE_TURN_HOURS, LINE_TURN_MODALS } from '../line-turn.constants';
import { DrawQuoteService } from './draw-quote.service';
import { type LineTurnText, LineTurnTextModalService } from './line-turn-text-modal.service';

const AMOUNT_RULES = [Validators.required, Validators.min(5000)];

const NO_NUMBER = 'Cuenta no disponible: falta su número.';

/** A rate in percent, with at most two decimals. */
const percent = (rate: number): number => Math.round(rate * 10_000) / 100;

/**
 * First step of a draw on the credit line: the user chooses the amount and the account. The company's offer is loaded
 * before this page opens. When the user comes back from a later step, the page is unchanged.
 */
@Component({
  selector: 'qno-line-turn-home',
  imports: [
    ButtonComponent,
    FooterComponent,
    HeaderComponent,
    InputComponent,
    IonContent,
    IonIcon,
    MoneyPipe,
    ReactiveFormsModule,
    SelectComponent,
  ],
  providers: [DrawQuoteService],
  templateUrl: './line-turn-home.page.html',
  styleUrl: './line-turn-home.page.css',
})
export class LineTurnHomePage {
  protected readonly drawQuote = inject(DrawQuoteService);
  private readonly textModal = inject(LineTurnTextModalService);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(DrawData);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  /** Undefined until it is loaded, null when the company has no offer. */
  protected readonly offer = signal<LineTurnOffer | null | undefined>(undefined);
  protected readonly chargeAccounts = signal<readonly AccountOption[]>([]);
  protected readonly selectedChargeAccount = signal<DrawAccount | undefined>(undefined);
  protected readonly form = new FormGroup({
    amount: new FormControl<number | string>(0, { nonNullable: true, validators: AMOUNT_RULES }),
    chargeAccount: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });
  protected readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });
  protected readonly modals = LINE_TURN_MODALS;
  private readonly visit = pageVisit({
    enter: () => this.initData(),
    // Not to the page before: a campaign may have led here from another company's payment.
    back: () => this.onBack(),
  });

  /** When the user comes back, the form is reset only if there is another offer. */
  private async initData(): Promise<void> {
    const { offer: stored } = await this.data.read('offer');
    // A campaign that opens another page makes the app forget the offer, but the user comes back to the same one.
    if (!stored && this.offer()) return;
    const offer = stored?.data.campaignActive ? stored.data : null;
    if (JSON.stringify(offer) === JSON.stringify(this.offer())) return;
    this.offer.set(offer);
    if (!offer) return;
    const { amountAvailable } = offer;
    this.form.controls.amount.setValidators([...AMOUNT_RULES, Validators.max(amountAvailable)]);
    this.form.reset({ amount: amountAvailable });
    this.selectedChargeAccount.set(undefined);
    await this.loadChargeAccounts();
    await this.calculateQuote();
  }

  /** The picker chooses an only account by itself. */
  private async loadChargeAccounts(): Promise<void> {
    const { selected } = await this.company.read('selected');
    const accounts = accountsIn(CURRENCY.pen.value, await this.economicGroup.loadAccounts(selected));
    this.chargeAccounts.set(
      accounts.map((option) =>
        !option.object || receivesDraws(option.object) ? option : unusable(option.object, NO_NUMBER),
      ),
    );
  }

  protected async calculateQuote(): Promise<void> {
    const offer = this.offer();
    const { amount } = this.form.controls;
    if (offer && amount.valid) await this.drawQuote.ask(offer, amount, this.visit);
  }

  protected onChargeAccountSelected({ object }: AccountOption): void {
    this.selectedChargeAccount.set(object && receivesDraws(object) ? object : undefined);
  }

  /** Formats a rate in Spanish. */
  protected shownRate(rate: number): string {
    return `${formatNumber(percent(rate), 'es', '1.0-2')}%`;
  }

  protected async explain(kind: LineTurnText): Promise<void> {
    await this.textModal.presentModal(kind);
  }

  protected readonly onContinue = holdPage(async (offer: LineTurnOffer) => {
    // The amount can still have the focus: then nobody has asked for its quote yet.
    const monthQuote = await this.drawQuote.ask(offer, this.form.controls.amount, this.visit);
    const selectedChargeAccount = this.selectedChargeAccount();
    if (monthQuote === undefined || !selectedChargeAccount || this.form.invalid) return;
    const data = this.buildDraw(offer, selectedChargeAccount, monthQuote);
    const isKept = await this.textModal.presentModal({ ...LINE_TURN_MODALS.continue, data });
    if (isKept === undefined) return;
    const { start, end } = LINE_TURN_HOURS;
    if (!isKept) void this.alertService.warn(MESSAGE.unexpectedError);
    else if (!ScheduleHelper.isBetween(new Date(), start, end))
      void this.alertService.warn(MESSAGE.validateTimeLineTurn);
    else await this.nav.navigateForward(lineTurnRoutesConst.lineTurnConfirmation.fullPath);
  });

  private buildDraw(offer: LineTurnOffer, selectedChargeAccount: DrawAccount, monthQuote: number): Draw {
    return {
      form: this.form.getRawValue(),
      monthQuote,
      monthQuoteSymbol: CURRENCY.pen.code,
      paymentDeadline: offer.term,
      companyUniqueCode: offer.companyUniqueCode,
      specialTea: percent(offer.baseRate),
      creditNumber: offer.creditNumber,
      selectedChargeAccount,
      servicePointId: offer.servicePointId,
    };
  }

  protected async onBack(): Promise<void> {
    await this.nav.navigateBack(mainRoutesConst.home.fullPath);
  }
}
