/*
 * Turns a stored MigrationRecord into one of three calls to the bank. A first change updates the
 * profile, with a separate call for a user without an active token; a further company only has its
 * login checked with the document.
 */
import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { CustomerService } from '@bank/customer/customer.service';
import { UpdateProfileRequest } from '@bank/customer/update-profile-request';
import type { MigrationRecord } from './migration-record';

/** Tells the bank that a card user will sign in with a document. */
@Injectable({ providedIn: 'root' })
export class MigrationService {
  private readonly customerService = inject(CustomerService);

  send({ document, forms, hasToken }: MigrationRecord): Observable<ApiAnswer<unknown>> {
    const request = UpdateProfileRequest.createFormObject(forms, document);
    if (document.firtsMigration) {
      return hasToken
        ? this.customerService.updateProfile(request)
        : this.customerService.updateProfileWhitoutToken(request);
    }
    // The document already has a password, from another company.
    const { location, browser, operativeSystem, userInfoRequestDto: user } = request;
    // The user's fields are spread first, so docNumber and docType win over fields of the same
    // name. A userType of 1 gives the docType 01.
    return this.customerService.logincheckVKT({
      ...user,
      docNumber: document.value,
      docType: `0${document.userType}`,
      location,
      browser,
      operativeSystem,
    });
  }
}
