/** The digital token of a user. `{userID}` is the `id` of the profile. */
export const ENDPOINT_TOKEN = {
  status: '/user/api/customer/digital-token-status',
  assign: '/user/api/token/digital/assign',
  affiliate: '/user/api/token/digital/affiliate',
  statusInfo: '/user/api/customer/user/{userID}',
  unassignDigitalToken: '/user/api/customer/{userID}/unassign-digital-token',
} as const;
