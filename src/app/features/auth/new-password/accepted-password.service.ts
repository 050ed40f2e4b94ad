import { inject, Injectable } from '@angular/core';
import { retry } from 'rxjs';
import { CustomerService } from '@bank/customer/customer.service';
import { readFailedSave } from '@operations/confirm-sheet/save-outcome';
import type { Visit } from '@ui/page/visit';

/**
 * Finds out whether a new web password is valid, when the bank's answer got lost. Each page has its own.
 *
 * Without this, the user would send the password again. The bank then refuses it as an old one, or asks for a token
 * code that the form doesn't have: the third time, it locks the token.
 */
@Injectable()
export class AcceptedPasswordService {
  private readonly customerService = inject(CustomerService);

  /** An answer got lost, and the profile couldn't be read since. */
  isUnknown = false;

  async isValidAfter(failure: unknown, visit: Visit): Promise<boolean> {
    if (readFailedSave(failure).outcome !== 'unknown') return false;
    this.isUnknown = true;
    // The connection that has lost the answer may need a moment.
    return this.readProfile(visit, 2).catch(() => false);
  }

  /** Call it before anything is sent again. It fails when the profile still can't be read. */
  async isValidByNow(visit: Visit): Promise<boolean> {
    return this.isUnknown && this.readProfile(visit, 0);
  }

  private async readProfile(visit: Visit, retries: number): Promise<boolean> {
    const answer = await visit.ask(this.customerService.me().pipe(retry({ count: retries, delay: 1500 })));
    this.isUnknown = false;
    return answer?.data.passwordActive === true;
  }
}
