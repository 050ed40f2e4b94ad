import type { SendType } from '@shared/tables/transfer-types.constants';
import type { TransferToSave } from './save-transfer-request';

/**
 * Data of a domestic transfer for its confirmation, its receipt and their sheets. Members that a kind of transfer
 * doesn't need are empty. After sending, the bank's numbers are added for the receipt.
 */
export interface TransferConfirmationData extends Omit<TransferToSave, 'password' | 'token'> {
  readonly transferType: 'THIRD' | 'OWN';
  readonly transactionType: 'OWN' | 'QNO' | 'OTHER';
  /** Ways to another bank. */
  readonly sendtype: SendType | '';
  readonly intermediary: string;
  /** Text with the time of arrival. */
  readonly deliverySchedule: string;

  readonly companyName: string;
  readonly aliasChargeAccount: string;
  readonly chargeAccountName: string;
  readonly chargeAccount: string;

  /** The company of the destination account, or the other bank. */
  readonly nameDestinyAccount: string;
  readonly aliasDestinyAccount: string;
  readonly destinyAccountName: string;
  readonly destinyAccount: string;

  readonly symbolAmount: string;
  /** Currency of `total`, for an exchange at a reserved rate. */
  readonly symbolTotal?: string;
  readonly symbolCom: string;
  /** From the bank: "0.00" and 0 both mean free of charge. */
  readonly commission: number | string | null;

  readonly reqNumber?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly opDateTime?: string;
  readonly opNumber?: string;
}
