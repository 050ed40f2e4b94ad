/*
 * Groups the chosen requests by the name of their kind and shows each group with its count. If
 * named is set, it also writes a line for each request that has amounts, with the recipient when
 * it is a transfer. The texts come from the shared request helpers, which need the type of the
 * list to pick the amounts.
 */
import { booleanAttribute, Component, computed, input } from '@angular/core';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import type { AuthorizationType } from '../authorization.constants';
import { amountsOf, isTransfer, recipientOf } from '../request/request-text';

/** How many requests of each kind the user decides about, how much money each moves, and who gets that of the transfers. */
@Component({
  selector: 'qno-requests-to-sign',
  imports: [MoneyPipe, OrDashPipe],
  template: `
    <ul>
      @for (kind of kinds(); track kind.name) {
        <li>
          <p>
            {{ kind.name | orDash }} <b>{{ kind.requests.length }}</b>
          </p>
          @if (named()) {
            @for (request of kind.requests; track request.requestNumber) {
              @let amounts = amountsOf(request, type());
              @if (amounts.length) {
                <p class="request">
                  @if (isTransfer(request)) {
                    <span class="recipient">{{ recipientOf(request) | orDash }}</span>
                  }
                  <span class="amounts">
                    @for (amount of amounts; track amount.symbol) {
                      <span>{{ amount.amount | money: { currency: amount.symbol } }}</span>
                    }
                  </span>
                </p>
              }
            }
          }
        </li>
      }
    </ul>
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      padding: 12px 0;
    }

    li + li {
      border-top: 1px solid var(--qno-line);
    }

    p {
      display: flex;
      justify-content: space-between;
      gap: 0 12px;
      overflow-wrap: anywhere;
    }

    .request {
      /* Only with large text, an amount goes below its recipient. */
      flex-wrap: wrap;
      margin-top: 4px;
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
    }

    .request + .request {
      margin-top: 0.75rem;
    }

    .recipient {
      flex: 1 1 7rem;
      min-width: 0;
      color: var(--qno-ink-2);
    }

    .amounts {
      display: grid;
      margin-inline-start: auto;
      text-align: end;
    }
  `,
})
export class RequestsToSignComponent {
  readonly requests = input.required<readonly AuthorizationItem[]>();
  /**
   * Passed on to amountsOf, so it must be the type of the list that the requests were chosen from.
   */
  readonly type = input.required<AuthorizationType['code']>();
  /** Whether to show the amounts and the recipients. */
  readonly named = input(false, { transform: booleanAttribute });

  protected readonly kinds = computed(() => {
    // The set makes each name appear once, which the template relies on when it tracks the groups
    // by name. Requests without a name form a group of their own, shown with a dash.
    const names = new Set(this.requests().map(({ requestTypeName }) => requestTypeName));
    // Requests named B, A, B become A with one request and B with two. Sorting works on a copy, so
    // the input keeps its order, and a missing name sorts last. Within a group, the requests stay
    // in the order of the input.
    return [...names].sort().map((name) => ({
      name,
      requests: this.requests().filter(({ requestTypeName }) => requestTypeName === name),
    }));
  });
  /**
   * A template reaches only members of its class, so the imported functions are repeated here as
   * fields.
   */
  protected readonly isTransfer = isTransfer;
  protected readonly recipientOf = recipientOf;
  protected readonly amountsOf = amountsOf;
}
