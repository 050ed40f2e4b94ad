import { ValidateHelper } from '@shared/helpers/validate.helper';

export interface KeypadAnswer {
  readonly keyboard?: unknown;
  /** What each key shows, by its code. */
  readonly keyboardData?: Readonly<Record<string, string>> | null;
}

/** Keypad for the card's password, in the order of the list. The password consists of the codes. */
export const KeyboardDto = {
  createFromObject: ({ keyboard, keyboardData }: KeypadAnswer) => ({
    keyboard: ValidateHelper.toString(keyboard),
    data: Object.entries(keyboardData ?? {}).map(([key, value]) => ({ key, value })),
  }),
};
export type KeyboardDto = ReturnType<typeof KeyboardDto.createFromObject>;

export const KeyboardResponse = {
  createFromObject: ({ trackingId, data }: { readonly trackingId?: unknown; readonly data: KeypadAnswer }) => ({
    trackingId: ValidateHelper.toString(trackingId),
    data: KeyboardDto.createFromObject(data),
  }),
};
export type KeyboardResponse = ReturnType<typeof KeyboardResponse.createFromObject>;
