import type { Observable } from 'rxjs';
import type { KeyboardResponse } from './keyboard-response';

export abstract class KeyboardRepository {
  /** A new keypad of the bank. Each is valid for one sign-in. */
  abstract keyboard(): Observable<KeyboardResponse>;
}
