import { CHANNEL_TYPE, OPERATION_TYPES } from '@shared/tables/platform.constants';

/** Data that the pages of a password recovery collect. */
export interface PreResetPasswordRequest {
  readonly documentNumber: string;
  readonly documentType: string;
  readonly platform: string;
  /** Empty until the user has chosen an e-mail address. */
  userId: string;
  /** City and country as one text. Missing when they are unknown. */
  readonly location?: string;
  eventCode: string;
  /** Device-risk data. */
  monitor: unknown;
}

/** Asks for a new password by e-mail. */
export const ResetPasswordRequest = {
  createFormObject: (pre: PreResetPasswordRequest, recaptcha: string | null) => ({
    recaptcha,
    userId: pre.userId,
    userType: pre.documentType,
    userNumber: pre.documentNumber,
    reporting: {
      documentNumber: pre.documentNumber,
      documentType: pre.documentType,
      transversal: {
        channel: CHANNEL_TYPE.app,
        device: pre.platform,
        location: pre.location,
        operationType: OPERATION_TYPES.resetPassword,
      },
    },
    monitor: { eventCode: pre.eventCode, data: pre.monitor },
  }),
};
export type ResetPasswordRequest = ReturnType<typeof ResetPasswordRequest.createFormObject>;
