/** Phones that receive push messages. */
export const ENDPOINT_PUSH_AFILIATION = {
  afiliation: '/user/api/acoustic/push-afiliation',
} as const;
