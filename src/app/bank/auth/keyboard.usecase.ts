/*
 * Passes the keypad request to the provided `KeyboardRepository`, so callers depend on the
 * abstract class and not on HTTP.
 */
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { KeyboardResponse } from './keyboard-response';
import { KeyboardRepository } from './keyboard.repository';

@Injectable({ providedIn: 'root' })
export class KeyboardUsecase {
  private readonly repository = inject(KeyboardRepository);

  keyboard(): Observable<KeyboardResponse> {
    return this.repository.keyboard();
  }
}
