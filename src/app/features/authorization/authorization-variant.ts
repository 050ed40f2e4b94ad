import { inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { authorizationCamRoutesConst } from '@shared/routes/authorization-cam-routes.constants';
import { authorizationRoutesConst } from '@shared/routes/authorization-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';

const { authorization, authorizationCam, operation } = mainRoutesConst;

export interface AuthorizationVariant {
  /** A currency exchange is signed alone, and its last signer reserves the rate. */
  readonly hasExchange: boolean;
  readonly inbox: string;
  readonly confirmation: string;
  readonly result: string;
}

const WITH_EXCHANGE: AuthorizationVariant = {
  hasExchange: true,
  inbox: authorization.fullPath,
  confirmation: authorizationRoutesConst.confirmation.fullPath,
  result: operation.authorizationConstancy.fullPath,
};

const SIMPLE: AuthorizationVariant = {
  hasExchange: false,
  inbox: authorizationCam.fullPath,
  confirmation: authorizationCamRoutesConst.confirmation.fullPath,
  result: operation.authorizationConstancyCam.fullPath,
};

/** All pages of the authorizations exist at two addresses. Those that end in "-cam" work without reserved rates. */
export function authorizationVariant(): AuthorizationVariant {
  return inject(ActivatedRoute).snapshot.routeConfig?.path?.endsWith('-cam') ? SIMPLE : WITH_EXCHANGE;
}
