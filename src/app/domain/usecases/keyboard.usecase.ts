/*
 * Passes the keyboard request straight on to `KeyboardRepository`, so callers depend on this class
 * alone; errors and answers come through unchanged.
 */
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { KeyboardResponse } from '@domain/entities/keyboard-response';
import { KeyboardRepository } from '@domain/repositories/keyboard.repository';

@Injectable({ providedIn: 'root' })
export class KeyboardUsecase {
  private readonly repository = inject(KeyboardRepository);

  keyboard(): Observable<KeyboardResponse> {
    return this.repository.keyboard();
  }
}
