import { computed, effect, inject, Injectable, Injector, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import type { Account } from '@bank/product/product';
import { TransferAmountTin } from '@bank/transfer/transfer-amount-tin';
import { ACCOUNT_TYPES } from '@operations/accounts/account.constants';
import { MoneyExchangeGeneralService } from '@features/money-exchange/money-exchange-general.service';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { RateHolderService } from '@operations/exchange/rate-holder.service';
import { rateOf } from '@operations/exchange/transfer-rate';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { CompanyData } from '@session/company-data';
import { findCurrency } from '@shared/helpers/find-currency';
import { joinTexts } from '@shared/helpers/join-texts';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { TRANSFER_TYPE_THIRD, TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { holdPage } from '@ui/page/hold-page';
import type { Visit } from '@ui/page/visit';
import { hasRecipient } from '../has-recipient';
import { TransferData } from '../transfer-data';
import { TransferNavigationService } from '../transfer-navigation.service';
import { AmountStepService } from './amount-step.service';
import { convertFees } from './conversion';
import { LiveAccountsService } from './live-accounts.service';
import { TransferPriceService } from './transfer-price.service';

type Begun = Partial<
  Pick<
    TransferSteps,
    'transferType' | 'thirdTransferType' | 'destinationForm' | 'beneficiary' | 'bank' | 'amountForm' | 'frequent'
  >
>;

const { own, third } = TRANSFER_TYPES;

/** What both amount pages share: read the earlier steps, wait for the bank, save the entries, navigate. */
@Injectable()
export class AmountFlowService {
  private readonly injector = inject(Injector);
  private readonly balances = inject(LoadProductsBalancesService);
  private readonly live = inject(LiveAccountsService);
  private readonly loading = inject(LoadingService);
  private readonly company = inject(CompanyData);
  private readonly nav = inject(NavController);
  private readonly navigation = inject(TransferNavigationService);
  private readonly price = inject(TransferPriceService);
  private readonly rates = inject(RateHolderService);
  private readonly step = inject(AmountStepService);
  private readonly data = inject(TransferData);
  private readonly moneyExchange = inject(MoneyExchangeGeneralService);

  /** Values stored by the earlier pages. */
  private readonly begun = signal<Begun>({});
  private readonly isBusy = signal(false);
  private target = false;
  /** The transfer replaces a money exchange. */
  private isExchange = false;

  readonly isOwn = computed(() => this.begun().transferType === own.code);
  readonly title = computed(
    () =>
      this.begun().frequent?.nameFrequent ||
      (this.isOwn() ? 'Transferencia entre cuentas' : 'Transferencia a terceros'),
  );
  readonly destination = computed(() => this.begun().destinationForm);
  /** Type of the destination account, if it belongs to somebody else at this bank. */
  readonly accountType = computed(() => {
    const { currencyCode, subProductCode } = this.begun().beneficiary?.data ?? {};
    return ACCOUNT_TYPES.find((type) => type.currencyCode === currencyCode && type.productCode === subProductCode);
  });
  /** Destination of a frequent transfer, which the user can't change here. */
  readonly frequentDestination = computed(() => {
    const { frequent, bank } = this.begun();
    if (!frequent) return undefined;
    const { destinationAccountThird: third, destinationAccount } = frequent;
    if (third?.cci) return { name: bank?.data.shortDisplay, cci: third.cci };
    if (third) return { name: this.accountType()?.label, number: third.accountNumber };
    const id = destinationAccount?.idDestinationProduct;
    const destiny = this.step.destinyAccounts().find(({ value }) => value === id);
    // The detail of an account that can't be used says why.
    const number = (!destiny?.object && destiny?.detail) || destinationAccount?.accountNumber;
    return { name: destiny?.object && nameOf(destiny.object), number };
  });

  /**
   * The button doesn't wait for rate and fees. A tap on it first ends the typing, which asks the bank and would disable
   * the button before the tap counts. After a failed answer, the tap asks again.
   */
  readonly canContinue = computed(
    () => this.step.isComplete() && this.live.canPay() && !this.price.refusedCurrency() && !this.isBusy(),
  );

  async enter(visit: Visit, isReserved: boolean): Promise<void> {
    this.isBusy.set(false);
    this.target = (await this.company.read('target')).target === 'target';
    await this.navigation.keepKindOfAddress();
    const begun = await this.data.read(
      'transferType',
      'thirdTransferType',
      'destinationForm',
      'beneficiary',
      'bank',
      'amountForm',
      'frequent',
    );
    // A link opens the page without a recipient.
    if (!hasRecipient(begun)) return this.navigation.newTransfer({ transferType: third.code });
    const seen = await this.data.read('exchangeRate', 'commission');
    const isOwn = begun.transferType === own.code;
    const exchange = isOwn ? this.moneyExchange.dataTransfer : undefined;
    // From here on, this page has it. The next transfer must not begin with it.
    this.moneyExchange.dataTransfer = undefined;
    this.isExchange = exchange !== undefined;
    await this.step.load({ isOwn, takesFirst: isOwn && isReserved, followsDestiny: !isReserved }, exchange);
    if (!visit.isShown) return;
    this.begun.set(begun);
    this.price.transfer.set({
      kind: isOwn ? 'OWN' : (begun.thirdTransferType ?? TRANSFER_TYPE_THIRD.qno.code),
      destinationCurrency: begun.beneficiary?.data.currencyCode,
      cci: begun.destinationForm?.cciNumber,
      isReserved: isOwn && isReserved,
    });
    const { exchangeRate: quote, commission } = seen;
    if (isEqual(this.step.record(), begun.amountForm)) this.price.restore({ quote, commission });
    // Another transfer may have changed the balances.
    this.balances
      .load()
      .pipe(visit.whileShown())
      .subscribe(() => void this.step.refreshAccounts());
  }

  leave(): void {
    this.price.transfer.set(undefined);
  }

  async goBack(): Promise<void> {
    if (this.target && this.isOwn()) {
      await this.company.forget('target');
      await this.nav.navigateBack(transferRoutesConst.home.fullPath);
    } else if (this.isExchange) {
      await this.nav.navigateBack(moneyExchangeRoutesConst.fullPath);
    } else {
      await this.navigation.goBack();
    }
  }

  /** Waits for the bank's answer to the typed amount, and opens the next page if `check` allows it. */
  readonly goForward = holdPage(async (check: () => Promise<boolean>) => {
    this.isBusy.set(true);
    this.step.settleTyped();
    this.price.retry();
    // The user must see a rate before agreeing to it, so one that arrives only now stops here. So does a second answer.
    const isSeen = !this.price.isPending() || !(this.price.needsRate() || this.price.isRepeated());
    await this.loading.show();
    await this.answered();
    const isChecked = isSeen && this.price.isSettled() && this.live.canPay() && (await check());
    // An account whose balance fails meanwhile is dropped.
    const goesOn = isChecked && this.step.isComplete() && this.live.canPay();
    if (goesOn) await this.keep();
    // If this fails, the reserved rate expires by itself.
    else if (isChecked) await firstValueFrom(this.rates.release()).catch(() => undefined);
    await this.loading.dismiss();
    this.isBusy.set(false);
    if (goesOn) await this.navigation.goForward();
  });

  private answered(): Promise<void> {
    return new Promise((resolve) => {
      const watch = effect(
        () => {
          if (this.price.isPending()) return;
          watch.destroy();
          resolve();
        },
        { injector: this.injector },
      );
    });
  }

  private async keep(): Promise<void> {
    const charge = this.step.charge();
    const conversion = this.price.conversion();
    if (!charge) return;
    const form = this.step.record();
    const fees = this.price.commission();
    const commission = fees && convertFees(fees, charge.currency.code, conversion?.currencyValue);
    await this.data.keep({
      transferAmount: TransferAmountTin.createObject({ accountSelected: charge, form, commission: commission ?? 0 }),
      amountForm: form,
      commission,
      chargeAccount: charge,
      destinyAccount: this.step.destiny(),
      ...(this.isOwn() && { destinationForm: this.ownDestination() }),
      exchangeRate: this.price.quote(),
      TRANSFER_TC: this.rateToKeep(),
    });
  }

  private rateToKeep() {
    const quote = this.price.ownQuote();
    if (!quote) return this.price.conversion();
    const { operation, rate } = rateOf(quote);
    return { operationOption: operation, currencyValue: rate };
  }

  private ownDestination(): TransferSteps['destinationForm'] {
    const destiny = this.step.destiny();
    const accountType = ACCOUNT_TYPES.find(({ label }) => destiny && label === nameOf(destiny))?.value;
    return { accountNumber: destiny?.identifier?.replace('-', ''), accountType, currency: destiny?.currency.code };
  }
}

const isEqual = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

/** Account type and currency, for example "Cuenta Corriente Soles". */
function nameOf({ description, currency }: Account): string {
  return joinTexts(description, findCurrency(currency.code)?.description);
}
