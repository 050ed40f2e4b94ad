/*
 * Covers a draw on the credit line from the check to the report, with one post for each step. The
 * check returns an offer, the quote gives a monthly amount, and the draw is then saved and can be
 * reported. Nothing is remembered between these calls and no order is enforced, so the caller
 * carries over what a later request needs.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_LINE_TURN } from '@data/utils/consts/line-turn.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type {
  LineTurnEmailRequest,
  LineTurnOffer,
  LineTurnQuoteRequest,
  SavedLineTurn,
  SaveLineTurnRequest,
} from '@domain/entities/line-turn/line-turn';
import type { ValidateLineTurnRequest } from '@domain/entities/line-turn/validate-line-turn-request';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/** Draws on a company's credit line. */
@Injectable({ providedIn: 'root' })
export class LineTurnService {
  private readonly bank = inject(BankHttpService);

  getValidate(request: ValidateLineTurnRequest): Observable<ApiAnswer<LineTurnOffer>> {
    return this.bank.post(apiUrl(ENDPOINT_LINE_TURN.validate), request);
  }

  /** What a month costs. */
  calculateQuote(request: LineTurnQuoteRequest): Observable<ApiAnswer<{ currentAmount: number }>> {
    return this.bank.post(apiUrl(ENDPOINT_LINE_TURN.calculateQuote), request);
  }

  /** Not signed: the user has just proved himself by his face. */
  saveLine(draw: SaveLineTurnRequest): Observable<ApiAnswer<SavedLineTurn>> {
    return this.bank.post(apiUrl(ENDPOINT_LINE_TURN.save), draw);
  }

  /**
   * The answer is typed unknown, so a caller must narrow it before reading anything from it.
   */
  reportLine(request: LineTurnEmailRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_LINE_TURN.report), request);
  }
}
