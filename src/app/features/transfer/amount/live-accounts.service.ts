import { computed, inject, Injectable } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { catchError, defaultIfEmpty, EMPTY, from, map, type Observable, switchMap } from 'rxjs';
import { ProductMonitorService } from '@features/product/product-monitor.service';
import type { ProductDetail } from '@bank/product/product-detail';
import { ProductService } from '@bank/product/product.service';
import { MONEY_EXCHANGE_INVALID_ACCOUNT_STATUS } from '@operations/accounts/account.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AmountStepService } from './amount-step.service';
import { TransferPriceService } from './transfer-price.service';

/**
 * Whether the accounts can give and take the money. Between own accounts the bank is asked for what they hold at this
 * moment; to others the balance of the last load is good enough, and too little of it only warns.
 */
@Injectable()
export class LiveAccountsService {
  private readonly step = inject(AmountStepService);
  private readonly price = inject(TransferPriceService);
  private readonly productService = inject(ProductService);
  private readonly monitor = inject(ProductMonitorService);
  private readonly globalHandle = inject(GlobalHandleService);

  readonly isOwn = computed(() => this.price.transfer()?.kind === 'OWN');
  private readonly charge = rxResource({
    params: () => (this.isOwn() ? this.step.charge()?.id : undefined),
    stream: ({ params }) => this.ask(params, () => this.step.takeCharge(undefined)),
  });
  private readonly destiny = rxResource({
    params: () => (this.isOwn() && !this.step.frequent() ? this.step.destiny()?.id : undefined),
    stream: ({ params }) => this.ask(params, () => this.step.takeDestiny(undefined)),
  });

  /** Undefined while the bank is asked. */
  readonly chargeBalance = computed(
    () => (this.isOwn() ? this.charge.value() : this.step.charge())?.balances.available,
  );
  readonly destinyBalance = computed(() => this.destiny.value()?.balances.available);
  readonly isShort = computed(() => (this.price.charged() ?? 0) > (this.chargeBalance() ?? Infinity));
  readonly isChargeClosed = computed(() => isClosed(this.charge.value()));
  readonly isDestinyClosed = computed(() => isClosed(this.destiny.value()));
  readonly canPay = computed(() => {
    if (!this.isOwn()) return true;
    return this.chargeBalance() !== undefined && !this.isShort() && !this.isChargeClosed() && !this.isDestinyClosed();
  });

  /** An account that the bank tells nothing of is dropped: the user chooses again. */
  private ask(id: string, drop: () => void): Observable<ProductDetail | undefined> {
    return from(this.monitor.params()).pipe(
      switchMap((monitor) => this.productService.productDetail(id, monitor)),
      map(({ data }) => data),
      catchError((failure: unknown) => {
        drop();
        void this.globalHandle.handleError(failure, true);
        return EMPTY;
      }),
      defaultIfEmpty(undefined),
    );
  }
}

const isClosed = (detail: ProductDetail | undefined): boolean =>
  MONEY_EXCHANGE_INVALID_ACCOUNT_STATUS.includes(detail?.situation?.code ?? '');
