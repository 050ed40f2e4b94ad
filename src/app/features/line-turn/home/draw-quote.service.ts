import { inject, Injectable, signal } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { LineTurnOffer } from '@bank/credit/line-turn';
import { LineTurnService } from '@bank/credit/line-turn.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';

type Amount = number | string;

interface Quote {
  readonly offer: LineTurnOffer;
  readonly amount: Amount;
  /** Undefined after a failure, or when the user has left the page. */
  readonly answer: Promise<number | undefined>;
}

/** Asks the bank for the monthly payment of a draw. */
@Injectable()
export class DrawQuoteService {
  private readonly lineTurn = inject(LineTurnService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);

  /** The last quote. It stays while the user changes the amount. */
  readonly shown = signal(0);
  private last?: Quote;

  /** The quote for the current amount. After a failure the user sees why, and the next call asks again. */
  async ask(offer: LineTurnOffer, control: FormControl<Amount>, visit: Visit): Promise<number | undefined> {
    const amount = control.value;
    if (this.last?.offer !== offer || this.last.amount !== amount) {
      this.last = { offer, amount, answer: this.request(offer, amount, visit) };
    }
    const quote = this.last;
    const monthly = await quote.answer;
    if (monthly === undefined && this.last === quote) this.last = undefined;
    if (monthly !== undefined && amount === control.value) this.shown.set(monthly);
    return monthly;
  }

  private async request(
    { term, baseRate, usedLine }: LineTurnOffer,
    amount: Amount,
    visit: Visit,
  ): Promise<number | undefined> {
    await this.loading.show();
    try {
      const answer = await visit.ask(this.lineTurn.calculateQuote({ amount, term, rate: baseRate, usedLine }));
      return answer?.data.currentAmount;
    } catch (failure) {
      void this.globalHandle.handleError(failure, true);
      return undefined;
    } finally {
      await this.loading.dismiss();
    }
  }
}
