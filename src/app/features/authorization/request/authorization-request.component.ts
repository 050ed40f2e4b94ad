import { booleanAttribute, Component, computed, input } from '@angular/core';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { ObfuscateAccountPipe } from '@ui/pipes/obfuscate-account.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { AUTHORIZATION_TYPES, type AuthorizationType } from '../authorization.constants';
import { amountsOf, configurationName, isAbroad, isTransfer, recipientOf } from './request-text';

/** The texts of a request, in the inbox and in its result. */
@Component({
  selector: 'qno-authorization-request',
  imports: [FormatDatePipe, MoneyPipe, ObfuscateAccountPipe, OrDashPipe],
  template: `
    @let item = request();
    @if (isTransaction()) {
      @for (amount of amounts(); track amount.symbol) {
        <p class="amount">{{ amount.amount | money: { currency: amount.symbol } }}</p>
      }
      <b>{{ item.requestTypeName | orDash }}</b>
    } @else {
      <p>{{ item.requestTypeName | orDash }}</p>
      <b>{{ configuration() | orDash }}</b>
    }
    @if (hasCreator()) {
      <p class="cut">
        Creador: <span>{{ item.creatorUserName | orDash }}</span>
      </p>
    }
    @if (isTransfer()) {
      <p>
        Destinatario: <span>{{ recipient() | orDash }}</span>
      </p>
    }
    @if (isAbroad()) {
      <p class="cut">{{ item.beneficiaryAddress }}, {{ item.beneficiaryCityName }}</p>
      <p class="cut">{{ item.beneficiaryCityName }}, {{ item.beneficiaryCountryCode }}</p>
      <p class="cut">
        Cuenta de destino: <span>{{ item.bankName | orDash }}</span>
      </p>
      <p class="cut">{{ item.iban | obfuscateAccount }}</p>
      <p class="cut">{{ item.bankCityName }}, {{ item.bankCountryCode }}</p>
    } @else if (isTransfer()) {
      <p>{{ item.beneficiaryPDocumentNumber }}</p>
      <p>
        Cuenta de destino: <span>{{ item.destinationPAccount | obfuscateAccount | orDash }}</span>
      </p>
    }
    <p class="number">
      N. Sol: {{ item.requestNumber | orDash }} | Exp. {{ item.expirationDate | formatDate: 'DD/MM/YYYY' }}
    </p>
  `,
  styles: `
    :host {
      display: grid;
      gap: 2px;
      min-width: 0;
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
      font-variant-numeric: tabular-nums lining-nums;
      overflow-wrap: anywhere;
    }

    b,
    span,
    .amount {
      color: var(--qno-ink);
    }

    .amount {
      font-size: var(--qno-heading-3);
      font-weight: var(--qno-bold);
      line-height: var(--qno-heading-3-line);
    }

    .number {
      font-size: var(--qno-paragraph-3);
    }

    /* With large text too little of a line would be left. */
    @container (width >= 20rem) {
      :host(.short) .cut {
        overflow: hidden;
        white-space: nowrap;
        text-overflow: ellipsis;
      }
    }
  `,
  host: { '[class.short]': 'short()' },
})
export class AuthorizationRequestComponent {
  readonly request = input.required<Partial<AuthorizationItem>>();
  readonly type = input.required<AuthorizationType['code']>();
  readonly hasCreator = input(false, { transform: booleanAttribute });
  /** Cuts long lines, so that more requests are visible. Users always need to read who gets the money. */
  readonly short = input(false, { transform: booleanAttribute });

  protected readonly isTransaction = computed(() => this.type() === AUTHORIZATION_TYPES.transaction.code);
  protected readonly amounts = computed(() => amountsOf(this.request(), this.type()));
  protected readonly configuration = computed(() => configurationName(this.request()));
  protected readonly isTransfer = computed(() => isTransfer(this.request()));
  protected readonly isAbroad = computed(() => isAbroad(this.request()));
  protected readonly recipient = computed(() => recipientOf(this.request()));
}
