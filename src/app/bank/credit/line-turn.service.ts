import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import type {
  LineTurnEmailRequest,
  LineTurnOffer,
  LineTurnQuoteRequest,
  SavedLineTurn,
  SaveLineTurnRequest,
} from './line-turn';
import { ENDPOINT_LINE_TURN } from './line-turn.endpoints';
import type { ValidateLineTurnRequest } from './validate-line-turn-request';

/** Draws on a company's credit line. */
@Injectable({ providedIn: 'root' })
export class LineTurnService {
  private readonly bank = inject(BankHttpService);

  getValidate(request: ValidateLineTurnRequest): Observable<ApiAnswer<LineTurnOffer>> {
    return this.bank.post(apiUrl(ENDPOINT_LINE_TURN.validate), request);
  }

  /** The monthly payment. */
  calculateQuote(request: LineTurnQuoteRequest): Observable<ApiAnswer<{ currentAmount: number }>> {
    return this.bank.post(apiUrl(ENDPOINT_LINE_TURN.calculateQuote), request);
  }

  /** Needs no digital signature, because the user has just passed a face check. */
  saveLine(draw: SaveLineTurnRequest): Observable<ApiAnswer<SavedLineTurn>> {
    return this.bank.save(apiUrl(ENDPOINT_LINE_TURN.save), draw, 'campaignId');
  }

  reportLine(request: LineTurnEmailRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_LINE_TURN.report), request);
  }
}
