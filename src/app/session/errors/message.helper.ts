import type { ApiRefusal } from '@bank/api-answer';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { MESSAGE_ERROR, SERVICE_ERROR } from '@shared/texts/message-error.constants';

/** Finds the words for a refusal of the bank. */
export class MessageHelper {
  /**
   * The record of the refusal's code, else that of a service error. It is the table's own record, and the next failure
   * with this code replaces its tracking id: take a copy before you wait for anything.
   */
  static get(refusal?: ApiRefusal | null): ErrorRecord {
    const record = MESSAGE_ERROR.find(({ code }) => code === refusal?.errorCode) ?? SERVICE_ERROR;
    record.trackingId = refusal?.trackingId;
    return record;
  }
}
