/** The digital-token plugin's answer to every call. */
export interface DigipassAnswer {
  readonly status: string;
  readonly body: string;
  readonly date: string;
}

/** A token code. `body` is a code only when `status` is true. */
export const OtpEntity = {
  createFromObject: ({ status, body, date }: DigipassAnswer) => ({ status: status === 'success', body, date }),
};
export type OtpEntity = ReturnType<typeof OtpEntity.createFromObject>;
