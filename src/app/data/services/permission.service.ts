/*
 * Asks the menu endpoint for the user's permissions as a list of strings. The answer is neither
 * cached nor interpreted here, so comparing the strings is up to the caller.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_MENU } from '@data/utils/consts/menu.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/** What the signed-in user may do. */
@Injectable({ providedIn: 'root' })
export class PermissionService {
  private readonly bank = inject(BankHttpService);

  permissions(): Observable<ApiAnswer<string[]>> {
    return this.bank.post(apiUrl(ENDPOINT_MENU.menuPermission), {});
  }
}
