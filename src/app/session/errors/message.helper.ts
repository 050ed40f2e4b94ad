import type { ApiRefusal } from '@bank/api-answer';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { MESSAGE_ERROR } from '@shared/texts/message-error.constants';
import { SERVICE_ERROR } from '@shared/texts/message-error-record.constants';

/** Finds the dialog for a refusal of the bank. */
export class MessageHelper {
  /** The record of the refusal's code, else that of a service error, with the tracking id of this refusal. */
  static get(refusal?: ApiRefusal | null): ErrorRecord {
    const record = MESSAGE_ERROR.find(({ code }) => code === refusal?.errorCode) ?? SERVICE_ERROR;
    return { ...record, trackingId: refusal?.trackingId };
  }
}
