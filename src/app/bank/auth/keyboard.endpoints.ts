/** Faces of the keypad for the card sign-in. */
export const ENDPOINT_KEYBOARD = {
  keyboard: '/authentication/api/excluded/keys',
} as const;
