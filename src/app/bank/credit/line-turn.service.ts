import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService, onlyWhen } from '@bank/bank-http.service';
import { isWhole, needed } from '@bank/outline';
import {
  LINE_TURN_OFFER,
  type LineTurnEmailRequest,
  type LineTurnQuoteRequest,
  type LineTurnValidation,
  type SavedLineTurn,
  type SaveLineTurnRequest,
} from './line-turn';
import { ENDPOINT_LINE_TURN } from './line-turn.endpoints';
import type { ValidateLineTurnRequest } from './validate-line-turn-request';

/** Draws on a company's credit line. */
@Injectable({ providedIn: 'root' })
export class LineTurnService {
  private readonly bank = inject(BankHttpService);

  getValidate(request: ValidateLineTurnRequest): Observable<ApiAnswer<LineTurnValidation>> {
    return this.bank
      .read<LineTurnValidation>(apiUrl(ENDPOINT_LINE_TURN.validate), request, {})
      .pipe(onlyWhen((offer) => !offer.campaignActive || isWhole(offer, LINE_TURN_OFFER)));
  }

  /** The monthly payment. */
  calculateQuote(request: LineTurnQuoteRequest): Observable<ApiAnswer<{ currentAmount: number }>> {
    return this.bank.read(apiUrl(ENDPOINT_LINE_TURN.calculateQuote), request, { currentAmount: needed() });
  }

  /** Needs no digital signature, because the user has just passed a face check. */
  saveLine(draw: SaveLineTurnRequest): Observable<ApiAnswer<SavedLineTurn>> {
    return this.bank.save(apiUrl(ENDPOINT_LINE_TURN.save), draw, 'campaignId');
  }

  reportLine(request: LineTurnEmailRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_LINE_TURN.report), request);
  }
}
