import { inject, Injectable } from '@angular/core';
import { retry } from 'rxjs';
import { CustomerService } from '@bank/customer/customer.service';
import { readFailedSave } from '@operations/confirm-sheet/save-outcome';
import type { Visit } from '@ui/page/visit';

/** Finds out whether a new web password is valid, when the bank's answer got lost. */
@Injectable({ providedIn: 'root' })
export class AcceptedPasswordService {
  private readonly customerService = inject(CustomerService);

  /**
   * Without this, the user would send the password again. The bank then refuses it as an old one, or asks for a token
   * code that the form doesn't have.
   */
  async isValidAfter(failure: unknown, visit: Visit): Promise<boolean> {
    if (readFailedSave(failure).outcome !== 'unknown') return false;
    // The connection that has lost the answer may need a moment.
    const profile = this.customerService.me().pipe(retry({ count: 2, delay: 1500 }));
    const answer = await visit.ask(profile).catch(() => undefined);
    return answer?.data.passwordActive === true;
  }
}
