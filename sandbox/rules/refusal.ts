import type { ContentfulStatusCode } from 'hono/utils/http-status';

export interface RefusalTexts {
  readonly message?: string | undefined;
  readonly shortMessage?: string | undefined;
}

/** A failure with an error code for the app. */
export class Refusal extends Error {
  readonly code: string;
  readonly status: ContentfulStatusCode;
  readonly texts: RefusalTexts;

  constructor(code: string, status: ContentfulStatusCode, texts: RefusalTexts) {
    super(code);
    this.code = code;
    this.status = status;
    this.texts = texts;
  }
}

/** `throw refuse('InvalidPassword.core')` ends a call with that code. */
export const refuse = (code: string, texts: RefusalTexts = {}, status: ContentfulStatusCode = 400): Refusal =>
  new Refusal(code, status, texts);
