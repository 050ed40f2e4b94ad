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
                <p class="recipient">
                  @if (isTransfer(request)) {
                    {{ recipientOf(request) | orDash }}
                  }
                  @for (amount of amounts; track amount.symbol) {
                    <span class="amount">{{ amount.amount | money: { currency: amount.symbol } }}</span>
                  }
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

    .recipient {
      flex-wrap: wrap;
      margin-top: 4px;
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
    }

    .amount {
      color: var(--qno-ink);
    }

    .amount:first-of-type {
      margin-inline-start: auto;
    }
  `,
})
export class RequestsToSignComponent {
  readonly requests = input.required<readonly AuthorizationItem[]>();
  readonly type = input.required<AuthorizationType['code']>();
  /** Whether to show the amounts and the recipients. */
  readonly named = input(false, { transform: booleanAttribute });

  protected readonly kinds = computed(() => {
    const names = new Set(this.requests().map(({ requestTypeName }) => requestTypeName));
    return [...names].sort().map((name) => ({
      name,
      requests: this.requests().filter(({ requestTypeName }) => requestTypeName === name),
    }));
  });
  protected readonly isTransfer = isTransfer;
  protected readonly recipientOf = recipientOf;
  protected readonly amountsOf = amountsOf;
}
