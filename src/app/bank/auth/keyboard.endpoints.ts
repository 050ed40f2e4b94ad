/** Keypad for the card's password. */
export const ENDPOINT_KEYBOARD = {
  keyboard: '/authentication/api/excluded/keys',
} as const;
