import { inject, Injectable, signal } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { LineTurnOffer } from '@bank/credit/line-turn';
import { LineTurnService } from '@bank/credit/line-turn.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';

type Amount = number | string;

/** Asks the bank for the monthly payment of a draw. A quote is valid only for its own amount. */
@Injectable()
export class DrawQuoteService {
  private readonly lineTurn = inject(LineTurnService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);

  private readonly last = signal<{ readonly amount: Amount; readonly quote: number } | undefined>(undefined);
  private underWay: Promise<boolean> = Promise.resolve(true);

  /** The last quote. It stays while the user changes the amount. */
  shown(): number {
    return this.last()?.quote ?? 0;
  }

  of(amount: Amount): number | undefined {
    const last = this.last();
    return last?.amount === amount ? last.quote : undefined;
  }

  /** Waits for a running request. Answers false when it has failed, and the user sees why. */
  settled(): Promise<boolean> {
    return this.underWay;
  }

  async ask(offer: LineTurnOffer, amount: FormControl<Amount>, visit: Visit): Promise<void> {
    const request = this.request(offer, amount, visit);
    this.underWay = request;
    await request;
    // After a failure, the next tap continues without a quote.
    if (this.underWay === request) this.underWay = Promise.resolve(true);
  }

  private async request(
    { term, baseRate, usedLine }: LineTurnOffer,
    control: FormControl<Amount>,
    visit: Visit,
  ): Promise<boolean> {
    const amount = control.value;
    await this.loading.show();
    try {
      const answer = await visit.ask(this.lineTurn.calculateQuote({ amount, term, rate: baseRate, usedLine }));
      if (answer && amount === control.value) this.last.set({ amount, quote: answer.data.currentAmount });
      return true;
    } catch (failure) {
      void this.globalHandle.handleError(failure, true);
      return false;
    } finally {
      await this.loading.dismiss();
    }
  }
}
