/*
 * Fetches a keypad with a GET request and reshapes the answer, so that the keys become a list. The
 * class isn't provided in root, so it has to be listed as a provider before it can be injected.
 */
import { Injectable, inject } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { needed } from '@bank/outline';
import { type KeypadAnswer, KeyboardResponse } from './keyboard-response';
import { ENDPOINT_KEYBOARD } from './keyboard.endpoints';
import type { KeyboardRepository } from './keyboard.repository';

/** Asks the bank for the keypad of a card sign-in. */
@Injectable()
export class KeyboardService implements KeyboardRepository {
  private readonly bank = inject(BankHttpService);

  keyboard(): Observable<KeyboardResponse> {
    const url = apiUrl(ENDPOINT_KEYBOARD.keyboard);
    // Without `needed`, an answer that lacks `keyboardData` would become a keypad with no keys.
    return this.bank
      .get<Required<KeypadAnswer>>(url, { keyboard: needed(), keyboardData: needed() })
      .pipe(map(KeyboardResponse.createFromObject));
  }
}
