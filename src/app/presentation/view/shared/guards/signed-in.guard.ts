import { inject } from '@angular/core';
import { type CanActivateFn, createUrlTreeFromSnapshot } from '@angular/router';
import { StorageService } from '@infra/storage.service';
import { publicRoutesConst } from '@shared/utils/constants/routes/public-routes.constants';
import { TOKEN } from '@shared/utils/constants/storage-keys.constants';

/** A browser's "back" still knows the pages of a session that is over: it leads to sign-in instead. */
export const signedInGuard: CanActivateFn = async (route) => {
  const login = await inject(StorageService).get(TOKEN);
  return login ? true : createUrlTreeFromSnapshot(route.root, ['/', publicRoutesConst.login.path]);
};
