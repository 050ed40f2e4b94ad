import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { apiUrl } from '@bank/api-url';
import { KeyboardResponse } from './keyboard-response';
import { ENDPOINT_KEYBOARD } from './keyboard.endpoints';
import type { KeyboardRepository } from './keyboard.repository';

/** Client of the keypad that the bank issues for each card sign-in. */
@Injectable()
export class KeyboardService implements KeyboardRepository {
  private readonly http = inject(HttpClient);

  keyboard(): Observable<KeyboardResponse> {
    return this.http
      .get<Parameters<typeof KeyboardResponse.createFromObject>[0]>(apiUrl(ENDPOINT_KEYBOARD.keyboard))
      .pipe(map(KeyboardResponse.createFromObject));
  }
}
