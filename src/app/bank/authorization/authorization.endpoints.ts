/** Operations that wait for signatures. */
export const ENDPOINT_AUTHORIZATION = {
  authorize: '/authorization/api/authorization/authorize',
  lock: '/authorization/api/authorization/lock',
  authorizeByCompany: '/authorization/api/authorization/authorizations-by-company',
  authorizeByMy: '/authorization/api/authorization/my-authorizations',
  cancel: '/authorization/api/authorization/cancel',
} as const;
