/** Keys, sign-in, token renewal and sign-out. */
export const ENDPOINT_AUTH = {
  maintenance: '/authentication/api/excluded/maintenanceservice',
  keyPublic: '/authentication/api/excluded/ecies/key/public',
  login: '/authentication/api/auth/login',
  resetPreAuth: '/user/api/excluded/reset-pre-auth',
  refreshToken: '/authentication/api/excluded/refresh/token',
  logout: '/authentication/api/auth/logout',
  validationKey: '/authentication/api/validation-key/get',
} as const;
