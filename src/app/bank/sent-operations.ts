import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/**
 * Reports each operation with money once the bank has answered, or the answer is lost. Emits the failure, or nothing
 * after a success. What the app knows of the accounts may then be out of date.
 */
@Injectable({ providedIn: 'root' })
export class SentOperations extends Subject<unknown> {}
