import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { needed } from '@bank/outline';
import { ENDPOINT_MENU } from './menu.endpoints';

/** What the signed-in user may do. */
@Injectable({ providedIn: 'root' })
export class PermissionService {
  private readonly bank = inject(BankHttpService);

  /** A failure without its list: the app would deny everything for the whole session. The list may be empty. */
  permissions(): Observable<ApiAnswer<string[]>> {
    return this.bank.list(apiUrl(ENDPOINT_MENU.menuPermission), {}, needed());
  }
}
