import { computed, inject, type Signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { catchError, defaultIfEmpty, EMPTY, from, map, switchMap } from 'rxjs';
import { ProductService } from '@bank/product/product.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MONEY_EXCHANGE_INVALID_ACCOUNT_STATUS } from './account.constants';
import { ProductMonitorService } from './product-monitor.service';

export const ACCOUNT_CLOSED = 'Cuenta no disponible. Puedes comunicarte con tu ejecutivo o elegir otra cuenta.';

export interface LiveAccount {
  /** Undefined until the bank has answered, and null when its answer has no balance. */
  readonly balance: Signal<number | null | undefined>;
  /** Whether the account can't take part in a transfer or exchange. */
  readonly isClosed: Signal<boolean>;
  /** Asks again for the same account. */
  readonly reload: () => void;
}

/**
 * Asks the bank for the current state of the chosen account. If the request fails, the user sees the error, and `drop`
 * should clear the choice so that the user can choose again.
 */
export function liveAccount(id: () => string | undefined, drop: () => void): LiveAccount {
  const productService = inject(ProductService);
  const monitor = inject(ProductMonitorService);
  const globalHandle = inject(GlobalHandleService);
  const detail = rxResource({
    params: id,
    stream: ({ params }) =>
      from(monitor.params()).pipe(
        switchMap((risk) => productService.productDetail(params, risk)),
        map(({ data }) => data),
        catchError((failure: unknown) => {
          drop();
          void globalHandle.handleError(failure, true);
          return EMPTY;
        }),
        defaultIfEmpty(undefined),
      ),
  });
  // While the bank is asked again, the old answer would still count.
  const account = computed(() => (detail.isLoading() ? undefined : detail.value()));
  return {
    balance: computed(() => account() && (account()?.balances.available ?? null)),
    isClosed: computed(() => MONEY_EXCHANGE_INVALID_ACCOUNT_STATUS.includes(account()?.situation?.code ?? '')),
    reload: () => detail.reload(),
  };
}
