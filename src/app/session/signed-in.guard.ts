import { inject } from '@angular/core';
import { type CanActivateFn, createUrlTreeFromSnapshot, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';

const SIGN_IN = publicRoutesConst.login.path;

/** Opens the sign-in page instead, when there is no session. */
export const signedInGuard: CanActivateFn = async (route) => {
  const isStarting = !inject(Router).navigated;
  const nav = inject(NavController);
  const login = await inject(StorageService).get(TOKEN);
  // The tap shows at once, and only then the next page takes its time.
  if (login) return new Promise((resolve) => setTimeout(() => resolve(true)));
  if (isStarting) return createUrlTreeFromSnapshot(route.root, ['/', SIGN_IN]);
  // The browser has deleted the session's data. A redirect would leave the pages of its user for the next one, and so
  // would a navigation that starts before this one has ended.
  setTimeout(() => void nav.navigateRoot(SIGN_IN));
  return false;
};
