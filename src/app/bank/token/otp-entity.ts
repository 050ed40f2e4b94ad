/** Answer of the digital-token plugin to every call. */
export interface DigipassAnswer {
  readonly status: string;
  readonly body: string;
  readonly date: string;
}

/** A token code; only a true `status` makes `body` one. */
export const OtpEntity = {
  createFromObject: ({ status, body, date }: DigipassAnswer) => ({ status: status === 'success', body, date }),
};
export type OtpEntity = ReturnType<typeof OtpEntity.createFromObject>;
