import { inject } from '@angular/core';
import { type CanActivateFn, createUrlTreeFromSnapshot } from '@angular/router';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';

/** Opens the sign-in page instead, when there is no session. The browser's history still contains old pages. */
export const signedInGuard: CanActivateFn = async (route) => {
  const login = await inject(StorageService).get(TOKEN);
  return login ? true : createUrlTreeFromSnapshot(route.root, ['/', publicRoutesConst.login.path]);
};
