/** What the signed-in user may do. */
export const ENDPOINT_MENU = {
  menuPermission: '/user/api/menu/permissions',
} as const;
