import { inject } from '@angular/core';
import { type NavigationError, Router } from '@angular/router';
import { FAILURE_IS_TOLD } from '@shared/routes/failure-is-told';
import { AlertService } from '@ui/dialogs/alert.service';

/** Angular's code for an address that no page has. */
const NO_PAGE = 4002;

/** Tells the user when a page can't open: in a browser, its code may not arrive. A wrong address changes nothing. */
export function tellUnopenedPage({ error, url }: NavigationError): void {
  console.warn(`The page did not open: ${url}`, error);
  if ((error as { readonly code?: number }).code === NO_PAGE) return;
  if (inject(Router).currentNavigation()?.extras.info !== FAILURE_IS_TOLD) void inject(AlertService).tellLostCode();
}
