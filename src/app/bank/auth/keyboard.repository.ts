import type { Observable } from 'rxjs';
import type { KeyboardResponse } from './keyboard-response';

export abstract class KeyboardRepository {
  /** A fresh keypad of the bank; each serves one sign-in. */
  abstract keyboard(): Observable<KeyboardResponse>;
}
