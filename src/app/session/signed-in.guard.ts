import { inject } from '@angular/core';
import { type CanActivateFn, createUrlTreeFromSnapshot } from '@angular/router';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';

/** A browser's "back" still knows the pages of a session that is over: it leads to sign-in instead. */
export const signedInGuard: CanActivateFn = async (route) => {
  const login = await inject(StorageService).get(TOKEN);
  return login ? true : createUrlTreeFromSnapshot(route.root, ['/', publicRoutesConst.login.path]);
};
